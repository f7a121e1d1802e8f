/*
 * Files colliders by layer in dynamic trees and answers area and ray searches from them. Entering
 * or moving merely puts a collider on its layer's list of changes, which the next search of that
 * layer works off in `Update` before it walks the tree. Results go into room lent by the caller,
 * where `Keep` holds the best ones until a final sort.
 */
#include "engine/physics/ColliderTree.h"

#include <algorithm>

namespace {

// Fills `room` with the first of many in the order of `before`. A full room is a heap with its last one on top.
template <class T, class Before>
void Keep(const T& item, std::span<T> room, size_t& count, Before before) {
  if (count < room.size()) {
    room[count++] = item;
    if (count == room.size()) std::ranges::make_heap(room, before);
  } else if (!room.empty() && before(item, room.front())) {
    // The last one moves to the back and is overwritten. With room for two, 5 and 3 fill it, and a
    // 4 then replaces the 5.
    std::ranges::pop_heap(room, before);
    room.back() = item;
    std::ranges::push_heap(room, before);
  }
}

template <class Visit>
struct RayWalk {
  Visit Call;
  float RayCastCallback(const b2RayCastInput&, int32 node) { return Call(node); }
};

}  // namespace

void ColliderTree::Enter(Collider& collider) {
  collider.since_ = ++entered_;
  collider.stale_ = true;  // Nobody has told it of its moves while it was off.
  Changed(collider);
}

void ColliderTree::Leave(Collider& collider) {
  Unfile(collider);
  collider.since_ = 0;
}

void ColliderTree::Changed(Collider& collider) {
  const int layer = collider.SearchLayer();
  if (layer != collider.filedUnder_) Unfile(collider);
  // One entry in the list is enough however often a collider changes. `Unfile` has reset
  // `waiting_` if the layer is a new one, so the collider is then listed there.
  if (collider.waiting_ >= 0 || !Layers::Only(layer)) return;
  std::vector<Collider*>& changed = layers_[layer].Changed;
  collider.filedUnder_ = layer;
  collider.waiting_ = static_cast<int>(changed.size());
  changed.push_back(&collider);
  used_ |= Layers::Only(layer);
}

void ColliderTree::Unfile(Collider& collider) {
  if (collider.filedUnder_ < 0) return;
  LayerTree& layer = layers_[collider.filedUnder_];
  if (collider.node_ >= 0) layer.Tree.DestroyProxy(collider.node_);
  if (collider.waiting_ >= 0) {
    // The last entry takes over the freed place, so removal needs no shifting. This also holds
    // when the collider is itself the last entry, since its own index is reset below.
    layer.Changed.back()->waiting_ = collider.waiting_;
    layer.Changed[collider.waiting_] = layer.Changed.back();
    layer.Changed.pop_back();
  }
  collider.filedUnder_ = collider.node_ = collider.waiting_ = -1;
}

void ColliderTree::LayerTree::Update() {
  for (Collider* const c : Changed) {
    c->waiting_ = -1;
    if (c->node_ < 0)
      c->node_ = Tree.CreateProxy(Box(c->Bounds()), nullptr);
    else
      Tree.MoveProxy(c->node_, Box(c->Bounds()), {0, 0});
    // Box2D numbers inner nodes along with leaves, so the numbers have gaps and the list must
    // reach up to the highest one.
    if (std::ssize(Leaves) <= c->node_) Leaves.resize(static_cast<size_t>(c->node_) + 1);
    // The tree widens its boxes, so the exact bounds are kept for a second test. Asking for them
    // has also renewed the shape, which is why searches may read `inWorld_` directly.
    Leaves[c->node_] = {c->Bounds(), c};
  }
  Changed.clear();
}

std::span<Collider*> ColliderTree::Find(const Shape& area, Layers::Mask layers, std::span<Collider*> room) {
  const auto earlier = [](const Collider* a, const Collider* b) { return a->since_ < b->since_; };
  size_t count = 0;
  ForEachNear(area.Bounds(), layers, [&](Collider& c) {
    if (c.inWorld_.Overlaps(area)) Keep(&c, room, count, earlier);
    return true;
  });
  std::ranges::sort(room.first(count), earlier);
  return room.first(count);
}

bool ColliderTree::Any(const Shape& area, Layers::Mask layers) {
  bool any = false;
  ForEachNear(area.Bounds(), layers, [&](Collider& c) {
    any = c.inWorld_.Overlaps(area);
    return !any;
  });
  return any;
}

std::span<ColliderTree::Hit> ColliderTree::Cast(Vec2 from, Vec2 direction, float length, Layers::Mask layers,
                                                std::span<Hit> room) {
  const auto nearer = [](const Hit& a, const Hit& b) {
    return a.Distance != b.Distance ? a.Distance < b.Distance : a.Who->since_ < b.Who->since_;
  };
  constexpr float beyondEveryMap = 10'000;  // the tree can't reckon with an endless ray
  length = std::min(length, beyondEveryMap);
  const float size = direction.Length();
  const Vec2 way = size > 0 ? direction * (length / size) : Vec2();
  size_t count = 0;
  const auto test = [&](Collider& c) {
    if (const auto hit = c.inWorld_.Cast(from, way))
      Keep({&c, length * hit->Share, from + way * hit->Share, hit->Normal}, room, count, nearer);
    return true;
  };

  // Box2D can't cast a ray without length, so a single point is looked up as an empty area
  // instead.
  if (way.LengthSquared() == 0) {
    ForEachNear(Rect::Around(from, {}), layers, test);
  } else {
    ForEachLayer(layers, [&](const LayerTree& layer) {
      // The returned share shortens the rest of the ray: with a length of 10 and the last kept hit
      // at 4, it is 0.4, and boxes beyond that are passed over.
      RayWalk walk{[&](int node) {
        test(*layer.Leaves[node].Who);
        // Once the room is full, only what lies nearer than its last one matters. (0 would end the search.)
        return count < room.size() || room.empty() ? 1 : std::max(room.front().Distance / length, 1e-6f);
      }};
      layer.Tree.RayCast(&walk, {{from.x, from.y}, {from.x + way.x, from.y + way.y}, 1});
      return true;
    });
  }
  std::ranges::sort(room.first(count), nearer);
  return room.first(count);
}
