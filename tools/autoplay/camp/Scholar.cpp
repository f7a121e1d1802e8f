/*
 * Works the windows of the HUD by taps, to spend skill points and to take one goal level per call.
 * Both methods ask the HUD button and the saved progress first, and leave before the first tap if
 * there is nothing to gain. Saved progress is read again after each lesson, so the loop follows
 * what the taps have really changed.
 */
#include "tools/autoplay/camp/Scholar.h"

#include "data/squad/CharInfo.h"
#include "data/squad/SkillTreeInfo.h"
#include "engine/ui/Button.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "hud/missions/UIWindowGoal.h"
#include "save/facade/USER.h"
#include "screens/squad/UIItemSkill.h"
#include "screens/squad/UIItemSkillInfo.h"
#include "screens/squad/UIWindowSkill.h"

namespace Autoplay {

namespace {

constexpr int Trees = 3;

// Weapon and trade are learned row by row, and the tree of the camp comes last.
const SkillTreeInfo* NextSkill(const UserChar& member) {
  auto open = SKILL_TREE_INFO::Get(member.Data()->SkillID());
  std::erase_if(open, [&](const auto* slot) { return UIItemSkillInfo::Refusal(*slot, member).has_value(); });
  // Tuples compare from the left, so step 1 of tree 2 comes before step 2 of tree 1, and both come
  // before step 1 of tree 3.
  const auto rank = [](const SkillTreeInfo* slot) {
    return std::tuple(slot->TreeNum() == Trees, slot->StepNum(), slot->TreeNum());
  };
  return open.empty() ? nullptr : *std::ranges::min_element(open, {}, rank);
}

bool HasLesson(const Saved<UserChar>& member) { return member->RemainSkillPoint() > 0 && NextSkill(*member); }

}  // namespace

bool Scholar::Learn() {
  const Button& key = *UIWindowWorldHud::Inst()->BtnSkillUp;
  if (!key.Host().Live() || std::ranges::none_of(USER::GetTeams(), HasLesson)) return false;
  hands_.Tap(key);
  UIWindowSkill& window = hands_.Await<UIWindowSkill>();
  for (const Saved<UserChar>& member : USER::GetTeams())
    while (HasLesson(member)) {
      if (window.SelectedData != member) hands_.TapRow(window, member);
      const SkillTreeInfo& slot = *NextSkill(*member);
      const int points = member->RemainSkillPoint();
      // Steps and trees count from 1 but the buttons from 0, row by row: step 2 of tree 3 is
      // button (2 - 1) * 3 + 3 - 1 = 5.
      hands_.Tap(*window.SkillTree[(slot.StepNum() - 1) * Trees + slot.TreeNum() - 1]);
      hands_.Tap(*window.SkillInfo->Action);
      // A tap without effect would leave the same lesson open, and the loop would never end.
      if (member->RemainSkillPoint() == points) throw Stuck(slot.SkillID() + " can't be learned");
    }
  return true;
}

bool Scholar::ClaimGoals() {
  const Button& key = *UIWindowWorldHud::Inst()->BtnGoal;
  if (!key.Host().Live() || USER::Data().Goal.LevelUpCount() == 0) return false;
  hands_.Tap(key);
  const auto& rows = hands_.Await<UIWindowGoal>().LayoutItemList;
  const auto row = std::ranges::find_if(rows, [](const LayoutItemGoal* each) { return each->EnableLevelUp; });
  if (row == rows.end()) throw Stuck("no goal offers the level that the badge promises");
  hands_.Tap(*(*row)->Reward);
  return true;
}

}  // namespace Autoplay
