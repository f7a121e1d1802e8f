#pragma once

#include <box2d/b2_dynamic_tree.h>

#include <array>
#include <bit>
#include <span>
#include <vector>

#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"

// A `ColliderTree` finds the switched-on colliders of one family by where they lie. Whatever was made, moved, resized
// or switched before a search counts in its result.
//
// Each layer has a tree of its own, which is brought up to date only when a question names that layer. So a search
// isn't slowed by the crowd on other layers, and what nobody searches for, such as shots, costs nothing to keep.
class ColliderTree {
 public:
  // `Find` lists colliders in the order in which they were switched on. If `room` is too small, the latest are left
  // out.
  std::span<Collider*> Find(const Shape& area, Layers::Mask layers, std::span<Collider*> room);
  bool Any(const Shape& area, Layers::Mask layers);

  struct Hit {
    Collider* Who = nullptr;
    float Distance = 0;  // The distance is 0 when the ray starts inside.
    Vec2 Point, Normal;  // The normal points against the ray.
  };
  // `Cast` lists the nearest hit first. If `room` is too small, the farthest are left out.
  std::span<Hit> Cast(Vec2 from, Vec2 direction, float length, Layers::Mask layers, std::span<Hit> room);

  // `ForEachNear` calls `visit(Collider&)` for each collider whose bounds reach into `area`, in no order, until it
  // returns false. `visit` must not change any collider.
  template <class Visit>
  void ForEachNear(const Rect& area, Layers::Mask layers, Visit visit);

 private:
  friend class Collider;

  void Enter(Collider& collider);
  void Leave(Collider& collider);
  void Changed(Collider& collider);
  void Unfile(Collider& collider);

  static b2AABB Box(const Rect& r) { return {{r.x, r.y}, {r.x + r.width, r.y + r.height}}; }

  // A leaf keeps together what most searches need of a collider.
  struct Leaf {
    Rect Bounds;
    Collider* Who = nullptr;
  };
  struct LayerTree {
    b2DynamicTree Tree;
    std::vector<Leaf> Leaves;        // Leaves are indexed by their node in the tree.
    std::vector<Collider*> Changed;  // These colliders have changed since the last search.

    void Update();
  };
  // `ForEachLayer` calls `search(const LayerTree&)` for each of these layers that has ever had a collider, until
  // `search` returns false.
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
