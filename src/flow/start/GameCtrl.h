#pragma once

#include "flow/start/PauseManager.h"

// `GameCtrl` sets how fast the game runs, and applies the player's settings for the device.
class GameCtrl {
 public:
  static void SetPause(bool pause) { PauseCtrl.Set(pause); }
  static bool IsPause() { return Time::Scale() == 0; }
  static void SetTimeScale(float scale);  // After a pause, time returns to this scale.

  static void UpdateSpec();
  static void UpdateSleep();

 private:
  inline static PauseManager PauseCtrl;
};
