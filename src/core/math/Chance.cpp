/*
 * Turns uniform random numbers into directions, places and weighted picks. Directions come from
 * rotating an axis by a random angle, and the circle, ring and cone points scale such a direction
 * by a length.
 */
#include "core/math/Chance.h"

#include <numeric>

namespace Util {

Vec3 RandAngle(Vec3 axis, float min, float max) { return ::Rotate(axis, Random::Range(min, max)); }

Vec3 RandPos(Vec2 min, Vec2 max) { return {Random::Range(min.x, max.x), Random::Range(min.y, max.y)}; }
Vec3 RandPos(const Bounds& bounds) { return RandPos(bounds.Min(), bounds.Max()); }
Vec3 RandPos(float w, float h) { return RandPos(Vec2(-w / 2, -h / 2), Vec2(w / 2, h / 2)); }

Vec3 RandCirclePos(float radius) { return RandAngle({0, 1}, 0, 360) * radius; }
// The distance is drawn evenly, not the area, so points crowd towards the inner radius.
Vec3 RandCirclePos(float min, float max) {
  const Vec3 dir = RandCirclePos(1);
  return dir * Random::Range(min, max);
}
// Points of the surrounding cube are drawn again until one falls inside the ball, which keeps the
// spread even.
Vec3 RandBallPos() {
  for (;;) {
    const Vec3 point{Random::Range(-1.f, 1.f), Random::Range(-1.f, 1.f), Random::Range(-1.f, 1.f)};
    if (point.LengthSquared() <= 1) return point;
  }
}

Vec3 RandConePos(Vec2 dir, float angle, float length) { return RandAngle(dir, -angle / 2, angle / 2) * length; }

int RandRate(std::span<const int> rates) {
  const int total = std::accumulate(rates.begin(), rates.end(), 0);
  if (total <= 0) return Random::Below(static_cast<int>(rates.size()));
  // With weights 2, 3 and 5, a draw of 4 passes the first weight, leaves 2, and stops at index 1.
  int left = Random::Below(total), index = 0;
  while (left >= rates[index]) left -= rates[index++];
  return index;
}

int RandRate(std::span<const float> rates) {
  const auto total = static_cast<float>(std::accumulate(rates.begin(), rates.end(), 0.0));
  if (!(total > 0)) return Random::Below(static_cast<int>(rates.size()));
  const float roll = Random::Range(0.f, total);
  float sum = 0;
  int index = 0;
  // The total was summed in doubles and `sum` in floats, so the loop can run out without a break.
  for (const float rate : rates) {
    if (roll <= (sum += rate)) break;
    ++index;
  }
  return index;
}

}  // namespace Util
