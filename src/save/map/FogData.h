#pragma once

#include "engine/base/Math.h"

// A `FogData` is one cell of fog, placed by its lower left corner.
struct FogData {
  int i = 0;
  float x = 0, y = 0;
  bool cleared = false;
  ::Rect Rect{x, y, 2, 2};

  FogData(int i, float x, float y) : i(i), x(x), y(y) {}
};
