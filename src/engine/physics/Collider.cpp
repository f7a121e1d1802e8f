/*
 * Keeps the local measures of a collider and turns them into a world shape on demand. Setters and
 * moves go through `Changed`, which marks the shape stale and tells the tree; the measuring waits
 * until someone asks for the shape.
 */
#include "engine/physics/Collider.h"

#include "engine/physics/ColliderTree.h"

void Collider::Box(Vec2 offset, Vec2 size) {
  kind_ = eCollider::Box;
  offset_ = offset;
  size_ = size;
  Changed();
}

void Collider::Circle(Vec2 offset, float radius) {
  kind_ = eCollider::Circle;
  offset_ = offset;
  radius_ = radius;
  Changed();
}

void Collider::Capsule(Vec2 offset, float radius, float height) {
  kind_ = eCollider::Capsule;
  offset_ = offset;
  radius_ = radius;
  height_ = height;
  Changed();
}

void Collider::Polygon(Vec2 offset, std::vector<Vec2> points) {
  kind_ = eCollider::Polygon;
  offset_ = offset;
  points_ = std::move(points);
  Changed();
}

void Collider::OnWake() { WatchMoves(); }
void Collider::OnEnable() { tree_.Enter(*this); }
void Collider::OnDisable() { tree_.Leave(*this); }

void Collider::Changed() {
  stale_ = true;
  ++changes_;
  // A collider that is off must stay out of the tree, and entering files it anyway.
  if (On()) tree_.Changed(*this);
}

void Collider::Renew() const {
  inWorld_ = Measure();
  stale_ = false;
}

Shape Collider::Measure() const {
  const Affine& pose = Host().World();
  const float width = pose.X.Length(), height = pose.Y.Length();
  const Vec2 center = pose * offset_;
  switch (kind_) {
    case eCollider::Box:
      return Shape::Box(Affine{pose.X * (size_.x / 2), pose.Y * (size_.y / 2), center});
    case eCollider::Circle:
      // A circle stays round under uneven scale and takes the larger one: radius 0.5 at scale (2,
      // 3) gives 1.5.
      return Shape::Circle(center, radius_ * std::max(width, height));
    case eCollider::Capsule: {
      // `half` runs from the center to the middle of a round end: height 4 and radius 0.5,
      // unscaled, give 1.5. A capsule lower than its own ends shrinks to a circle.
      const float radius = radius_ * width, half = std::max(0.f, height_ / 2 * height - radius);
      const Vec2 up = height > 0 ? pose.Y * (half / height) : Vec2();
      return Shape::Capsule(center - up, center + up, radius);
    }
    case eCollider::Polygon: {
      std::vector<Vec2> corners = points_;
      for (Vec2& corner : corners) corner = pose * (offset_ + corner);
      return Shape(corners, 0);
    }
  }
  return {};
}
