#pragma once

#include "engine/motion/Tween.h"
#include "hud/missions/LayoutItemWorldMission.h"
#include "hud/missions/UIWindowExpedition.h"
#include "save/Records.h"

class UIItemWorldMissionA_Mission;
class UIItemWorldMissionA_Reward;
struct UserWorldMission;

// The world missions of one group. Here the player starts one, and later claims what its progress has earned.
class UIWindowWorldMissionA : public UIWindowExpedition<WorldMissionAInfo, LayoutItemWorldMissionA> {
  using Base = UIWindowExpedition<WorldMissionAInfo, LayoutItemWorldMissionA>;

 public:
  static constexpr int ByTiltRotor = 1, ByPlane = 2;  // These are the two groups.

  Ref<Label> Title, Level;
  Ref<UiRect> MapRect;  // It is moved to the mission's place on the chart, and carries the pin.
  Ref<UiImage> Pin;
  Ref<Label> Desc;
  Ref<::ScrollView> DescRect;
  Ref<UiImage> Bar;
  Ref<Label> BarText;
  Ref<UiImage> StartIcon;
  std::vector<Ref<UIItemWorldMissionA_Mission>> Missions;
  std::vector<Ref<UIItemWorldMissionA_Reward>> Rewards;
  FIELDS_AFTER(Base, Title, Level, MapRect, Pin, Desc, DescRect, Bar, BarText, StartIcon, Missions, Rewards)
  OPERATIONS_AFTER(Base, OnStartWorldMission)

  Tween PinTweener;
  Saved<UserWorldMission> UserData;
  int UnlockCount = 0;  // This many world missions of the group are complete.
  int Num = 0;          // This group is shown.

  using Base::Show;
  void Show() override;
  void Show(int num);
  void SetInfo(const LayoutItemWorldMissionA& row) override;
  void OnStartWorldMission();

 private:
  void ShowPlace();
  void ShowEntries(double curRatio);
};
