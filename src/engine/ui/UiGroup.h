#pragma once

#include "engine/ui/UiRect.h"

// A `UiGroup` fades an object with all below it, and says whether fingers meet any of it.
class UiGroup final : public Component {
 public:
  float Alpha = 1;
  bool BlocksTouches = true;  // If this is false, fingers reach what lies behind the group.
  bool Interactable = true;   // If this is false, all widgets of the group are disabled.
  FIELDS(Alpha, BlocksTouches, Interactable)

 protected:
  void OnPlace() override { Host().GetOrAdd<UiRect>().Group = this; }
};

// Outside the rectangle of a `UiMask`, nothing below it shows or is met by a finger.
class UiMask final : public Component {
 protected:
  void OnPlace() override { Host().GetOrAdd<UiRect>().Mask = this; }
};
