#pragma once

#include <box2d/b2_dynamic_tree.h>

#include <span>
#include <vector>

#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"

// All colliders of one family that are switched on, found by where they lie. What was made, moved, resized or switched
// before a question counts in its answer.
class ColliderTree {
 public:
  // In the order in which they were switched on; a room that is too small leaves out the latest.
  std::span<Collider*> Find(const Shape& area, Layers::Mask layers, std::span<Collider*> room);
  bool Any(const Shape& area, Layers::Mask layers);

  struct Hit {
    Collider* Who = nullptr;
    float Distance = 0;  // 0 when the ray starts inside
    Vec2 Point, Normal;  // the normal looks against the ray
  };
  // The nearest first; a room that is too small leaves out the farthest.
  std::span<Hit> Cast(Vec2 from, Vec2 direction, float length, Layers::Mask layers, std::span<Hit> room);

  // Calls `visit(Collider&)` for all whose bounds reach into `area`, in no order, until it answers false. It may change
  // nothing.
  template <class Visit>
  void ForEachNear(const Rect& area, Layers::Mask layers, Visit visit);

 private:
  friend class Collider;

  void Enter(Collider& collider);
  void Leave(Collider& collider);
  void Changed(Collider& collider);
  void Update();

  static b2AABB Box(const Rect& r) { return {{r.x, r.y}, {r.x + r.width, r.y + r.height}}; }

  // What most answers need of a collider, close together.
  struct Leaf {
    Rect Bounds;
    Layers::Mask Layer = 0;
    Collider* Who = nullptr;
  };
  b2DynamicTree tree_;
  std::vector<Leaf> leaves_;        // by their number in the tree
  std::vector<Collider*> changed_;  // since the last question; null for those switched off again
  uint64_t entered_ = 0;
};

template <class Visit>
void ColliderTree::ForEachNear(const Rect& area, Layers::Mask layers, Visit visit) {
  Update();
  struct {
    const std::vector<Leaf>& Leaves;
    const Rect& Area;
    Layers::Mask Layers;
    Visit& Call;
    bool QueryCallback(int node) {
      const Leaf& leaf = Leaves[node];
      return !(leaf.Layer & Layers) || !Shape::BoundsTouch(leaf.Bounds, Area) || Call(*leaf.Who);
    }
  } walk{leaves_, area, layers, visit};
  tree_.Query(&walk, Box(area));
}
