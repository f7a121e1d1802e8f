#pragma once

#include "engine/ui/Widget.h"

// Tells when a finger presses it, when that lets go, and when it does so on the button. A template may name one
// operation for `press` and `release`: it is told true, then false.
class Button : public Widget {
 public:
  Action Click, Press, Release;
  FIELDS_AFTER(Widget, Click, Press, Release)

 protected:
  void OnTouchDown(Vec2 pixel) override;
  void OnTouchUp(bool clicked) override;
};
