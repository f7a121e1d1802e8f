#pragma once

#include "hud/missions/LayoutItemWorldMission.h"
#include "presentation/windows/UIWindowSelectList.h"

// A plain list of the world missions by name, from which none can be started. Nothing in the game opens it so far.
class UIWindowWorldMission : public UIWindowSelectList<const WorldMissionInfo*, LayoutItemWorldMission> {
  using Base = UIWindowSelectList<const WorldMissionInfo*, LayoutItemWorldMission>;

 public:
  Ref<Label> Title, Level;
  FIELDS_AFTER(Base, Title, Level)

  const WorldMissionInfo* Data = nullptr;

  using Base::Show;
  void Show() override;
  void SetInfo(const LayoutItemWorldMission& row) override;
};
