#pragma once

#include "flow/start/PauseManager.h"

// How fast the game runs, and what the player has set about the device.
class GameCtrl {
 public:
  static void SetPause(bool pause) { PauseCtrl.Set(pause); }
  static bool IsPause() { return Time::Scale() == 0; }
  static void SetTimeScale(float scale);  // a pause later comes back to it

  static void UpdateSpec();
  static void UpdateSleep();

 private:
  inline static PauseManager PauseCtrl;
};
