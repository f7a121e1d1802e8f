/*
 * Tests finding a way and walking it, from the bare graph up to an object in a scene. PathSearch
 * runs on random maps and must find ways as short as those of a plain search by distance in Cells.
 * FollowerTest then sets a PathFollower on a PathGrid among thin walls, closed gaps and goals out
 * of reach. Its tests place walls, call Grid.Scan where the way must heed them, give an order with
 * Move and let Walk run the frames, which checks the line walked in each.
 */
#include <algorithm>
#include <queue>

#include "engine/base/Random.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathFollower.h"
#include "engine/physics/PathGrid.h"
#include "tests/engine/SceneFixture.h"

namespace {

// A map of cells: '#' is a wall.
struct Cells {
  // Must stay above All, whose initial size is computed from these two.
  int Columns, Rows;
  std::vector<char> All = std::vector<char>(static_cast<size_t>(Columns) * Rows);

  // Beyond the edge counts as wall. The range is checked first, so the index is valid when it is
  // used.
  bool Open(int x, int y) const { return x >= 0 && y >= 0 && x < Columns && y < Rows && All[y * Columns + x] != '#'; }
  // A diagonal step also needs the two cells beside it open, which keeps it from cutting a corner.
  // For a straight step these extra questions repeat the first two.
  bool Step(int x, int y, int dx, int dy) const {
    return Open(x, y) && Open(x + dx, y + dy) && Open(x + dx, y) && Open(x, y + dy);
  }

  // Every node's distance from one, the plain way; -1 where no way leads.
  std::vector<double> Distances(int from) const {
    std::vector<double> known(All.size(), -1);
    // The comparison with greater puts the smallest distance on top.
    std::priority_queue<std::pair<double, int>, std::vector<std::pair<double, int>>, std::greater<>> next;
    for (next.push({0, from}); !next.empty();) {
      const auto [distance, node] = next.top();
      next.pop();
      // A node can wait in the queue several times. The first time it comes out is by its shortest
      // way, so later ones are dropped.
      if (known[node] >= 0) continue;
      known[node] = distance;
      for (int d = 0; d < 9; ++d) {
        // Turns 0 to 8 into the nine offsets around a node: 5 gives (1, 0), and 4 gives (0, 0),
        // which is skipped below.
        const int dx = d % 3 - 1, dy = d / 3 - 1;
        if ((dx || dy) && Step(node % Columns, node / Columns, dx, dy))
          next.push({distance + std::hypot(dx, dy), node + dy * Columns + dx});
      }
    }
    return known;
  }
};

TEST(PathSearch, FindsTheShortestWayAndCutsNoCorner) {
  Random::Seed(3);
  int found = 0;
  for (int map = 0; map < 60; ++map) {
    Cells cells{5 + Random::Below(30), 5 + Random::Below(30)};
    // Between 10 and 44 percent walls, from open maps to ones that fall apart into separate areas.
    const int walls = 10 + Random::Below(35), nodes = static_cast<int>(cells.All.size());
    for (char& cell : cells.All) cell = Random::Below(100) < walls ? '#' : ' ';

    PathSearch search;
    search.Resize(cells.Columns, cells.Rows);
    // Half of the eight directions, because a link serves both ways: the step to the left is the
    // neighbour's step to the right. The position in this list is the number that Link receives.
    constexpr int Ways[4][2] = {{1, 0}, {1, 1}, {0, 1}, {-1, 1}};
    for (int node = 0; node < nodes; ++node)
      for (int way = 0; way < 4; ++way)
        if (cells.Step(node % cells.Columns, node / cells.Columns, Ways[way][0], Ways[way][1]))
          search.Link(node, way, true);

    const int from = Random::Below(nodes);
    // One run gives the distances to all goals, so every `to` below can use it.
    const auto distances = cells.Distances(from);
    // Used for all goals without being cleared, so remains of an earlier way would show in the
    // checks of its ends.
    std::vector<int> path;
    for (int to = 0; to < nodes; ++to) {
      if (to == from) continue;
      ASSERT_EQ(search.Find(from, to, path), distances[to] >= 0);
      if (distances[to] < 0) continue;
      ++found;
      ASSERT_EQ(path.front(), from);
      ASSERT_EQ(path.back(), to);
      double length = 0;
      for (size_t i = 1; i < path.size(); ++i) {
        const int x = path[i - 1] % cells.Columns, y = path[i - 1] / cells.Columns;
        const int dx = path[i] % cells.Columns - x, dy = path[i] / cells.Columns - y;
        // Each pair must be neighbours, with a step between them that the map allows. A right
        // length alone wouldn't show a way through a wall.
        ASSERT_TRUE(std::max(std::abs(dx), std::abs(dy)) == 1 && cells.Step(x, y, dx, dy));
        length += std::hypot(dx, dy);
      }
      // Lengths are compared, not nodes, because several ways can be equally short.
      ASSERT_NEAR(length, distances[to], 1e-9) << "map " << map;
    }
  }
  EXPECT_GT(found, 5000);
}

class FollowerTest : public SceneTest {
 protected:
  // 20 x 10 units around the middle of the world.
  FollowerTest() { Grid.Resize(20, 10, 1, {}); }

  // The angle turns the object, while the box stays centred on it.
  static Obstacle& Wall(Vec2 at, Vec2 size, float angle = 0) {
    Object& object = Object::Create("wall");
    object.LocalPosition(at);
    object.LocalAngle(angle);
    Obstacle& wall = object.Add<Obstacle>();
    wall.Box({}, size);
    return wall;
  }

  // Walks until it is there; false if it crosses a wall or takes longer than `seconds`.
  bool Walk(float seconds) {
    // Steps of 0.05 seconds keep the tested lines short, so a bend around a wall isn't mistaken
    // for a way through it.
    for (float t = 0; t < seconds; t += 0.05f) {
      const Vec2 before = Host.Position();
      Frames(1, 0.05);
      // Asked before arrival is, so a walker that reaches its goal through a wall fails too.
      if (!Grid.IsFree(before, Host.Position())) return false;
      if (Who.Reached()) return true;
    }
    return false;
  }

  // The order matters: Who is added to Host, and the constructor's body sizes Grid once all three
  // exist.
  PathGrid& Grid = Object::Create("grid").Add<PathGrid>();
  Object& Host = Object::Create("walker");
  PathFollower& Who = Host.Add<PathFollower>();
};

TEST_F(FollowerTest, WalksStraightWhereItCanAndAroundWhereNot) {
  // A wall thinner than a node, with a gap at the top.
  Wall({0.3f, -1}, {0.05f, 8});
  Grid.Scan();
  Host.Position(Vec2(-4, -3));
  Who.Speed = 2;
  Who.Move(Vec2(-8, -1.3f));
  // The direction is known as soon as the order is given, before any frame. The way is about 4.35
  // units long, or 2.2 seconds at this speed, so the 2.3 allowed below leave no time for a detour.
  EXPECT_EQ(Who.GetCurDir(), Vec2(-4, 1.7f).Normalized());
  EXPECT_TRUE(Walk(2.3f));
  EXPECT_EQ(Host.Position(), Vec3(-8, -1.3f));

  // The node next to the goal lies on this side of the wall, the goal beyond it.
  Host.Position(Vec2(1, -3));
  Who.Move(Vec2(0.15f, -3));
  EXPECT_TRUE(Walk(7.5f));  // 14 units at best
  EXPECT_EQ(Host.Position(), Vec3(0.15f, -3));

  // Another wall closes the gap on the way.
  Who.Move(Vec2(1, -3));
  Frames(2);
  // The first wall ends at y = 3 and the grid at 5. The gate covers 2.75 to 5.25, so nothing stays
  // open.
  Obstacle& gate = Wall({0.3f, 4}, {0.05f, 2.5f});
  // Scanning the gate's own area is enough for the walker to learn of it while under way.
  Grid.Scan(gate.Bounds());
  EXPECT_TRUE(Walk(9));
  // The goal at x = 1 is cut off now, so it arrives at a place on its own side, close to the wall.
  EXPECT_LT(Host.Position().x, 0.3f);
  EXPECT_GT(Host.Position().x, -1);

  // In flight neither the walls nor the grid's edge at -10 hold it back. Walk would object to the
  // walls, so the frames run without it.
  Who.Flies = true;
  Who.Move(Vec2(-30, 0));
  Frames(200);
  EXPECT_EQ(Host.Position(), Vec3(-30, 0));
}

TEST_F(FollowerTest, GoalsThatNobodyCanReachEndNearby) {
  Wall({5, 0}, {3, 3});
  Grid.Scan();
  EXPECT_FALSE(Grid.Nearest(Vec2(5.2f, 0.2f)).Walkable);
  EXPECT_TRUE(Grid.NearestWalkable(Vec2(5.2f, 0.2f)).Walkable);
  // End is the open place nearest to the goal: just above the wall, whose top is at 1.5, and at
  // the grid's right edge. The tolerance below allows for the distance to a node.
  const struct {
    Vec2 Goal, End;
  } cases[] = {{{5, 1.2f}, {5, 2}}, {{50, 0}, {10, 0}}};
  for (const auto& c : cases) {
    Host.Position(Vec2(0, 0));
    Who.Move(c.Goal);
    EXPECT_TRUE(Walk(20));
    EXPECT_LE((Vec2(Host.Position()) - c.End).Length(), 0.75f) << c.Goal.x;
  }
}

TEST_F(FollowerTest, LeavesTheWallItStandsIn) {
  Wall({2, 0}, {2, 2});
  Wall({-4, 0}, {2, 2}, 45);
  // A square of side 2 turned by 45 degrees reaches half its diagonal, the root of 2, from its
  // centre, so its right corner is at about -2.586.
  const float corner = -4 + std::sqrt(2.f);
  const struct {
    Vec2 At, To;
  } cases[] = {
      {{2.7f, 0.1f}, {3.1f, 0.1f}},  // inside
      {{3.005f, 0}, {3.1f, 0}},      // touching
      {{3, 0.5f}, {3.1f, 0.5f}},     // on the very edge
      {{3.05f, 0}, {3.05f, 0}},      // near enough to stay
      {{corner + 0.005f, 0}, {corner + 0.1f, 0}},
  };
  for (const auto& c : cases) {
    Host.Position(c.At);
    // Adjust reports whether it moved the object, so the place that is already 0.05 clear of the
    // wall must give false.
    EXPECT_EQ(Who.Adjust(), c.At != c.To);
    EXPECT_LT((Vec2(Host.Position()) - c.To).Length(), 1e-3f) << Host.Position().x << " " << Host.Position().y;
  }
}

TEST_F(FollowerTest, KeepsAnOrderAndItsLock) {
  Who.Move(Vec2(5, 0));
  // Puts the order aside: the walker has no destination until MoveSaved.
  Who.StopSave();
  EXPECT_EQ(Who.Destination(), PathFollower::Nowhere);
  Who.Move(Vec2(0, 4));
  Who.StopSave();  // the first one holds
  Frames(5);
  EXPECT_EQ(Host.Position(), Vec3());
  Who.Speed = 3;
  // Brings back the goal and the speed from the first StopSave, so the 3 set in between is lost.
  Who.MoveSaved(true);
  EXPECT_EQ(Who.Destination(), Vec3(5, 0));
  EXPECT_EQ(Who.Speed, 1);
  Frames(10);
  EXPECT_NEAR(Host.Position().x, 1, 1e-4);

  Who.SetLock(true, false);
  // Has no effect under the lock. The five frames pass without a step, and x stays at 1.
  Who.SetCanMove(true);
  Frames(5);
  EXPECT_NEAR(Host.Position().x, 1, 1e-4);
  Who.SetLock(false, true);
  Frames(5);
  EXPECT_NEAR(Host.Position().x, 1.5f, 1e-4);

  Who.StopSave();
  // False discards the saved order, so the call after it has nothing to resume.
  Who.MoveSaved(false);
  Who.MoveSaved(true);
  EXPECT_EQ(Who.Destination(), PathFollower::Nowhere);
}

TEST_F(FollowerTest, StaysOnItsSideOfAThinWallThatItLeansOn) {
  Wall({0.3f, 0}, {0.05f, 8});
  Grid.Scan();
  std::vector<Vec2> corners;
  // The start is 0.05 from the wall's left face, closer than the nodes are to each other. A way
  // that began at a node beyond the wall would go through it.
  Grid.Find({0.225f, 0.5f}, {5, 0.5f}, corners);
  ASSERT_FALSE(corners.empty());
  EXPECT_LT(corners.front().x, 0.3f);
}

TEST_F(FollowerTest, GetsOutOfANookThatNoWayLeadsOutOf) {
  // Between these walls one slips out only at the corners, where no way from node to node leads along.
  for (const Vec2 side : {Vec2(0.5f, 0), Vec2(-0.5f, 0)}) {
    // Four walls on the sides of a unit square around (0.5, 0.5), each half as long as its side,
    // so the corners stay open. One start is in such a corner, the other in the middle.
    Wall(Vec2(0.5f, 0.5f) + side, {0.05f, 0.5f});
    Wall(Vec2(0.5f, 0.5f) + Rotate(side, 90), {0.5f, 0.05f});
  }
  Grid.Scan();
  const Vec2 goal{-6, -3};
  for (const Vec2 from : {Vec2(0.95f, 0.95f), Vec2(0.5f, 0.5f)}) {
    Host.Position(from);
    Who.Move(goal);
    EXPECT_TRUE(Walk(20));
    EXPECT_EQ(Host.Position(), Vec3(goal)) << from.x;
  }
}

TEST_F(FollowerTest, HoldsOutAgainstNumbersWithoutMeaning) {
  // If this goal were used in a step, the position would stop being a number and never recover.
  Who.Move({std::nanf(""), 0});
  Frames(2);
  EXPECT_EQ(Host.Position(), Vec3());

  Wall({3, 0}, {2, 2});
  std::array<ColliderTree::Hit, 1> room;
  // An endless ray must still give a finite distance: the wall's near side is at x = 2.
  const auto hits = Obstacle::All().Cast({}, {1, 0}, Infinity, Layers::Every, room);
  ASSERT_EQ(hits.size(), 1u);
  EXPECT_NEAR(hits[0].Distance, 2, 0.01f);
}

}  // namespace
