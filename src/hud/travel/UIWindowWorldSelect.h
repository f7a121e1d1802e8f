#pragma once

#include <string_view>

#include "presentation/windows/UIWindow.h"

// Not built yet: the destinations of a basecamp's airstrip.
class UIWindowWorldSelect : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(std::string_view /*curMapID*/) {}
};
