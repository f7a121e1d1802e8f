#pragma once

#include "hud/missions/LayoutItemWorldMission.h"
#include "hud/missions/UIWindowSelectList.h"

// A plain list of the world missions by name, from which none can be started. Nothing in the game opens it so far.
class UIWindowWorldMission : public UIWindowSelectList<WorldMissionInfo, LayoutItemWorldMission> {
  using Base = UIWindowSelectList<WorldMissionInfo, LayoutItemWorldMission>;

 public:
  Ref<Label> Title, Level;
  FIELDS_AFTER(Base, Title, Level)

  using Base::Show;
  void Show() override;
  void SetInfo(const LayoutItemWorldMission& row) override;
};
