#pragma once

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

struct UserNPC;

// Not built yet: what the windows of facilities with one panel have in common.
class UIWindowBaseNPC : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(const Saved<UserNPC>& /*npc*/) {}
};
