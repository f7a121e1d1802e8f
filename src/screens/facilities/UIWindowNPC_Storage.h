#pragma once

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

struct UserNPC;

// Not built yet: the storages.
class UIWindowNPC_Storage : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(const Saved<UserNPC>& /*npc*/) {}
};
