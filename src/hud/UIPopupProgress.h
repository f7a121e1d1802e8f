#pragma once

#include <vector>

#include "presentation/windows/BaseUI.h"

// Bars over the world for what takes its time, such as opening a door.
class UIPopupProgress : public BaseUI {
 public:
  inline static std::vector<Ref<UIPopupProgress>> Popups;  // the oldest first

  static void Clear() { Popups.clear(); }
};
