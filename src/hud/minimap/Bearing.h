#pragma once

#include "engine/base/Math.h"

class Label;
class Object;

// Turns an arrow from the leader towards a place, and writes how far away that is.
class Bearing {
 public:
  void Show(Vec2 target, Object& arrow, Label& distance);

 private:
  long metres_ = -1;  // The text is only written when this changes.
};
