#pragma once

#include "core/math/Chance.h"

// These are the dice that squad members and behaviours throw.

inline bool Chance(int percent) { return Util::Rand(percent, 100); }
// A rate is worked out from rows and stats. One of 0 never comes true, not even by the rarest draw.
inline bool ChanceOf(float rate, float max) { return rate > 0 && Util::Rand(rate, max); }

// A dodge goes up the screen (1), down it (-1) or along the line to the target (0), each about as often.
inline float DrawDodgeSide() {
  if (!Chance(66)) return 0;
  return Chance(50) ? 1 : -1;
}

// What a foe brings down from the sky falls this way, which is up to 30 degrees off the vertical.
inline Vec3 DrawSlant() { return Rotate({0, -1}, Random::Range(-30.f, 30.f)); }
