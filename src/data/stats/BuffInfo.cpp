/*
 * Decides by a row's flags whether a buff may affect a monster, and tells which stat each of its
 * values changes. An unknown id affects nobody.
 */
#include "data/stats/BuffInfo.h"

TABLE(BuffInfo);

bool BUFF_INFO::Confirm(std::string_view id, eMonsterType type, eMonsterSubType subType) {
  const BuffInfo* const data = Get(id);
  if (!data) return false;
  // Buffs pass before the checks below, so the `Can` flags limit only debuffs. A boss that is a
  // vehicle needs both `CanBoss` and `CanMachine`.
  if (data->IsBuff) return true;
  if (type == eMonsterType::Boss && !data->CanBoss) return false;
  if (type == eMonsterType::Elite && !data->CanElite) return false;
  const bool isMachine = subType == eMonsterSubType::Vehicle || subType == eMonsterSubType::Titan;
  return !isMachine || data->CanMachine;
}

eOptionType BUFF_INFO::GetOption(std::string_view id, int index) {
  const BuffInfo* const data = Get(id);
  return data ? data->OptionType[index] : eOptionType::None;
}
