/*
 * Counts progress by kind and compares that shared count with the threshold of each goal's next
 * level. A goal is unknown at level -1, becomes 0 once its kind has a count record, and rises
 * further only through LevelUp. Init must come first, because it removes goals without a table row
 * and the other methods read that row without a test.
 */
#include "save/records/UserGoal.h"

#include <cmath>

#include "core/math/Chance.h"
#include "core/text/STRING.h"
#include "data/missions/GoalInfo.h"

void UserGoalData::Init() {
  data_ = GOAL_INFO::Get(ID);
  Level = std::max(Level, -1);
}

bool UserGoalData::IsMax() const { return Level >= data_->GoalMaxLv(); }

void UserGoal::Init() {
  for (const GoalInfo& data : GOAL_INFO::Rows())
    if (!GetData(data.GoalID())) DataList.Add()->ID = data.GoalID();
  for (UserGoalData& goal : DataList) goal.Init();
  // This has to precede the calls below, since Reveal reads the row of every goal left in the
  // list.
  DataList.Remove([](const UserGoalData& goal) { return !goal.Data(); });
  for (UserGoalCount& counted : CountList) counted.Count = std::max(counted.Count, 0.);
  // Adding 0 creates a missing record, which makes goals of these kinds known without a monologue.
  // An existing count stays as it is.
  for (const eGoalType known : {eGoalType::Exploring, eGoalType::Gathering, eGoalType::Kill_Wilder}) AddCount(known, 0);
  for (const UserGoalCount& counted : CountList) Reveal(counted.Type, false);  // goals that an update has brought
  UpdateLevelUpCount();
}

bool UserGoal::IsReached(const UserGoalData& goal) const {
  const auto counted = GetCount(goal.Data()->GoalType);
  // At level 2 the count is measured against the threshold of level 3. A kind without a record
  // counts as 0.
  return (counted ? counted->Count : 0) >= GOAL_INFO::GetGoalCount(*goal.Data(), goal.Level + 1);
}

void UserGoal::UpdateLevelUpCount() {
  levelUpCount_ = 0;
  for (const UserGoalData& goal : DataList) levelUpCount_ += goal.Valid() && !goal.IsMax() && IsReached(goal);
  Event_LevelUpCount();
}

void UserGoal::AddCount(eGoalType type, double count) {
  const auto counted = GetCount(type);
  if (!counted) {
    CountList.Add({type, count});
    return Reveal(type, count > 0);
  }
  // Only whole steps matter: going from 2.4 to 2.9 ends here, while going from 2.9 to 3.1 updates
  // the goals. The fraction is stored either way.
  const double before = std::floor(counted->Count), after = std::floor(counted->Count += count);
  if (after <= before) return;
  UpdateLevelUpCount();
  // The cap keeps the cast within an int.
  CheckReward(type, static_cast<int>(std::min(after, 1e9)));
}

void UserGoal::Reveal(eGoalType type, bool tell) {
  for (UserGoalData& goal : DataList) {
    if (goal.Data()->GoalType != type) continue;
    if (goal.Level == -1) goal.Level = 0;
    if (tell) Say("G2001", goal);
  }
}

void UserGoal::CheckReward(eGoalType type, int cur) {
  for (const UserGoalData& goal : DataList)
    if (goal.Valid() && !goal.IsMax() && goal.Data()->GoalType == type && GOAL_INFO::IsRewardCount(*goal.Data(), cur))
      Say(Util::RandParams("G3001", "G3002", "G3003"), goal);
}

void UserGoal::Say(std::string_view monologue, const UserGoalData& goal) const {
  Event_Monologue(monologue, {STRING::ToStringData(goal.Data()->GoalName())});
}

void UserGoal::LevelUp(std::string_view id) {
  const auto goal = GetData(id);
  // The count isn't reduced by a level, so one large count can allow several claims in a row.
  if (goal && !goal->IsMax()) ++goal->Level;
  UpdateLevelUpCount();
}

bool UserGoal::IsReward(std::string_view id) const {
  const auto goal = GetData(id);
  return goal && GetCount(goal->Data()->GoalType) && IsReached(*goal);
}

float UserGoal::GetOptionValue(eOptionType optionType) const {
  float sum = 0;
  for (const OptionData& option : GetOptions())
    if (option.OptionType == optionType) sum += option.Value;
  return sum;
}

OptionList UserGoal::GetOptions() const {
  OptionList options;
  for (const UserGoalData& goal : DataList)
    if (goal.Level > 0)
      OptionDataExtension::AddData(options, goal.Data()->RewardOptionType,
                                   GOAL_INFO::GetTotalRewardValue(*goal.Data(), goal.Level));
  return options;
}
