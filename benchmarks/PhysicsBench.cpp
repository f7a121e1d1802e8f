/*
 * Compares box and ray queries on Obstacle::All() with a world written by hand on Box2D's
 * b2DynamicTree. Queries puts each obstacle into both, asks both the same 1,000 questions and
 * throws if the total numbers of finds differ. In PlainWorld a query leaves its arguments in
 * members, and the tree calls back for each candidate, which is then tested exactly and added to
 * the caller's span.
 */
#include <array>
#include <stdexcept>

#include "benchmarks/Bench.h"
#include "engine/base/Random.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/scene/Scene.h"

namespace {

// The same obstacles in a tree and an array of one's own, tested by hand.
struct PlainObstacle {
  enum { Box, Circle, Polygon } Kind;
  uint32_t Layers;
  Vec2 Center;
  // Read for circles only, as Corners is for the other kinds. Both are in world space.
  float Radius;
  std::vector<Vec2> Corners;
  Rect Bounds;
};

class PlainWorld {
 public:
  // Works out Bounds itself, so the caller leaves it empty. Anything but a circle needs at least
  // one corner.
  void Add(PlainObstacle o) {
    if (o.Kind == PlainObstacle::Circle) {
      o.Bounds = Rect::Around(o.Center, {2 * o.Radius, 2 * o.Radius});
    } else {
      Vec2 low = o.Corners[0], high = low;
      for (const Vec2 c : o.Corners) {
        low = {std::min(low.x, c.x), std::min(low.y, c.y)};
        high = {std::max(high.x, c.x), std::max(high.y, c.y)};
      }
      o.Bounds = Rect::Between(low, high);
    }
    all_.push_back(std::move(o));
    const Rect& b = all_.back().Bounds;
    // The tree keeps the index, as a pointer into all_ would dangle once the vector grows.
    tree_.CreateProxy({{b.x, b.y}, {b.x + b.width, b.y + b.height}}, reinterpret_cast<void*>(all_.size() - 1));
  }

  // Returns how many were found, at most as many as the span holds. The pointers in it hold until
  // the next Add.
  size_t InBox(const Rect& box, uint32_t layers, std::span<const PlainObstacle*> found) {
    box_ = box;
    layers_ = layers;
    found_ = found;
    count_ = 0;
    tree_.Query(this, {{box.x, box.y}, {box.x + box.width, box.y + box.height}});
    return count_;
  }

  // The length of way is the length of the ray, and hits are given as shares of it: 0.5 is
  // halfway.
  size_t OnRay(Vec2 from, Vec2 way, uint32_t layers, std::span<std::pair<float, const PlainObstacle*>> hits) {
    from_ = from;
    way_ = way;
    layers_ = layers;
    hits_ = hits;
    count_ = 0;
    tree_.RayCast(this, {{from.x, from.y}, {from.x + way.x, from.y + way.y}, 1});
    // Pairs compare by their share first, so the nearest hit leads.
    std::sort(hits_.begin(), hits_.begin() + count_);
    return count_;
  }

  // The tree goes on as long as this returns true.
  bool QueryCallback(int node) {
    const PlainObstacle& o = all_[reinterpret_cast<size_t>(tree_.GetUserData(node))];
    if ((o.Layers & layers_) && count_ < found_.size() && Touches(o)) found_[count_++] = &o;
    return true;
  }

  // Returning 1 leaves the ray at its full length, so that the tree reports everything along it. A
  // smaller share would shorten it and hide what lies behind.
  float RayCastCallback(const b2RayCastInput&, int node) {
    const PlainObstacle& o = all_[reinterpret_cast<size_t>(tree_.GetUserData(node))];
    if (!(o.Layers & layers_) || count_ == hits_.size()) return 1;
    const float share = Share(o);
    if (share <= 1) hits_[count_++] = {share, &o};
    return 1;
  }

 private:
  // Counts the edges to the right of the point; an odd number means inside. This holds for concave
  // shapes too.
  static bool Inside(const std::vector<Vec2>& corners, Vec2 p) {
    bool inside = false;
    // j trails i and starts at the last corner, which closes the outline.
    for (size_t i = 0, j = corners.size() - 1; i < corners.size(); j = i++) {
      const Vec2 a = corners[i], b = corners[j];
      // The first test passes only edges with ends on different sides of the point's height, so
      // the division never meets a level edge.
      if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x) inside = !inside;
    }
    return inside;
  }

  bool Touches(const PlainObstacle& o) const {
    const Vec2 low = box_.Min(), high = box_.Max();
    // The tree pads its boxes, so some candidates don't even touch by their bounds.
    if (o.Bounds.x > high.x || o.Bounds.y > high.y || o.Bounds.Max().x < low.x || o.Bounds.Max().y < low.y)
      return false;
    if (o.Kind == PlainObstacle::Circle) {
      // The point of the box nearest to the centre; the circle touches if that is within its
      // radius.
      const Vec2 near{std::clamp(o.Center.x, low.x, high.x), std::clamp(o.Center.y, low.y, high.y)};
      return (near - o.Center).LengthSquared() <= o.Radius * o.Radius;
    }
    // An edge reaches into the box if the part of it between the box's sides isn't empty.
    for (size_t i = 0, j = o.Corners.size() - 1; i < o.Corners.size(); j = i++) {
      const Vec2 a = o.Corners[j], d = o.Corners[i] - a;
      float from = 0, to = 1;
      // Narrows from and to, the part of the edge still in play, to what lies between two sides.
      // An edge from x = -2 with a step of 4 lies within -1 and 1 from 0.25 to 0.75.
      const auto clip = [&](float start, float step, float least, float most) {
        // An edge parallel to the sides is between them wholly or not at all, and dividing by its
        // step would fail.
        if (step == 0) return start >= least && start <= most;
        const float one = (least - start) / step, other = (most - start) / step;
        // With a negative step the far side is met first, hence min and max.
        from = std::max(from, std::min(one, other));
        to = std::min(to, std::max(one, other));
        return from <= to;
      };
      // Both calls narrow the same range, so what remains is within the box on both axes at once.
      if (clip(a.x, d.x, low.x, high.x) && clip(a.y, d.y, low.y, high.y)) return true;
    }
    // With no edge in the box, the box is wholly inside the shape or wholly outside, and one
    // corner tells which.
    return Inside(o.Corners, low);
  }

  // Returns the share of the ray at which it enters the obstacle: 0 if it starts inside, 2 if it
  // misses. A share above 1 lies beyond the ray's end.
  float Share(const PlainObstacle& o) const {
    if (o.Kind == PlainObstacle::Circle) {
      const Vec2 off = from_ - o.Center;
      // Solves a t² + 2 b t + c = 0 for the share t. From (-5, 0) along (15, 0) to a circle of
      // radius 1 at the origin, a = 225, b = -75 and c = 24, which gives 60 / 225 = 0.267, or 4
      // units.
      const float a = way_.LengthSquared(), b = Dot(off, way_), c = off.LengthSquared() - o.Radius * o.Radius;
      const float root = b * b - a * c;
      if (c <= 0) return 0;
      // A negative root means that the line passes by, a positive b that the ray leads away. The
      // minus takes the entry, not the exit.
      return root < 0 || b > 0 ? 2 : (-b - std::sqrt(root)) / a;
    }
    if (Inside(o.Corners, from_)) return 0;
    float first = 2;
    for (size_t i = 0, j = o.Corners.size() - 1; i < o.Corners.size(); j = i++) {
      const Vec2 edge = o.Corners[i] - o.Corners[j], off = o.Corners[j] - from_;
      const float across = Cross(way_, edge);
      if (across == 0) continue;
      // Where the two lines meet, as a share of the ray and of the edge. The edge is hit only if
      // its own share is from 0 to 1.
      const float share = Cross(off, edge) / across, along = Cross(off, way_) / across;
      if (share >= 0 && along >= 0 && along <= 1) first = std::min(first, share);
    }
    return first;
  }

  b2DynamicTree tree_;
  std::vector<PlainObstacle> all_;
  Rect box_;
  Vec2 from_, way_;
  uint32_t layers_ = 0;
  std::span<const PlainObstacle*> found_;
  std::span<std::pair<float, const PlainObstacle*>> hits_;
  size_t count_ = 0;
};

// 1,000 boxes, circles and polygons, a third of them on the layer that is asked for.
std::vector<Bench::Line> Queries() {
  Random::Seed(2);
  PlainWorld plain;
  const auto random = [](float from, float to) { return Random::Range(from, to); };
  for (int i = 0; i < 1000; ++i) {
    Object& object = Object::Create("obstacle");
    object.Layer(i % 2);
    object.LocalPosition(Vec2(random(-50, 50), random(-50, 50)));
    object.LocalAngle(i % 4 ? 0 : random(0, 360));
    Obstacle& o = object.Add<Obstacle>();
    const Vec2 half{random(0.25f, 2), random(0.25f, 2)};
    PlainObstacle p{PlainObstacle::Box, Layers::Only(i % 2), object.Position(), half.x, {}, {}};
    // Of each ten, six are boxes, two circles and two polygons.
    if (i % 10 < 6) {
      o.Box({}, half * 2);
      p.Corners = {-half, {half.x, -half.y}, half, {-half.x, half.y}};
    } else if (i % 10 < 8) {
      o.Circle({}, half.x);
      p.Kind = PlainObstacle::Circle;
    } else {
      p.Kind = PlainObstacle::Polygon;
      // An L: the quarter with negative x and positive y is cut out, which makes the shape
      // concave.
      p.Corners = {{-half.x, -half.y}, {half.x, -half.y}, {half.x, half.y}, {0, half.y}, {0, 0}, {-half.x, 0}};
      o.Polygon({}, p.Corners);
    }
    // Only after Polygon has had the corners in the object's own space. Circles have none to turn.
    for (Vec2& corner : p.Corners) corner = object.ToWorld(corner);
    plain.Add(std::move(p));
  }

  struct Question {
    Vec2 At, Way;
  };
  std::vector<Question> questions(1000);
  for (Question& q : questions) q = {{random(-45, 45), random(-45, 45)}, Rotate({15, 0}, random(0, 360))};

  std::array<Collider*, 64> found;
  std::array<const PlainObstacle*, 64> plainFound;
  std::array<ColliderTree::Hit, 32> hits;
  std::array<std::pair<float, const PlainObstacle*>, 32> plainHits;
  // TimesAsLong runs both sides equally often, so the sums over all rounds have to agree.
  size_t count = 0, plainCount = 0;
  const double boxes = TimesAsLong(
      [&] {
        for (const Question& q : questions)
          count += Obstacle::All().Find(Shape::Box(Rect::Around(q.At, {10, 10})), 1, found).size();
      },
      [&] {
        for (const Question& q : questions) plainCount += plain.InBox(Rect::Around(q.At, {10, 10}), 1, plainFound);
      });
  const double rays = TimesAsLong(
      [&] {
        // Cast is given the length of 15 besides the way; OnRay takes it from the way itself.
        for (const Question& q : questions) count += Obstacle::All().Cast(q.At, q.Way, 15, 1, hits).size();
      },
      [&] {
        for (const Question& q : questions) plainCount += plain.OnRay(q.At, q.Way, 1, plainHits);
      });
  Scene::Clear();
  if (count != plainCount) throw std::logic_error("the two found different obstacles");
  return {{"10 x 10 box among 1,000 obstacles, times as long as by hand", boxes, "x", 1.2},
          {"15-unit ray among 1,000 obstacles, times as long as by hand", rays, "x", 1.2}};
}

const Bench queries(Queries);

}  // namespace
