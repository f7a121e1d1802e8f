#pragma once

#include "engine/motion/Tween.h"

class Graphic;

// Lets a graphic blink in the colour of missions. A blink that nobody could see waits until the graphic is shown.
class MissionBlink {
 public:
  void Play(Graphic& graphic);
  void Resume(Graphic& graphic);  // Call it when the graphic is shown again.
  void Stop();

 private:
  Tween tween_;
  bool waits_ = false;
};
