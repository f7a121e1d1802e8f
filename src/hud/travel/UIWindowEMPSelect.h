#pragma once

#include "presentation/windows/UIWindow.h"

class UIItemWorldSelect;
struct BasecampPlace;

// Where the transport can take the squad from the citadel: to either basecamp, or to another of the citadel's zones.
class UIWindowEMPSelect : public UIWindow {
 public:
  Ref<UIItemWorldSelect> ItemBasecamp_1, ItemBasecamp_2;
  FIELDS_AFTER(UIWindow, ItemBasecamp_1, ItemBasecamp_2)
  OPERATIONS_AFTER(UIWindow, OnCitadelMap)

  void Open();
  void OnBasecamp_1();
  void OnBasecamp_2();
  void OnCitadelMap();  // This window stays open under the map until a zone has been chosen there.

 private:
  void GoBasecamp(const BasecampPlace& camp);
};
