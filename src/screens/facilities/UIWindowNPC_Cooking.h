#pragma once

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

struct UserNPC;

// Not built yet: the kitchen.
class UIWindowNPC_Cooking : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(const Saved<UserNPC>& /*npc*/) {}
};
