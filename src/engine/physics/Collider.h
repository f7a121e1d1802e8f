#pragma once

#include "engine/base/Enumeration.h"
#include "engine/physics/Shape.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

class ColliderTree;

ENUMERATION(eCollider, Box, Circle, Capsule, Polygon)

// A collider is a shape that lies on an object and moves, turns, grows and mirrors with it. There are two families,
// which never meet: `Obstacle` and `Trigger`. Measures are in the object's local units.
class Collider : public Component {
 public:
  eCollider Kind() const { return kind_; }
  Vec2 Offset() const { return offset_; }
  Vec2 Size() const { return size_; }       // Only a box has a size.
  float Radius() const { return radius_; }  // Circles and capsules have a radius.
  float Height() const { return height_; }  // A capsule stands upright, and its height includes the round ends.
  const std::vector<Vec2>& Points() const { return points_; }  // A polygon's points count from the offset.

  void Box(Vec2 offset, Vec2 size);
  void Circle(Vec2 offset, float radius);
  void Capsule(Vec2 offset, float radius, float height);
  void Polygon(Vec2 offset, std::vector<Vec2> points);

  bool On() const { return since_ != 0; }  // Searches find only colliders that are on.
  uint64_t Since() const { return since_; }
  Layers::Mask Layer() const { return Layers::Only(SearchLayer()); }
  // `InWorld` gives the shape as it lies in the world now, whether the collider is on or off.
  const Shape& InWorld() const {
    // A collider that is off isn't told when it moves, so it always measures anew.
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
  uint32_t Changes() const { return changes_; }  // This counts the changes of place and shape so far.

 private:
  friend class ColliderTree;

  void Renew() const;
  Shape Measure() const;

  // The members that every search reads stand first and together, for speed.
  uint64_t since_ = 0;  // A collider that was switched on later has a larger number; one that is off has 0.
  mutable bool stale_ = true;
  mutable Shape inWorld_;

  ColliderTree& tree_;
  int filedUnder_ = -1;  // The collider lies in this layer's tree, or in none with -1.
  int node_ = -1;        // This is the collider's node in that tree, or -1 until the tree is searched.
  int waiting_ = -1;     // This is the collider's place among those that the tree has yet to take in or move.
  uint32_t changes_ = 0;

  eCollider kind_ = eCollider::Box;
  Vec2 offset_, size_{1, 1};
  float radius_ = 0.5f, height_ = 1;
  std::vector<Vec2> points_;
};
