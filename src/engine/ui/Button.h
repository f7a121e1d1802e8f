#pragma once

#include "engine/ui/Widget.h"

// A button raises `Press` when a finger lands on it, `Release` when the finger lifts, and `Click` if the finger lifts
// on the button. A template may name one operation for both `press` and `release`, which is told true, then false.
class Button : public Widget {
 public:
  Action Click, Press, Release;
  FIELDS_AFTER(Widget, Click, Press, Release)

 protected:
  void OnTouchDown(Vec2 pixel) override;
  void OnTouchUp(bool clicked) override;
};
