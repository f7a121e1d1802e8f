#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>
#include <string>
#include <string_view>

#include "engine/base/FieldList.h"

// In the world, x runs to the right and y up the screen, in map units. Angles are degrees, counter-clockwise.

inline constexpr float Infinity = std::numeric_limits<float>::infinity();
inline constexpr float Pi = 3.14159265358979f;

inline float Radians(float degrees) { return degrees * (Pi / 180); }
inline float Degrees(float radians) { return radians * (180 / Pi); }
inline float Clamp01(float v) { return v < 0 ? 0 : v > 1 ? 1 : v; }
inline float Lerp(float a, float b, float t) { return a + (b - a) * Clamp01(t); }

// Halves are rounded to the even number.
inline int RoundToInt(double v) { return static_cast<int>(std::nearbyint(v)); }

struct Vec2 {
  float x = 0, y = 0;
  FIELDS(x, y)

  constexpr bool operator==(const Vec2&) const = default;
  constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
  constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
  constexpr Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
  constexpr Vec2 operator*(float k) const { return {x * k, y * k}; }
  constexpr Vec2 operator/(float k) const { return {x / k, y / k}; }
  constexpr Vec2 operator-() const { return {-x, -y}; }
  constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
  constexpr Vec2& operator-=(Vec2 o) { return *this = *this - o; }
  constexpr Vec2& operator*=(float k) { return *this = *this * k; }

  constexpr float LengthSquared() const { return x * x + y * y; }
  float Length() const { return std::sqrt(LengthSquared()); }
  Vec2 Normalized() const;

  // Axis 0 is x, and axis 1 is y.
  constexpr float operator[](int axis) const { return axis == 0 ? x : y; }
  constexpr float& operator[](int axis) { return axis == 0 ? x : y; }
};

constexpr float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
constexpr float Cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

// Places carry a third coordinate because saved records do; in the world that coordinate stays 0, so either kind of
// vector will do.
struct Vec3 {
  float x = 0, y = 0, z = 0;
  FIELDS(x, y, z)

  constexpr Vec3() = default;
  constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  constexpr Vec3(Vec2 v) : x(v.x), y(v.y) {}

  constexpr bool operator==(const Vec3&) const = default;
  constexpr Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
  constexpr Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
  constexpr Vec3 operator*(float k) const { return {x * k, y * k, z * k}; }
  constexpr Vec3 operator/(float k) const { return {x / k, y / k, z / k}; }
  constexpr Vec3 operator-() const { return {-x, -y, -z}; }
  constexpr Vec3& operator+=(Vec3 o) { return *this = *this + o; }
  constexpr Vec3& operator-=(Vec3 o) { return *this = *this - o; }

  constexpr operator Vec2() const { return {x, y}; }
  constexpr float LengthSquared() const { return x * x + y * y + z * z; }
  float Length() const { return std::sqrt(LengthSquared()); }
};

// A vector too short to point anywhere becomes zero.
inline Vec2 Vec2::Normalized() const {
  const float length = Length();
  return length > 0.00001f ? *this / length : Vec2();
}

inline Vec2 Rotate(Vec2 v, float degrees) {
  const float c = std::cos(Radians(degrees)), s = std::sin(Radians(degrees));
  return {v.x * c - v.y * s, v.x * s + v.y * c};
}

// A rectangle's `x` and `y` are its lower left corner.
struct Rect {
  float x = 0, y = 0, width = 0, height = 0;
  FIELDS(x, y, width, height)

  constexpr bool operator==(const Rect&) const = default;
  static constexpr Rect Between(Vec2 lower, Vec2 upper) {
    return {lower.x, lower.y, upper.x - lower.x, upper.y - lower.y};
  }
  static constexpr Rect Around(Vec2 center, Vec2 size) {
    return {center.x - size.x / 2, center.y - size.y / 2, size.x, size.y};
  }
  constexpr Vec2 Min() const { return {x, y}; }
  constexpr Vec2 Max() const { return {x + width, y + height}; }
  constexpr Vec2 Size() const { return {width, height}; }
  constexpr Vec2 Center() const { return {x + width / 2, y + height / 2}; }
  constexpr bool Contains(Vec2 p) const { return p.x >= x && p.y >= y && p.x < x + width && p.y < y + height; }
  constexpr bool Overlaps(const Rect& o) const {
    return x < o.x + o.width && o.x < x + width && y < o.y + o.height && o.y < y + height;
  }
  // What lies in both. Its size is negative if they are apart.
  constexpr Rect Common(const Rect& o) const {
    return Between({std::max(x, o.x), std::max(y, o.y)},
                   {std::min(x + width, o.x + o.width), std::min(y + height, o.y + o.height)});
  }
};

struct Color {
  float r = 1, g = 1, b = 1, a = 1;
  FIELDS(r, g, b, a)

  constexpr bool operator==(const Color&) const = default;
  constexpr Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
  constexpr Color Alpha(float alpha) const { return {r, g, b, alpha}; }
  // 0xRRGGBB
  static constexpr Color Hex(uint32_t rgb, float alpha = 1) {
    return {((rgb >> 16) & 255) / 255.f, ((rgb >> 8) & 255) / 255.f, (rgb & 255) / 255.f, alpha};
  }
  // A colour is written "#RRGGBB" or "#RRGGBBAA".
  static bool FromText(std::string_view text, Color& to);
  std::string ToText() const;
};

inline Color Mix(Color a, Color b, float t) {
  return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)};
}

// An `Affine` says where an object's own axes, `X` and `Y`, and its origin lie in the world.
struct Affine {
  Vec2 X{1, 0}, Y{0, 1}, Origin;
  constexpr bool operator==(const Affine&) const = default;

  static Affine Pose(Vec2 at, float degrees, Vec2 scale) {
    const float c = std::cos(Radians(degrees)), s = std::sin(Radians(degrees));
    return {{c * scale.x, s * scale.x}, {-s * scale.y, c * scale.y}, at};
  }
  constexpr Vec2 Direction(Vec2 v) const { return X * v.x + Y * v.y; }
  constexpr Vec2 operator*(Vec2 p) const { return Direction(p) + Origin; }
  constexpr Affine operator*(const Affine& o) const { return {Direction(o.X), Direction(o.Y), *this * o.Origin}; }
  constexpr float Determinant() const { return Cross(X, Y); }
  // A transform that squashes everything flat has no inverse, and gives the zero transform.
  constexpr Affine Inverse() const {
    const float d = Determinant();
    if (d == 0) return {{0, 0}, {0, 0}, {0, 0}};
    const Vec2 x{Y.y / d, -X.y / d}, y{-Y.x / d, X.x / d};
    return {x, y, -(x * Origin.x + y * Origin.y)};
  }
};

// `BoundsOf` gives the upright rectangle around `rect` after `pose` has turned, scaled or mirrored it.
inline Rect BoundsOf(const Affine& pose, const Rect& rect) {
  const float width = std::abs(pose.X.x) * rect.width + std::abs(pose.Y.x) * rect.height;
  const float height = std::abs(pose.X.y) * rect.width + std::abs(pose.Y.y) * rect.height;
  return Rect::Around(pose * rect.Center(), {width, height});
}
