#pragma once

#include "data/enums/Story.h"
#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

struct UserNPC;

// Not built yet: the repair of a broken facility.
class UIWindowRepair : public UIWindow {
 public:
  using UIWindow::Show;
  void Show(const Saved<UserNPC>& /*npc*/, eFunction /*function*/) {}
};
