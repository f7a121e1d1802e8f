/*
 * Shows a goal's progress towards its next level and claims that level on a tap. UpdateInfo
 * derives everything shown from the record and the count, and sets the flag that OnReward checks
 * before it levels up.
 */
#include "hud/missions/LayoutItemGoal.h"

#include "combat/registry/CharManager.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/missions/GoalInfo.h"
#include "data/stats/AbilityInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "flow/services/SocialServiceManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"

COMPONENT(LayoutItemGoal);

void LayoutItemGoal::Init(UIWindow* parentWin, Object* parent, int index, const Saved<UserGoalData>& data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  UserData = data;
  UserCount = USER::Data().Goal.GetCount(data->Data()->GoalType);
  UpdateInfo();
}

void LayoutItemGoal::UpdateInfo() {
  const GoalInfo& goal = *UserData->Data();
  const bool isMax = UserData->IsMax();
  // At level 3 the row measures against level 4, but at the highest level it measures against that
  // level itself.
  const int level = UserData->Level, target = isMax ? level : level + 1;
  const double count = UserCount ? std::floor(UserCount->Count) : 0, needed = GOAL_INFO::GetGoalCount(goal, target);
  EnableLevelUp = !isMax && count >= needed;

  SPRITE_INFO::SetSprite(Icon, "goal-" + goal.GoalID());
  const std::string name = STRING::Get(goal.GoalName());
  Name->Text = level == 0 ? name : Format("{0} Lv.{1}", name, level);
  // A count of 45 out of 60 gives 75 and fills the bar to 0.75. The text rounds down, so 199 of
  // 200 reads 99% and not 100%.
  const double percent = count >= needed ? 100 : 100 * count / needed;
  Bar->FillAmount = static_cast<float>(percent / 100);
  BarText->Text = Format("{0}/{1} ({2:F0}%)", count, needed, std::floor(percent));

  Util::SetActive(Up, !isMax && !EnableLevelUp);
  Util::SetActive(Reward, EnableLevelUp);
  Util::SetActive(Done, isMax);
  if (isMax) return;
  UpValue->Text = ABILITY_INFO::ToString(goal.RewardOptionType, GOAL_INFO::GetRewardValue(goal, target), true, true);
  RewardValue->Text = UpValue->Text;
}

void LayoutItemGoal::OnReward() {
  if (!EnableLevelUp) return;
  USER::Data().Goal.LevelUp(UserData->ID);
  // The notice must come before UpdateInfo, which overwrites this text with the gain of the
  // following level.
  NOTICE::Show(UpValue->Text);
  SoundManager::Inst().PlaySound("S_UI_BT_SKILLUP");
  UpdateInfo();
  CharManager::Inst().UpdateTeamStat();
  UpdateParentWin();
  ReportAchievements();
}

void LayoutItemGoal::ReportAchievements() const {
  const GoalInfo& goal = *UserData->Data();
  // The level is compared for equality after the level-up, so higher levels do not report it
  // again.
  if (UserData->Level == goal.LinkLv()) SocialServiceManager::Inst().ReportProgress(goal.LinkID(), 100);
  if (UserData->Level == goal.LinkLv2()) SocialServiceManager::Inst().ReportProgress(goal.LinkID2(), 100);
}
