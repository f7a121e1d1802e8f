#pragma once

#include "hud/missions/LayoutItemSelectable.h"

class UIWindowWorldMission;
class UIWindowWorldMissionA;
struct WorldMissionAInfo;
struct WorldMissionInfo;

// A row that shows a world mission by its name and level, and how much of it is done.
class LayoutItemProgress : public LayoutItemSelectable {
 public:
  Ref<Label> BarText;
  Ref<UiImage> Bar;
  FIELDS_AFTER(LayoutItemSelectable, BarText, Bar)

  double CurRatio = 0;

 protected:
  void ShowProgress(std::string_view nameKey, int level);
};

// One world mission in the list of `UIWindowWorldMissionA`.
class LayoutItemWorldMissionA : public LayoutItemProgress {
 public:
  Ref<UIWindowWorldMissionA> WorldMissionAWin;
  const WorldMissionAInfo* Data = nullptr;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const WorldMissionAInfo* data);
  void UpdateInfo();
  void OnItemClick() override;

 protected:
  bool HasReward() const override;
};

// One world mission in the list of `UIWindowWorldMission`, where all are locked.
class LayoutItemWorldMission : public LayoutItemProgress {
 public:
  Ref<UIWindowWorldMission> WorldMissionWin;
  const WorldMissionInfo* Data = nullptr;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const WorldMissionInfo* data);
  void UpdateInfo();
  void OnItemClick() override;
};
