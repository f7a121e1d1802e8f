#pragma once

#include "presentation/windows/UIWindow.h"

// A `UIWindowLoading` is shown while a scene is being made.
class UIWindowLoading : public UIWindow {
 public:
  virtual void SetFill(float fill) = 0;  // 0 to 1
};
