#pragma once

#include "engine/base/Enumeration.h"
#include "engine/physics/Shape.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

class ColliderTree;

ENUMERATION(eCollider, Box, Circle, Capsule, Polygon)

// A shape that lies on an object and moves, turns, grows and mirrors with it. There are two families, which never meet:
// `Obstacle` and `Trigger`. Measures are the object's own.
class Collider : public Component {
 public:
  eCollider Kind() const { return kind_; }
  Vec2 Offset() const { return offset_; }
  Vec2 Size() const { return size_; }                          // of a box
  float Radius() const { return radius_; }                     // of a circle or capsule
  float Height() const { return height_; }                     // of an upright capsule, its round ends included
  const std::vector<Vec2>& Points() const { return points_; }  // of a polygon, from the offset

  void Box(Vec2 offset, Vec2 size);
  void Circle(Vec2 offset, float radius);
  void Capsule(Vec2 offset, float radius, float height);
  void Polygon(Vec2 offset, std::vector<Vec2> points);

  bool On() const { return since_ != 0; }  // found by searches
  uint64_t Since() const { return since_; }
  Layers::Mask Layer() const { return Layers::Only(SearchLayer()); }
  // How it lies in the world now, switched on or not.
  const Shape& InWorld() const {
    // Nobody tells a collider that is off about its moves.
    if (stale_ || !On()) Renew();
    return inWorld_;
  }
  const Rect& Bounds() const { return InWorld().Bounds(); }
  bool Contains(Vec2 point) const { return InWorld().Contains(point); }

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    visit("Kind", self.kind_);
    visit("Offset", self.offset_);
    visit("Size", self.size_);
    visit("Radius", self.radius_);
    visit("Height", self.height_);
    visit("Points", self.points_);
  }

 protected:
  explicit Collider(ColliderTree& tree) : tree_(tree) {}

  void OnWake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnMoved() override { Changed(); }

  void Changed();
  // Searches pick an obstacle by the layer of its object, and a trigger by its category.
  virtual int SearchLayer() const { return Host().Layer(); }
  uint32_t Changes() const { return changes_; }  // of place and shape, so far

 private:
  friend class ColliderTree;

  void Renew() const;
  Shape Measure() const;

  // What every search reads comes first and together.
  uint64_t since_ = 0;  // larger for what was switched on later; 0 while it is off
  mutable bool stale_ = true;
  mutable Shape inWorld_;

  ColliderTree& tree_;
  int filedUnder_ = -1;  // the layer in whose tree it lies; -1 while it is off or has none
  int node_ = -1;        // in that tree; -1 until somebody has searched there
  int waiting_ = -1;     // its place among those that the tree has yet to take in or move
  uint32_t changes_ = 0;

  eCollider kind_ = eCollider::Box;
  Vec2 offset_, size_{1, 1};
  float radius_ = 0.5f, height_ = 1;
  std::vector<Vec2> points_;
};
