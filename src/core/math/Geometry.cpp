/*
 * Works out turns, crossings, areas and steps for positions and directions. Most of the angle and
 * crossing code rests on two products: the sign of the cross product tells the side, and the dot
 * product how far two directions agree. Degenerate input such as zero vectors or parallel lines is
 * caught before a division or an angle could go wrong, and answered with a neutral result or no
 * value.
 */
#include "core/math/Geometry.h"

#include "engine/scene/Object.h"
#include "engine/scene/Time.h"

namespace {

constexpr float Dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
constexpr Vec3 Cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }

}  // namespace

namespace Extension {

Vec3 Clamp(Vec3 v, Vec3 min, Vec3 max) {
  return {std::clamp(v.x, min.x, max.x), std::clamp(v.y, min.y, max.y), std::clamp(v.z, min.z, max.z)};
}

// An offset of (1, 2) for a figure that faces left, (-1, 0), becomes (-1, 2). A zero direction
// leaves the offset as it is.
Vec2 Rotate(Vec2 v, Vec2 dir) {
  const Vec2 to = dir.Normalized();
  if (to == Vec2()) return v;
  // The turn from right onto `to` has its cosine in x and its sine in y; from left onto it, both with the other sign.
  return to.x >= 0 ? Vec2(v.x * to.x - v.y * to.y, v.x * to.y + v.y * to.x)
                   : Vec2(v.x * to.x + v.y * to.y, v.x * to.y - v.y * to.x);
}

void SetDir(Object& transform, Vec2 dir, Vec2 axis, bool isFlip) {
  transform.LocalAngle(Util::GetAngle(isFlip ? -axis : axis, dir));
  transform.Turned(isFlip);
}

Rect GetRect(std::span<const Vec2> points) {
  Vec2 min{1, 1}, max{0, 0};
  for (const Vec2 p : points) {
    min = {std::min(min.x, p.x), std::min(min.y, p.y)};
    max = {std::max(max.x, p.x), std::max(max.y, p.y)};
  }
  return Rect::Between(min, max);
}

}  // namespace Extension

namespace Util {

float GetAngle(Vec2 a, Vec2 b) {
  if (a == Vec2() || b == Vec2()) return 0;
  const float angle = Degrees(std::atan2(::Cross(a, b), ::Dot(a, b)));
  // `atan2` can give -180 for opposite directions when the cross product is a negative zero; both
  // signs must mean the same half turn.
  return angle > -180 ? angle : 180;
}

int AngleDir(Vec3 fwd, Vec3 targetDir, Vec3 up) { return Extension::Normalize(Dot(Cross(fwd, targetDir), up)); }

// The unsigned angle is extended to a full turn by the side on which the target lies around the y
// axis: 90 degrees on the negative side gives 270. A tiny angle on that side comes back as a small
// negative number instead of almost 360.
float ContAngle(Vec3 fwd, Vec3 targetDir) {
  const float angle = Degrees(std::atan2(Cross(fwd, targetDir).Length(), Dot(fwd, targetDir)));
  if (AngleDir(fwd, targetDir, {0, 1, 0}) != -1) return angle;
  return 360 - angle > 359.9999f ? -angle : 360 - angle;
}

// With a gap of 2, going from (0, 0) to (10, 0) ends at (8, 0). Whoever is near enough already
// stays put.
Vec2 Within(float gap, Vec2 point, Vec2 from) {
  const Vec2 way = point - from;
  return way.Length() > gap ? point - way.Normalized() * gap : from;
}

Vec3 GetDir(float angle) { return GetDir({0, 1, 0}, angle); }
Vec3 GetDir(Vec3 axis, float angle) { return ::Rotate(axis, std::fmod(angle, 360.f)); }

std::optional<Vec2> CrossPoint(Vec2 p1, Vec2 p2, Vec2 p3, Vec2 p4) {
  const float d = ::Cross(p1 - p2, p3 - p4);
  if (d == 0) return {};
  return ((p3 - p4) * ::Cross(p1, p2) - (p1 - p2) * ::Cross(p3, p4)) / d;
}

std::optional<Vec3> GetIntersectPoint(Vec2 a1, Vec2 a2, Vec2 b1, Vec2 b2) {
  const Vec2 r = a2 - a1, s = b2 - b1, start = a1 - b1;
  // Divided by `d`, these are the shares of the way along each segment. For (0, 0) to (4, 0) and
  // (1, -1) to (1, 1), `d` is 8, `alongA` 2 and `alongB` 4, so they cross a quarter along the
  // first, at (1, 0).
  const float d = ::Cross(r, s), alongB = ::Cross(r, start), alongA = ::Cross(s, start);
  if (d == 0 || (alongA == 0 && alongB == 0)) return {};
  const float t = alongA / d;
  if (!Compare(alongB / d, 0.f, 1.f) || !Compare(t, 0.f, 1.f)) return {};
  return a1 + r * t;
}

// `forward` must have length 1, because the dot product is compared with a bare cosine.
bool IsInArc(Vec3 start, Vec3 target, Vec3 forward, float radius, float angle) {
  const Vec3 way = target - start;
  const float length = way.Length();
  if (length >= radius) return false;
  const Vec3 dir = length > 0.00001f ? way / length : Vec3();
  return Dot(forward, dir) > std::cos(Radians(angle * 2));
}

bool IsInBounds(std::span<const Bounds> bounds, Vec3 point) {
  return std::ranges::any_of(bounds, [&](const Bounds& b) { return b.Contains(point); });
}

Vec3 AdjustPos(Vec3 pos, const Rect& area, bool is2D) {
  if (area.Contains(pos)) return pos;
  return {std::clamp(pos.x, area.x, area.Max().x), std::clamp(pos.y, area.y, area.Max().y), is2D ? 0 : pos.z};
}

Bounds SumBounds(std::span<const Bounds> bounds) {
  if (bounds.empty()) return {};
  // The sum starts from the first box, since an empty one would drag the origin into the result.
  Bounds sum = bounds.front();
  for (const Bounds& b : bounds.subspan(1)) sum.Enclose(b);
  return sum;
}

int64_t Lerp(int64_t a, int64_t b, double t) {
  if (t >= 1) return b;
  // The share is rounded to millionths so that the rest is whole-number arithmetic: from 0 to 10
  // at 0.25 gives 2. The product must fit into 64 bits.
  return a + std::llrint(t * 1000000) * (b - a) / 1000000;
}

float IncrementTowards(float n, float target, float a) {
  if (n == target) return n;
  const float step = Time::Delta() * a, next = target > n ? n + step : n - step;
  // If the target is no longer on the same side after the step, it was reached or passed. From 4
  // to 5 with a step of 2, the result is 5.
  return (target >= next) == (target >= n) ? next : target;
}

}  // namespace Util
