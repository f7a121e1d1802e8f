#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"

// Not built yet: a walker, to be ridden or repaired.
class UIWindowNPC_Goliath : public UIWindowBaseNPC {
 public:
  void OnMenuRepair() {}
};
