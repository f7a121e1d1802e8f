#pragma once

#include "combat/rules/Basecamp.h"
#include "presentation/windows/UIWindow.h"

// Not built yet: the choice between the two basecamps on the way back from a world mission or a challenge.
class UIWindowBasecampSelect : public UIWindow {
 public:
  void Open(eFunction /*function*/, eBasecampMoveType /*moveType*/) {}
};
