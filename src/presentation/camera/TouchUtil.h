#pragma once

#include "engine/device/Touch.h"

// Where fingers touch the screen, in pixels from the lower left.
class TouchUtil {
 public:
  // The first finger that has just landed, inside the rectangle if one is given. Zeroes if there is none.
  static bool GetCur(Vec2& position, int& fingerId);
  static bool GetCur(const Rect& rect, Vec2& position, int& fingerId);

  static Vec2 GetTouchPos(int touchIndex);  // infinitely far away if there is no such touch
};
