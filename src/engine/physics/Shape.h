#pragma once

#include <optional>
#include <span>
#include <vector>

#include "engine/base/Math.h"

// A `Shape` is a solid area in the world, given by corners and by how far it reaches beyond them. One corner makes a
// dot or a circle, two make a capsule, and more make a polygon, which may be concave. Shapes that touch count as
// overlapping.
class Shape {
 public:
  Shape() = default;
  Shape(std::span<const Vec2> corners, float reach);

  static Shape Point(Vec2 at) { return Circle(at, 0); }
  static Shape Circle(Vec2 center, float radius) { return Shape({&center, 1}, radius); }
  static Shape Capsule(Vec2 from, Vec2 to, float radius);
  static Shape Box(const Rect& box) { return Box({{box.width / 2, 0}, {0, box.height / 2}, box.Center()}); }
  static Shape Box(Vec2 center, Vec2 size, float degrees) { return Box(Affine::Pose(center, degrees, size / 2)); }
  static Shape Box(const Affine& half);  // The axes of `half` lead from the box's centre to its sides.

  std::span<const Vec2> Corners() const {
    return many_.empty() ? std::span(few_, count_) : std::span<const Vec2>(many_);
  }
  float Reach() const { return reach_; }
  const Rect& Bounds() const { return bounds_; }
  static constexpr bool BoundsTouch(const Rect& a, const Rect& b) {
    return a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;
  }
  Shape MovedBy(Vec2 way) const;

  bool Contains(Vec2 point) const { return Near(point, 0); }
  bool Near(Vec2 point, float distance) const;
  bool Overlaps(const Shape& other) const;

  struct Spot {
    Vec2 At, Out;  // `At` lies on the outline, and `Out` leads out of the shape there.
  };
  Spot ClosestOnOutline(Vec2 point) const;

  struct Hit {
    float Share;  // The hit comes after this share of the way, which is 0 when the ray starts inside.
    Vec2 Normal;  // The normal points against the ray.
  };
  std::optional<Hit> Cast(Vec2 from, Vec2 way) const;
  // `Meets` gives the share of the way after which this shape touches `other`, which stands still.
  std::optional<float> Meets(const Shape& other, Vec2 way) const;

 private:
  void Measure();
  bool Encloses(Vec2 point) const;
  bool LiesBeyondEdge(const Shape& other) const;

  static constexpr size_t Few = 4;
  Rect bounds_;
  uint32_t count_ = 0;
  int8_t turn_ = 0;       // A convex polygon has 1 here if its corners run counter-clockwise, else -1.
  bool upright_ = false;  // An upright shape is a box that fills its bounds.
  float reach_ = 0;
  Vec2 few_[Few];
  std::vector<Vec2> many_;  // Corners that don't fit into `few_` are all kept here instead.
};
