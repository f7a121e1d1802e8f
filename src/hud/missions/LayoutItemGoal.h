#pragma once

#include "presentation/windows/BaseLayoutItem.h"
#include "save/Records.h"

class Label;
class UiImage;
struct UserGoalCount;
struct UserGoalData;

// One goal in the list: how far its next level is and what that gives, or the key that claims it.
class LayoutItemGoal : public BaseLayoutItem {
 public:
  Ref<UiImage> Icon;
  Ref<Label> Name, BarText;
  Ref<UiImage> Bar;
  Ref<UiRect> Up, Reward, Done;  // One of them is shown: under way, ready to be claimed, or at the highest level.
  Ref<Label> UpValue, RewardValue;
  FIELDS(Icon, Name, BarText, Bar, Up, Reward, Done, UpValue, RewardValue)
  OPERATIONS_AFTER(BaseLayoutItem, OnReward)

  Saved<UserGoalData> UserData;
  Saved<UserGoalCount> UserCount;  // There is none until something of its kind has been counted.
  bool EnableLevelUp = false;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const Saved<UserGoalData>& data);
  void UpdateInfo();
  void OnReward();

 private:
  void ReportAchievements() const;
};
