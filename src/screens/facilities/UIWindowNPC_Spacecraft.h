#pragma once

#include <functional>

#include "screens/facilities/UIWindowBaseNPC.h"

// Not built yet: the spacecraft and its launch.
class UIWindowNPC_Spacecraft : public UIWindowBaseNPC {
 public:
  static void GoOlympusDockingStation(std::function<void()> /*callback*/) {}
};
