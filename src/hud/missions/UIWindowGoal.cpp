/*
 * Fills the goal list from the save, sums up the bonuses of the levels claimed and has a line
 * spoken that depends on whether a level is ready. Sorting comes first on opening, since the bonus
 * sums read the sorted list and the spoken line reads the rows made from it.
 */
#include "hud/missions/UIWindowGoal.h"

#include "core/math/Chance.h"
#include "core/text/Texts.h"
#include "data/missions/GoalInfo.h"
#include "data/stats/AbilityInfo.h"
#include "engine/ui/Label.h"
#include "save/facade/USER.h"
#include "world/missions/MissionManager.h"

COMPONENT(UIWindowGoal);

void UIWindowGoal::Show() {
  Base::Show();
  Sort();
  UpdateEffect();
  const bool canClaim = std::ranges::any_of(LayoutItemList, [](LayoutItemGoal* row) { return row->EnableLevelUp; });
  MissionManager::Inst().ShowMonologue(canClaim ? Util::RandParams("G4001", "G4002") : "G1001");
}

// Ready goals come first and both parts keep the save's order: of A, B, C, D with B and D ready it
// makes B, D, A, C.
void UIWindowGoal::Sort() {
  const UserGoal& goals = USER::Data().Goal;
  DataList.clear();
  for (const UserGoalData& goal : goals.DataList)
    if (goal.Valid()) DataList.push_back(goals.GetData(goal.ID));
  // Beyond its highest level a goal asks for a count of 0, which would make it look ready for ever.
  std::ranges::stable_partition(DataList, [&](const auto& goal) { return !goal->IsMax() && goals.IsReward(goal->ID); });
  InitList(0, true, false);
}

// Goals still at level 0 add nothing, so the sums stay empty until a first level is claimed.
void UIWindowGoal::UpdateEffect() {
  OptionList sums;
  for (const Saved<UserGoalData>& goal : DataList)
    if (const GoalInfo& data = *goal->Data(); goal->Level > 0)
      OptionDataExtension::AddData(sums, data.RewardOptionType, GOAL_INFO::GetTotalRewardValue(data, goal->Level));

  std::string lines;
  for (const OptionData& sum : sums) {
    Extension::AppendBefore(lines, "\n");
    lines += ABILITY_INFO::ToString(sum.OptionType, sum.Value, true, true);
  }
  EffectText->Text = lines;
  Util::SetActive(NoEffect, sums.empty());
}
