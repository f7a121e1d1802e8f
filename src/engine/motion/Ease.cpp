/*
 * Maps a share of time to a share of the way, deriving every slowing or two-sided easing from
 * three accelerating shapes.
 */
#include "engine/motion/Ease.h"

#include "engine/base/Math.h"

namespace {

float Quad(float t) { return t * t; }
float Quint(float t) { return t * t * t * t * t; }
float Sine(float t) { return 1 - std::cos(t * Pi / 2); }

using Shape = float (*)(float);
// Runs the shape backwards from its end: `OutQuad` at 0.25 gives 1 - 0.75 * 0.75 = 0.4375.
float Out(Shape in, float t) { return 1 - in(1 - t); }
// Two half-size copies meet at 0.5: `InOutQuad` gives 0.125 at 0.25 and 0.875 at 0.75.
float InOut(Shape in, float t) { return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2; }

}  // namespace

float Eased(eEase ease, float time) {
  switch (ease) {
    case eEase::Linear:
      return time;
    case eEase::InQuad:
      return Quad(time);
    case eEase::OutQuad:
      return Out(Quad, time);
    case eEase::InOutQuad:
      return InOut(Quad, time);
    case eEase::InSine:
      return Sine(time);
    case eEase::OutSine:
      return Out(Sine, time);
    case eEase::InOutSine:
      return InOut(Sine, time);
    case eEase::InQuint:
      return Quint(time);
    case eEase::OutQuint:
      return Out(Quint, time);
    case eEase::InOutQuint:
      return InOut(Quint, time);
  }
  return time;
}
