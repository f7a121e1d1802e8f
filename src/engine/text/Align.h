#pragma once

#include "engine/base/Enumeration.h"
#include "engine/base/Math.h"

// An alignment says where something lies in a room larger than itself: texts in their rectangle, children in their
// layout group.
ENUMERATION(eAlign, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter,
            LowerRight)

// `ShareOf` gives an alignment as a share of the room to spare, from the lower left corner.
constexpr Vec2 ShareOf(eAlign align) {
  const int place = static_cast<int>(align);
  return {(place % 3) / 2.f, 1 - (place / 3) / 2.f};
}
