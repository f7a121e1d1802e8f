#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: the world missions of one group, from which the player starts one.
class UIWindowWorldMissionA : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(int /*num*/) {}
};
