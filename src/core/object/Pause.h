#pragma once

#include "engine/device/Audio.h"
#include "engine/scene/Time.h"

// `Pause` stops game time and sound together.
class Pause {
 public:
  float CurTimeScale = 1;  // Time returns to this scale after a pause.

  virtual ~Pause() = default;
  virtual void Set(bool pause) {
    Time::Scale(pause ? 0 : CurTimeScale);
    Audio::Paused(pause);
  }
  bool IsPause() const { return Time::Scale() == 0; }
};
