#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: the shop.
class UIWindowShop : public UIWindow {
 public:
  void ShowShop(bool /*openUI*/) {}
};
