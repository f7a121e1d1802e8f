#pragma once

#include "engine/device/Touch.h"

// `TouchUtil` tells where fingers touch the screen, in pixels from the lower left.
class TouchUtil {
 public:
  // `GetCur` finds the first finger that has just landed, inside `rect` if that is given. Without such a finger it
  // writes zeroes.
  static bool GetCur(Vec2& position, int& fingerId);
  static bool GetCur(const Rect& rect, Vec2& position, int& fingerId);

  static Vec2 GetTouchPos(int touchIndex);  // A touch that doesn't exist lies infinitely far away.
};
