#pragma once

#include "engine/ui/UiRect.h"

// Fades an object with all below it, and says whether fingers meet any of it.
class UiGroup final : public Component {
 public:
  float Alpha = 1;
  bool BlocksTouches = true;  // else they reach what lies behind
  bool Interactable = true;   // else all its widgets are off
  FIELDS(Alpha, BlocksTouches, Interactable)

 protected:
  void OnPlace() override { Host().GetOrAdd<UiRect>().Group = this; }
};

// Nothing below it shows, or is met by a finger, outside its rectangle.
class UiMask final : public Component {
 protected:
  void OnPlace() override { Host().GetOrAdd<UiRect>().Mask = this; }
};
