#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: a character's skill trees.
class UIWindowSkill : public UIWindow {
 public:
  void ShowHud() {}
};
