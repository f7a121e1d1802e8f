#pragma once

#include <any>
#include <concepts>
#include <cstdint>
#include <optional>
#include <span>

#include "core/math/Bounds.h"
#include "engine/base/Curve.h"
#include "engine/base/Math.h"

class Object;

// This is the plain maths of the map plane: directions, angles, areas, lines and curves. Angles are degrees,
// counter-clockwise.

namespace Extension {

constexpr Vec3 Add(Vec3 v, float x, float y, float z) { return v + Vec3(x, y, z); }
constexpr Vec3 Multiply(Vec3 v, float x, float y, float z) { return {v.x * x, v.y * y, v.z * z}; }
constexpr Vec3 To2D(Vec3 v) { return {v.x, v.y}; }
constexpr Vec3 TranslateY(Vec3 v, float y) { return {v.x, y, v.z}; }
constexpr bool Equals2D(Vec2 v, Vec2 target) { return v == target; }
// `distance` is compared with the squared distance, without being squared itself.
constexpr bool Equals2D(Vec3 v, Vec3 target, float distance) { return (v - target).LengthSquared() < distance; }
Vec3 Clamp(Vec3 v, Vec3 min, Vec3 max);
inline Vec3 NormalizeLR(Vec3 v) { return Vec2(v.x, 0).Normalized(); }
constexpr int Normalize(float value) { return (value > 0) - (value < 0); }

inline Vec2 Rotate(Vec2 v, float angle) { return ::Rotate(v, angle); }
// This overload takes an offset written for a figure that faces right, and gives it for a figure that faces `dir`.
// Facing left mirrors the offset, so that what is above stays above.
Vec2 Rotate(Vec2 v, Vec2 dir);
// `SetDir` turns the object so that its `axis` points to `dir`.
void SetDir(Object& transform, Vec2 dir, Vec2 axis, bool isFlip);

constexpr bool Include(const Rect& r, const Rect& target) {
  return r.x <= target.x && r.y <= target.y && r.Max().x >= target.Max().x && r.Max().y >= target.Max().y;
}
constexpr bool Intersect(const Rect& r, const Rect& target) { return r.Overlaps(target); }
// `GetRect` gives the bounds of texture coordinates. If all points lie below 0 or above 1, the bounds still reach to
// that edge.
Rect GetRect(std::span<const Vec2> points);

}  // namespace Extension

namespace Util {

// These curves run from 0 to 1: `Curve` is soft at both ends, `UpCurve` at the end, and `UnderCurve` at the start.
inline const ::Curve Curve{{{0, 0, 0, 0}, {1, 1, 0, 0}}};
inline const ::Curve UpCurve{{{0, 0, 2, 2}, {1, 1, 0, 0}}};
inline const ::Curve UnderCurve{{{0, 0, 0, 0}, {1, 1, 2, 2}}};

constexpr Vec2 _2D(Vec3 v) { return v; }
constexpr Vec3 _3D(Vec2 v) { return v; }
constexpr Vec3 SetZeroZ(Vec3 v) { return Extension::To2D(v); }

constexpr Vec2 CalPos(Vec2 dir, float duration, float speed) { return dir * duration * speed; }
constexpr float ConvertWP(float pos) { return pos * 0.01f; }
constexpr float LengthToPos(float length) { return length * 0.1f; }
constexpr float PosToLength(float length) { return length * 10; }
constexpr float FeetToPos(float value) { return value * 0.1f - 100; }
constexpr float PosToFeet(float value) { return value * 10 + 1000; }
// Lengths are given for a thirtieth of a second, whatever the frame rate.
constexpr float GetDeltaX(float length, float /*fps*/) { return length * 0.01f * 0.033333335f; }
constexpr float CalcPlayTimeByLength(float length, float lengthPerSec) { return length / (lengthPerSec * 0.01f); }

float GetAngle(Vec2 a, Vec2 b);  // The angle leads from `a` to `b`, and lies above -180 and up to 180.
float ContAngle(Vec3 fwd, Vec3 targetDir);
int AngleDir(Vec3 fwd, Vec3 targetDir, Vec3 up);
Vec3 GetDir(float angle);  // The result is the upward direction, turned by `angle`.
Vec3 GetDir(Vec3 axis, float angle);

// `Compare` tests a range. Whole numbers stop before `max`, as an index does, while fractions include it, so a call
// can't mix the two.
constexpr bool Compare(int value, int min, int max) { return min <= value && value < max; }
constexpr bool Compare(float value, float min, float max) { return min <= value && value <= max; }
inline bool Compare(const std::any& value, const std::any& min, const std::any& max) {
  return Compare(std::any_cast<int>(value), std::any_cast<int>(min), std::any_cast<int>(max));
}
template <class A, class B, class C>
  requires(std::is_arithmetic_v<A> && std::is_arithmetic_v<B> && std::is_arithmetic_v<C>)
bool Compare(A, B, C) = delete;

constexpr int AddCount(int cur, int max, int add) { return cur + add < max ? cur + add : 0; }

std::optional<Vec2> CrossPoint(Vec2 p1, Vec2 p2, Vec2 p3, Vec2 p4);  // The two lines count as endless.
// `GetIntersectPoint` crosses two line segments. It gives no value if they are parallel or start at the same point.
std::optional<Vec3> GetIntersectPoint(Vec2 a1, Vec2 a2, Vec2 b1, Vec2 b2);

constexpr bool IsInRect(const Rect& rect, Vec2 pos) {
  return Compare(pos.x, rect.x, rect.Max().x) && Compare(pos.y, rect.y, rect.Max().y);
}
// The arc reaches twice `angle` to either side of `forward`.
bool IsInArc(Vec3 start, Vec3 target, Vec3 forward, float radius, float angle);
bool IsInBounds(std::span<const Bounds> bounds, Vec3 point);
// `AdjustPos` moves a position into an area. With `is2D`, a position that was outside loses its third coordinate.
Vec3 AdjustPos(Vec3 pos, const Rect& area, bool is2D);
Vec2 Within(float gap, Vec2 point, Vec2 from);  // Whoever is at `from` gets here on the shortest way into `gap` of it.
constexpr bool PointIsValid(Vec2) { return true; }
constexpr Vec2 GetCloserEdgePoint(Vec2) { return {}; }
Bounds SumBounds(std::span<const Bounds> bounds);
constexpr Bounds SetBoundsScale(const Bounds& bounds, float scale) { return {bounds.Center, bounds.Size * scale}; }

constexpr Vec3 BezierCurve(float t, Vec3 p0, Vec3 p1) { return p0 * (1 - t) + p1 * t; }
constexpr Vec3 BezierCurve(float t, Vec3 p0, Vec3 p1, Vec3 p2) {
  return BezierCurve(t, BezierCurve(t, p0, p1), BezierCurve(t, p1, p2));
}
constexpr Vec3 BezierCurve(float t, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3) {
  const float u = 1 - t;
  return p0 * (u * u * u) + p1 * (3 * u * u * t) + p2 * (3 * u * t * t) + p3 * (t * t * t);
}
int64_t Lerp(int64_t a, int64_t b, double t);  // The result is rounded towards `a`.

// `IncrementTowards` moves `n` towards the target by `a` per second of game time, and never past it.
float IncrementTowards(float n, float target, float a);
inline float IncrementSpeed(float n, float target, float a) { return IncrementTowards(n, target, a); }

}  // namespace Util
