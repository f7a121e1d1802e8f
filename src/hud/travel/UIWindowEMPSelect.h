#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: where the transport can take the squad from the citadel.
class UIWindowEMPSelect : public UIWindow {
 public:
  void Open() {}
};
