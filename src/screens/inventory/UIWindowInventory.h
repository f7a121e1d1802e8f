#pragma once

#include <string_view>

#include "presentation/windows/UIWindow.h"

// Not built yet: the squad's bag and what its members wear.
class UIWindowInventory : public UIWindow {
 public:
  inline static bool ForceUpdate = false;  // the list is made anew when the window is next shown

  void UpdateItemList(bool /*reload*/ = true) {}
  void UpdateTeam(std::string_view /*charID*/) {}
};
