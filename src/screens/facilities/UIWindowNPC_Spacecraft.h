#pragma once

#include <functional>

#include "screens/facilities/UIWindowBaseNPC.h"

// The spacecraft, whose every launch has to be paid for.
class UIWindowNPC_Spacecraft : public UIWindowBaseNPC {
 public:
  const NPCUpgradeInfo* Data = nullptr;  // This row holds the price of a launch.

  static std::string StationMapID();  // The id is empty unless the map can really be entered.
  // The callback runs once the squad has arrived. Where the station has no map, nothing happens.
  static void GoOlympusDockingStation(std::function<void()> callback);

  std::string ItemName() const override;
  bool UseUpgrade() const override { return false; }
  std::string_view ActionIcon() const override { return "UI_Icon_W_Spacecraft"; }
  std::string_view ActionNameKey() const override { return "TXT_LAUNCH"; }

  void UpdateData() override;
  void UpdateMenuNPC() override;
  void OnMenuNPC() override;
  void OnActionNPC() override;
};
