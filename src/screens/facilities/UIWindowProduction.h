#pragma once

#include <string_view>

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

struct UserNPC;

// Not built yet: the workbench.
class UIWindowProduction : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(const Saved<UserNPC>& /*npc*/, std::string_view /*title*/) {}
  void ShowHud() {}
};
