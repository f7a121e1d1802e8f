/*
 * Lists formations by type, gives the positions of team slots and works out the bonuses for a
 * leader or follower. Both bonus methods filter the options through `ConfirmTarget`: `GetValue`
 * sums one option type, and `GetOptions` gathers them all.
 */
#include "data/squad/FormationInfo.h"

TABLE(FormationInfo);

static const RowIndex byType(&FormationInfo::FormationType);

const std::vector<const FormationInfo*>& FORMATION_INFO::GetList(eFormationType type) { return byType[type]; }

Vec2 FORMATION_INFO::GetPos(const FormationInfo& data, int teamSlot, bool isGoliath) {
  // The drones have columns of their own, so their slots are handled before the array is indexed.
  if (teamSlot == 5) return isGoliath ? data.Dron1Position_G : data.Dron1Position;
  if (teamSlot == 6) return isGoliath ? data.Dron2Position_G : data.Dron2Position;
  return (isGoliath ? data.SquadMPosition_G : data.SquadMPosition)[teamSlot - 1];
}

Vec2 FORMATION_INFO::GetUIPos(const FormationInfo& data, int teamSlot) { return data.SquadMUIPos[teamSlot - 1]; }

bool FORMATION_INFO::ConfirmTarget(eOptionTarget target, bool isLeader) {
  // `Leader` options reach only the leader and `Follower` options only the others. Any other
  // target reaches both.
  return target == eOptionTarget::Leader ? isLeader : target != eOptionTarget::Follower || !isLeader;
}

float FORMATION_INFO::GetValue(const FormationInfo* data, eOptionType optionType, bool isLeader) {
  if (!data || optionType == eOptionType::None) return 0;
  float sum = 0;
  // Say one type has 5 for the leader, 3 for followers and 2 for another target: the leader gets 7
  // and a follower 5.
  for (const auto& option : data->Option)
    if (option.Type == optionType && ConfirmTarget(option.Target, isLeader)) sum += option.Value;
  return sum;
}

OptionList FORMATION_INFO::GetOptions(const FormationInfo* data, bool isLeader) {
  OptionList options;
  if (!data) return options;
  for (const auto& option : data->Option)
    if (ConfirmTarget(option.Target, isLeader)) OptionDataExtension::AddData(options, option.Type, option.Value);
  return options;
}
