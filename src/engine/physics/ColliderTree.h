#pragma once

#include <box2d/b2_dynamic_tree.h>

#include <array>
#include <bit>
#include <span>
#include <vector>

#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"

// All colliders of one family that are switched on, found by where they lie. What was made, moved, resized or switched
// before a question counts in its answer.
//
// Each layer has a tree of its own, which is brought up to date only when a question names that layer. So a search
// isn't slowed by the crowd on other layers, and what nobody searches for, such as shots, costs nothing to keep.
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
  void Unfile(Collider& collider);

  static b2AABB Box(const Rect& r) { return {{r.x, r.y}, {r.x + r.width, r.y + r.height}}; }

  // What most answers need of a collider, close together.
  struct Leaf {
    Rect Bounds;
    Collider* Who = nullptr;
  };
  struct LayerTree {
    b2DynamicTree Tree;
    std::vector<Leaf> Leaves;        // by their number in the tree
    std::vector<Collider*> Changed;  // since the last question

    void Update();
  };
  // Calls `search(const LayerTree&)` for each of these layers that has ever had a collider, until it answers false.
  template <class Search>
  void ForEachLayer(Layers::Mask layers, Search search);

  std::array<LayerTree, Layers::Most> layers_;
  Layers::Mask used_ = 0;
  uint64_t entered_ = 0;
};

template <class Search>
void ColliderTree::ForEachLayer(Layers::Mask layers, Search search) {
  for (Layers::Mask left = layers & used_; left; left &= left - 1) {
    LayerTree& layer = layers_[static_cast<size_t>(std::countr_zero(left))];
    if (!layer.Changed.empty()) layer.Update();
    if (!search(layer)) return;
  }
}

template <class Visit>
void ColliderTree::ForEachNear(const Rect& area, Layers::Mask layers, Visit visit) {
  struct Walk {
    const std::vector<Leaf>& Leaves;
    const Rect& Area;
    Visit& Call;
    bool GoesOn = true;
    bool QueryCallback(int node) {
      const Leaf& leaf = Leaves[node];
      return GoesOn = !Shape::BoundsTouch(leaf.Bounds, Area) || Call(*leaf.Who);
    }
  };
  ForEachLayer(layers, [&](const LayerTree& layer) {
    Walk walk{layer.Leaves, area, visit};
    layer.Tree.Query(&walk, Box(area));
    return walk.GoesOn;
  });
}
