#pragma once

#include <functional>
#include <string_view>

#include "presentation/windows/UIWindow.h"

// Not built yet: the zones of one world map, to look at or to fly to.
class UIWindowWorldMap : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(std::string_view /*mapID*/, bool /*teleport*/, bool /*emp*/,
            std::function<void()> /*teleportAction*/ = {}) {}
};
