#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: who leads the squad and how it stands.
class UIWindowFormation : public UIWindow {
 public:
  void UpdateAll() {}
};
