/*
 * Checks the searches over obstacles against slow geometry that is simple enough to trust by
 * reading. Entry holds an obstacle beside a plain copy of its shape, and World carries that copy
 * through the host's present transform into a Solid, which answers with distances. The large test
 * changes a few of sixty obstacles in each round, then asks Find, Any and Cast and compares them
 * with a loop over the entries. The shorter tests put Template, Overlaps and Meets to questions
 * with known or sampled answers. Seeds are set before random values are drawn, so a failing round
 * comes back on the next run.
 */
#include <array>

#include "engine/base/Random.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/Template.h"
#include "tests/engine/SceneFixture.h"

namespace {

using Corners = std::vector<Vec2>;

// The slow way: an area as a distance from any point.
struct Solid {
  // Corners in order around the area. One corner with a Reach is a circle, two are a capsule, and
  // more are a polygon whose last corner joins the first.
  Corners Outline;
  float Reach = 0;

  // Adds up the signed angles under which the edges are seen from p. Inside a polygon they make a
  // full turn, outside they cancel to zero, so Pi separates the two. A circle has one edge of no
  // length and a capsule the same edge there and back, so for them the nearest point less Reach
  // decides.
  float Distance(Vec2 p) const {
    float angles = 0, nearest = Infinity;
    for (size_t i = 0; i < Outline.size(); ++i) {
      const Vec2 a = Outline[i] - p, b = Outline[(i + 1) % Outline.size()] - p, edge = b - a;
      angles += std::atan2(Cross(a, b), Dot(a, b));
      // The share of the edge at which its nearest point lies. A circle's edge has no length and
      // would divide by zero here.
      const float along = edge == Vec2() ? 0 : std::clamp(-Dot(a, edge) / edge.LengthSquared(), 0.f, 1.f);
      nearest = std::min(nearest, (a + edge * along).Length());
    }
    return std::abs(angles) > Pi ? 0 : std::max(0.f, nearest - Reach);
  }
};

class ObstacleTest : public SceneTest {
 protected:
  struct Entry {
    Obstacle* Who;
    Corners Local;
    float Reach = 0;

    // Asks for the transform on each call, so a parent moved since the last round counts. One axis
    // of the scale is enough for Reach because Place scales both alike; uneven scales would make
    // ellipses, which Solid can't express.
    Solid World() const {
      Solid solid{Local, Reach * Who->Host().Scale().x};
      for (Vec2& corner : solid.Outline) corner = Who->Host().ToWorld(corner);
      return solid;
    }
  };

  static Vec2 Anywhere(float range) { return {Random::Range(-range, range), Random::Range(-range, range)}; }

  static void Place(Object& object) {
    object.LocalPosition(Anywhere(8));
    object.LocalAngle(Random::Range(0.f, 360.f));
    const float size = Random::Range(0.5f, 1.5f);
    object.LocalScale({size, size});
    object.Turned(Random::Below(2));
  }

  // The layer follows from i, so the obstacles spread over layers 0 to 2, the ones that the
  // searches choose from.
  Entry Make(Object& parent, int i) {
    Object& object = Object::Create("", &parent);
    object.Layer(i % 3);
    Place(object);
    Entry e{&object.Add<Obstacle>(), {}};
    Reshape(e);
    return e;
  }

  // Gives the obstacle a new shape and writes the same shape into the entry. Both must change
  // together, or the slow way measures something else.
  static void Reshape(Entry& e) {
    const Vec2 at = Anywhere(0.5f), half{Random::Range(0.1f, 2.f), Random::Range(0.1f, 2.f)};
    // The box and the L leave Reach alone, so a radius from an earlier circle would stay without
    // this.
    e.Reach = 0;
    switch (Random::Below(4)) {
      case 0:
        e.Who->Box(at, half * 2);
        e.Local = {at - half, at + Vec2(half.x, -half.y), at + half, at + Vec2(-half.x, half.y)};
        break;
      case 1:
        e.Who->Circle(at, e.Reach = half.x);
        e.Local = {at};
        break;
      case 2:
        // The height counts the round ends. With half = (1, 0.5) it is 3: the corners lie 1 apart,
        // and a radius of 1 is added at each end.
        e.Who->Capsule(at, e.Reach = half.x, 2 * (half.x + half.y));
        e.Local = {at - Vec2(0, half.y), at + Vec2(0, half.y)};
        break;
      case 3:  // an L, with its notch at `at`
        e.Local = {{-2, -1}, {1, -1}, {1, 2}, {0, 2}, {0, 0}, {-2, 0}};
        // The obstacle gets the corners before they are shifted, since it takes `at` as an offset
        // of its own.
        e.Who->Polygon(at, e.Local);
        for (Vec2& corner : e.Local) corner += at;
    }
  }
};

TEST_F(ObstacleTest, SearchesAgreeWithTheSlowWayWhateverHasJustChanged) {
  Random::Seed(7);
  Object* parents[6];
  for (Object*& parent : parents) Place(*(parent = &Object::Create("parent")));
  std::vector<Entry> all;
  for (int i = 0; i < 60; ++i) all.push_back(Make(*parents[i % 6], i));

  int hits = 0, rayHits = 0;
  for (int round = 0; round < 600; ++round) {
    const auto any = [&]() -> Entry& { return all[Random::Below(static_cast<int>(all.size()))]; };
    // Three changes come before each question, so a search has to cope with several kinds at once,
    // also on the same obstacle.
    for (int change = 0; change < 3; ++change) switch (Random::Below(6)) {
        case 0:
          Place(*parents[Random::Below(6)]);
          break;
        case 1:
          Place(any().Who->Host());
          break;
        case 2:
          Reshape(any());
          break;
        case 3:
          // Zero comes up once in four, so more obstacles are switched on than off and the
          // searches keep finding some.
          any().Who->Enabled(Random::Below(4));
          break;
        case 4:
          parents[Random::Below(6)]->Active(Random::Below(4));
          break;
        case 5: {
          Entry& e = any();
          // From here on the entry's pointer leads to a destroyed obstacle, so the entry is
          // replaced before anything reads it.
          e.Who->Host().DestroyNow();
          e = Make(*parents[Random::Below(6)], round);
        }
      }

    const Vec2 at = Anywhere(15);
    const float radius = Random::Range(0.f, 1.f);
    const Vec2 size = Anywhere(2), way = Anywhere(10);
    // One or two layers: round 4 asks for layer 1 alone, round 5 for layers 2 and 1.
    const Layers::Mask layers = Layers::Only(round % 3) | Layers::Only((round / 3) % 3);
    const Shape box = Shape::Box(at, {std::abs(size.x), std::abs(size.y)}, Random::Range(0.f, 90.f));
    const Solid boxSolid{{box.Corners().begin(), box.Corners().end()}};

    std::vector<Collider*> near, inBox;
    // The smallest share of the ray at which a sample lies in an obstacle, over all entries.
    float first = Infinity;
    for (const Entry& e : all) {
      if (!e.Who->Running() || !(Layers::Only(e.Who->Host().Layer()) & layers)) continue;
      const Solid solid = e.World();
      if (solid.Distance(at) <= radius) near.push_back(e.Who);
      // Two areas meet where a corner of one lies in the other, or their outlines cross.
      bool meets = std::ranges::any_of(solid.Outline, [&](Vec2 c) { return boxSolid.Distance(c) <= solid.Reach; });
      // Tries 100 points on each side of the box. At i = 250 that is the middle of the side from
      // corner 2 to corner 3.
      for (int i = 0; i < 400 && !meets; ++i) {
        const Vec2 a = boxSolid.Outline[i / 100], b = boxSolid.Outline[(i / 100 + 1) % 4];
        meets = solid.Distance(a + (b - a) * (i % 100 / 100.f)) == 0;
      }
      if (meets) inBox.push_back(e.Who);
      // Stops at the best share so far, because a later sample couldn't lower it.
      for (int i = 0; i <= 500 && i / 500.f < first; ++i)
        if (solid.Distance(at + way * (i / 500.f)) == 0) first = i / 500.f;
    }

    // There are 60 obstacles, so even a search that finds them all has room.
    std::array<Collider*, 64> room;
    // Checks that the results come in the order of Since, then sorts them by address, as the slow
    // lists are, so that equal sets compare equal.
    const auto sorted = [](auto found) {
      std::vector<Collider*> list(found.begin(), found.end());
      EXPECT_TRUE(std::ranges::is_sorted(list, {}, &Collider::Since));
      std::ranges::sort(list);
      return list;
    };
    std::ranges::sort(near);
    std::ranges::sort(inBox);
    hits += static_cast<int>(near.size());
    ASSERT_EQ(sorted(Obstacle::All().Find(Shape::Circle(at, radius), layers, room)), near) << round;
    ASSERT_EQ(Obstacle::All().Any(Shape::Circle(at, radius), layers), !near.empty());
    ASSERT_EQ(sorted(Obstacle::All().Find(box, layers, room)), inBox) << round;

    // With room for a single hit, the cast has to deliver the nearest one, which the check against
    // `first` demands.
    std::array<ColliderTree::Hit, 1> one;
    const auto ray = Obstacle::All().Cast(at, way, way.Length(), layers, one);
    // Samples along the ray may miss a corner that it grazes.
    ASSERT_TRUE(!ray.empty() || first == Infinity) << round;
    if (ray.empty()) continue;
    ++rayHits;
    // A sample can fall into an obstacle only at or behind the true point of entry, so the sampled
    // distance is an upper bound.
    EXPECT_LE(ray[0].Distance, first * way.Length() + 1e-3f) << round;
    // The point must lie on or in the very collider that the hit names, not just on some obstacle.
    EXPECT_LT(std::ranges::find(all, ray[0].Who, &Entry::Who)->World().Distance(ray[0].Point), 1e-3f) << round;
    EXPECT_LE(Dot(ray[0].Normal, way), 0);
    EXPECT_NEAR(ray[0].Normal.Length(), 1, 1e-4);
  }
  // Without enough hits the comparisons above would pass on empty lists and prove little.
  EXPECT_GT(hits, 150);
  EXPECT_GT(rayHits, 150);
}

TEST_F(ObstacleTest, TemplatesGiveThemTheirShape) {
  std::string error;
  const auto made = Template::Parse(R"xml(
    <Object at="3, 0">
      <Obstacle kind="Polygon" offset="1, 0" points="0, 0; 2, 0; 0, 2"/>
      <Trigger kind="Capsule" radius="0.5" height="3" sweep="true"/>
    </Object>)xml",
                                    error);
  ASSERT_TRUE(made) << error;
  const Object& host = made->Make();
  std::array<Collider*, 2> room;
  // Place and offset put the triangle's corners at (4, 0), (6, 0) and (4, 2). This point is
  // inside, as 0.2 + 1.7 is below 2; the next one is outside with 1.2 + 1.7.
  EXPECT_EQ(Obstacle::All().Find(Shape::Point({4.2f, 1.7f}), Layers::Every, room).size(), 1u);
  EXPECT_TRUE(Obstacle::All().Find(Shape::Point({5.2f, 1.7f}), Layers::Every, room).empty());
  EXPECT_EQ(host.GetBelow<Trigger>()->Bounds(), Rect::Around({3, 0}, {1, 3}));
}

TEST(ShapeTest, NeighboursInLineAreApart) {
  // An L whose notch reaches from (1, 1) to (3, 3). The first box and the capsule lie in the
  // notch, with edges on the same lines as edges of the L but a unit away from them, so being in
  // line must not count as touching.
  const Vec2 corner[] = {{0, 0}, {3, 0}, {3, 1}, {1, 1}, {1, 3}, {0, 3}};
  const Shape wall(corner, 0);
  EXPECT_FALSE(wall.Overlaps(Shape::Box(Rect{2, 2, 1, 1})));
  EXPECT_FALSE(wall.Overlaps(Shape::Capsule({2, 3}, {3, 3}, 0)));
  EXPECT_TRUE(wall.Overlaps(Shape::Box(Rect{1, 2, 1, 1})));  // they touch
  // The box holds the whole wall, so no outlines cross and only a test for containment finds it.
  EXPECT_TRUE(wall.Overlaps(Shape::Box(Rect{-1, -1, 5, 5})));
}

TEST(ShapeTest, MeetsAnotherWhereSmallStepsWould) {
  Random::Seed(5);
  const auto anywhere = [](float range) { return Vec2(Random::Range(-range, range), Random::Range(-range, range)); };
  const auto any = [&] {
    const Vec2 at = anywhere(4);
    switch (Random::Below(4)) {
      case 0:
        return Shape::Box(at, {Random::Range(0.1f, 3.f), Random::Range(0.1f, 3.f)}, Random::Range(0.f, 90.f));
      case 1:
        return Shape::Circle(at, Random::Range(0.1f, 1.f));
      case 2:
        return Shape::Capsule(at, at + anywhere(2), Random::Range(0.1f, 1.f));
      default: {
        // A square with a dent in its right side, down to its middle, to have an outline that
        // isn't convex.
        const Vec2 notched[] = {at, at + Vec2(2, 0), at + Vec2(1, 1), at + Vec2(2, 2), at + Vec2(0, 2)};
        return Shape(notched, 0);
      }
    }
  };
  int met = 0;
  for (int i = 0; i < 3000; ++i) {
    const Shape one = any(), other = any();
    const Vec2 way = anywhere(8);
    // Ends as the first of 301 positions that overlaps, or as 301 if none does. Zero means that
    // they overlap before any movement.
    int steps = 0;
    while (steps <= 300 && !one.MovedBy(way * (steps / 300.f)).Overlaps(other)) ++steps;
    const auto share = one.Meets(other, way);
    // Steps may miss the touch of a corner in passing.
    if (steps > 300 && share) {
      // Going a thousandth of a unit past the reported touch must give a real overlap, otherwise
      // the share was made up.
      EXPECT_TRUE(one.MovedBy(way * *share).MovedBy(way / way.Length() * 1e-3f).Overlaps(other)) << i;
      continue;
    }
    ASSERT_EQ(share.has_value(), steps <= 300) << i;
    if (!share) continue;
    ++met;
    // The first touch lies between the last free step and the first overlapping one: with steps =
    // 150, between 149/300 and 150/300.
    EXPECT_LE(*share, steps / 300.f + 1e-4f) << i;
    EXPECT_GE(*share, (steps - 1) / 300.f - 1e-4f) << i;
  }
  EXPECT_GT(met, 500);
}

}  // namespace
