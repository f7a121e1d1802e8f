/*
 * Stores a box as its centre and size and derives the corners on demand, so a flat `Rect` converts
 * without ceremony.
 */
#pragma once

#include "engine/base/Math.h"

// `Bounds` is a box around something, its edges included. What lies flat in the world has no depth.
struct Bounds {
  Vec3 Center, Size;

  constexpr Bounds() = default;
  constexpr Bounds(Vec3 center, Vec3 size) : Center(center), Size(size) {}
  constexpr Bounds(const Rect& rect) : Center(rect.Center()), Size(rect.Size()) {}

  constexpr bool operator==(const Bounds&) const = default;
  constexpr Vec3 Min() const { return Center - Size / 2; }
  constexpr Vec3 Max() const { return Center + Size / 2; }
  constexpr Rect Flat() const { return Rect::Around(Center, Size); }

  // A flat box has equal lower and upper z, so it holds just the points at exactly that depth.
  constexpr bool Contains(Vec3 p) const {
    const Vec3 min = Min(), max = Max();
    return p.x >= min.x && p.x <= max.x && p.y >= min.y && p.y <= max.y && p.z >= min.z && p.z <= max.z;
  }
  // Spans -1 to 1 and 3 to 5 become -1 to 5, stored as centre 2 and size 6.
  constexpr void Enclose(const Bounds& other) {
    const Vec3 a = Min(), b = Max(), c = other.Min(), d = other.Max();
    const Vec3 min{std::min(a.x, c.x), std::min(a.y, c.y), std::min(a.z, c.z)};
    const Vec3 max{std::max(b.x, d.x), std::max(b.y, d.y), std::max(b.z, d.z)};
    *this = {(min + max) / 2, max - min};
  }
};
