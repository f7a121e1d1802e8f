#pragma once

#include <string_view>

#include "combat/rules/Landing.h"
#include "presentation/windows/UIWindow.h"

class UIItemWorldSelect;

// Where the plane flies from a basecamp's airstrip: to a world mission, to the other basecamp, and later to the
// citadel.
class UIWindowWorldSelect : public UIWindow {
 public:
  Ref<UIItemWorldSelect> ItemWorldMission, ItemBasecamp, ItemCitadel;
  FIELDS_AFTER(UIWindow, ItemWorldMission, ItemBasecamp, ItemCitadel)

  std::string_view AirstripZoneDataID() const { return offered_.ZoneDataID; }

  using UIWindow::Show;
  void Show(std::string_view curMapID);
  void OnWorldMission();
  void OnBasecamp();
  void OnCitadel();

 private:
  BasecampPlace offered_;
};
