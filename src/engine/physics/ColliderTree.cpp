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
  collider.node_ = tree_.CreateProxy(Box(collider.Bounds()), nullptr);
  leaves_.resize(std::max(leaves_.size(), static_cast<size_t>(collider.node_) + 1));
  leaves_[collider.node_] = {collider.Bounds(), collider.layer_, &collider};
}

void ColliderTree::Leave(Collider& collider) {
  if (collider.waiting_ >= 0) changed_[collider.waiting_] = nullptr;
  tree_.DestroyProxy(collider.node_);
  collider.node_ = collider.waiting_ = -1;
  collider.since_ = 0;
}

void ColliderTree::Changed(Collider& collider) {
  if (collider.waiting_ >= 0) return;
  collider.waiting_ = static_cast<int>(changed_.size());
  changed_.push_back(&collider);
}

void ColliderTree::Update() {
  for (Collider* const c : changed_) {
    if (!c) continue;
    c->waiting_ = -1;
    tree_.MoveProxy(c->node_, Box(c->Bounds()), {0, 0});
    leaves_[c->node_] = {c->Bounds(), c->layer_, c};
  }
  changed_.clear();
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

  if (way.LengthSquared() == 0) {
    ForEachNear(Rect::Around(from, {}), layers, test);
  } else {
    Update();
    RayWalk walk{[&](int node) {
      if (leaves_[node].Layer & layers) test(*leaves_[node].Who);
      // Once the room is full, only what lies nearer than its last one matters. (0 would end the search.)
      return count < room.size() || room.empty() ? 1 : std::max(room.front().Distance / length, 1e-6f);
    }};
    tree_.RayCast(&walk, {{from.x, from.y}, {from.x + way.x, from.y + way.y}, 1});
  }
  std::ranges::sort(room.first(count), nearer);
  return room.first(count);
}
