/*
 * Lays a grid of linked nodes over the map and finds ways around obstacles on it. `Scan` renews an
 * area in a fixed order: walkable nodes, straight links, diagonals, then the regions of connected
 * nodes, because each step reads the one before. `Find` uses the regions to choose two ends that
 * are connected, searches between them and reduces the nodes to the corners that are needed. The
 * flood fill and the search share `nodes_` as working memory, so neither may run inside the other.
 */
#include "engine/physics/PathGrid.h"

#include <algorithm>
#include <bit>

#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(PathGrid);

namespace {

Ref<PathGrid> now;
// These numbers are bit positions in a node's links: `North` is 2, so it is tested with the third
// bit. Their order must match what `search_` uses.
enum Direction { East, NorthEast, North, NorthWest };

}  // namespace

PathGrid* PathGrid::Now() { return now; }
void PathGrid::OnEnable() { now = this; }
void PathGrid::OnDisable() {
  // When a new grid is enabled before the old one is disabled, the old one must not clear the new
  // one.
  if (now == this) now = nullptr;
}

void PathGrid::Resize(int columns, int rows, float side, Vec2 center) {
  // At least one node must exist, or the clamping in `NearestNode` would get an upper bound below
  // its lower one.
  search_.Resize(std::max(columns, 1), std::max(rows, 1));
  side_ = side;
  center_ = center;
  walkable_.assign(static_cast<size_t>(search_.Columns()) * search_.Rows(), true);
  FindRegions();
}

Vec2 PathGrid::Corner() const {
  return center_ - Vec2(static_cast<float>(search_.Columns()), static_cast<float>(search_.Rows())) * (side_ / 2);
}

Vec2 PathGrid::At(int column, int row) const {
  // Nodes lie in the middle of their cells: with a side of 2 and the corner at (0, 0), column 1 of
  // row 0 is at (3, 1).
  return Corner() + Vec2(static_cast<float>(column) + 0.5f, static_cast<float>(row) + 0.5f) * side_;
}

void PathGrid::Scan() {
  const Vec2 corner = Corner();
  Scan(Rect::Between(corner, center_ * 2 - corner));
}

void PathGrid::Scan(const Rect& area) {
  const Vec2 reach{Clearance, Clearance}, first = At(0, 0);
  // These are the nodes whose clearance can reach the area, counted from the first node. With a
  // side of 1, the first node at 0.5, a clearance of 0.5 and an area from 3 to 5, they are 2 to 5.
  const Vec2 low = (area.Min() - reach - first) / side_, high = (area.Max() + reach - first) / side_;
  const int columns = search_.Columns(), rows = search_.Rows();
  const Block nodes{std::max(0, static_cast<int>(std::ceil(low.x))), std::max(0, static_cast<int>(std::ceil(low.y))),
                    std::min(columns - 1, static_cast<int>(std::floor(high.x))),
                    std::min(rows - 1, static_cast<int>(std::floor(high.y)))};
  // Everything is opened first, since the obstacles below can only close. Without this, a node
  // would stay shut after its obstacle had gone.
  ForEach(nodes, [this](int node) { walkable_[node] = true; });
  ForEachNearObstacles(nodes, Clearance, [this](int node, const Shape& obstacle) {
    if (walkable_[node] && obstacle.Overlaps(Shape::Circle(At(node), Clearance))) walkable_[node] = false;
  });

  // Ways between nodes also change where one of them lies outside the area.
  const Block ways{std::max(0, nodes.Left - 1), std::max(0, nodes.Bottom - 1), nodes.Right, nodes.Top};
  const auto has = [this](int node, Direction direction) { return (search_.Links(node) >> direction & 1) != 0; };
  const auto isLastColumn = [columns](int node) { return node % columns + 1 == columns; };
  const auto isLastRow = [columns, rows](int node) { return node / columns + 1 == rows; };
  const auto close = [&](int node, Direction direction, const Shape& obstacle) {
    // A link that is already closed needs no costly shape test.
    if (!has(node, direction)) return;
    const Vec2 to = At(search_.Neighbour(node, direction));
    if (obstacle.Overlaps(Shape::Capsule(At(node), to, Clearance))) search_.Link(node, direction, false);
  };
  ForEach(ways, [&](int node) {
    // A link is set from its western or southern node, which is why `ways` begins one node earlier
    // than `nodes`.
    if (!isLastColumn(node)) search_.Link(node, East, walkable_[node] && walkable_[node + 1]);
    if (!isLastRow(node)) search_.Link(node, North, walkable_[node] && walkable_[node + columns]);
  });
  // The far end of a link is one side away and has its own clearance, hence the wider reach.
  ForEachNearObstacles(ways, side_ + Clearance, [&](int node, const Shape& obstacle) {
    close(node, East, obstacle);
    close(node, North, obstacle);
  });
  ForEach(ways, [&](int node) {
    if (isLastColumn(node) || isLastRow(node)) return;
    // A diagonal is open only if all four sides of its square are, so that no way cuts past a
    // blocked corner.
    const bool open = has(node, East) && has(node, North) && has(node + 1, North) && has(node + columns, East);
    search_.Link(node, NorthEast, open);
    search_.Link(node + 1, NorthWest, open);
  });
  // What closes a diagonal, but no side of its square, lies within that square.
  ForEachNearObstacles(ways, side_ + Clearance, [&](int node, const Shape& obstacle) {
    if (std::max(obstacle.Bounds().width, obstacle.Bounds().height) > side_) return;
    close(node, NorthEast, obstacle);
    // In the last column, `node + 1` would be the first node of the next row.
    if (!isLastColumn(node)) close(node + 1, NorthWest, obstacle);
  });
  // The regions follow from the finished links, so they come last. The new version then makes
  // followers plan again.
  FindRegions();
  ++version_;
}

template <class Visit>
void PathGrid::ForEach(const Block& nodes, Visit visit) const {
  for (int row = nodes.Bottom; row <= nodes.Top; ++row)
    for (int column = nodes.Left; column <= nodes.Right; ++column) visit(row * search_.Columns() + column);
}

// Most of a map lies far from all obstacles, so each obstacle looks for its nodes rather than each node for obstacles.
template <class Visit>
void PathGrid::ForEachNearObstacles(const Block& nodes, float within, Visit visit) const {
  const Vec2 reach{within, within}, first = At(0, 0);
  const Rect all = Rect::Between(At(nodes.Left, nodes.Bottom) - reach, At(nodes.Right, nodes.Top) + reach);
  Obstacle::All().ForEachNear(all, Solid, [&](const Collider& obstacle) {
    const Rect& bounds = obstacle.Bounds();
    // Unlike in `Scan`, the block is rounded outwards, as the visitors do the exact test. The
    // limits are applied while the numbers are still floats, because a float beyond the range of
    // an int can't be converted.
    const Vec2 low = (bounds.Min() - reach - first) / side_, high = (bounds.Max() + reach - first) / side_;
    const Block near{std::max(nodes.Left, static_cast<int>(std::floor(std::max(low.x, 0.f)))),
                     std::max(nodes.Bottom, static_cast<int>(std::floor(std::max(low.y, 0.f)))),
                     static_cast<int>(std::min(static_cast<float>(nodes.Right), std::ceil(high.x))),
                     static_cast<int>(std::min(static_cast<float>(nodes.Top), std::ceil(high.y)))};
    ForEachNear(obstacle.InWorld(), near, within, visit);
    return true;
  });
}

// The border of a map is a few obstacles that reach around much of it and block little, so blocks of nodes that such an
// obstacle doesn't touch are passed over whole.
template <class Visit>
void PathGrid::ForEachNear(const Shape& obstacle, const Block& nodes, float within, Visit& visit) const {
  constexpr int few = 8;
  const int columns = nodes.Right - nodes.Left, rows = nodes.Top - nodes.Bottom;
  // `columns` and `rows` are differences, one less than the number of nodes. Small blocks are
  // visited node by node, as further splitting would cost more shape tests than it saves.
  if (columns < few && rows < few) return ForEach(nodes, [&](int node) { visit(node, obstacle); });
  const Vec2 reach{within, within};
  const Rect area = Rect::Between(At(nodes.Left, nodes.Bottom) - reach, At(nodes.Right, nodes.Top) + reach);
  if (!obstacle.Overlaps(Shape::Box(area))) return;
  // The longer side is halved, and the two blocks share no node: columns 0 to 20 become 0 to 10
  // and 11 to 20, so no node is visited twice for one obstacle.
  Block one = nodes, other = nodes;
  if (columns > rows)
    other.Left = (one.Right = nodes.Left + columns / 2) + 1;
  else
    other.Bottom = (one.Top = nodes.Bottom + rows / 2) + 1;
  ForEachNear(obstacle, one, within, visit);
  ForEachNear(obstacle, other, within, visit);
}

void PathGrid::FindRegions() {
  regions_.assign(walkable_.size(), -1);
  for (int first = 0; first < static_cast<int>(regions_.size()); ++first) {
    if (regions_[first] >= 0) continue;
    // A region bears the number of the node that its fill began with, so two nodes are connected
    // if their numbers are equal.
    regions_[first] = first;
    nodes_ = {first};
    while (!nodes_.empty()) {
      const int node = nodes_.back();
      nodes_.pop_back();
      // Each round takes the lowest set bit as a direction and then clears it: links of binary 101
      // give 0 and then 2.
      for (unsigned links = search_.Links(node); links; links &= links - 1) {
        const int next = search_.Neighbour(node, std::countr_zero(links));
        if (regions_[next] >= 0) continue;
        // Marking a node when it is pushed, not when it is taken, keeps it from entering the stack
        // twice.
        regions_[next] = first;
        nodes_.push_back(next);
      }
    }
  }
}

// Looks around the point ring by ring until no nearer node can follow. -1 if none within the distance is accepted.
template <class Accept>
int PathGrid::NearestNode(Vec2 point, float within, Accept accept) const {
  const int columns = search_.Columns(), rows = search_.Rows();
  const Vec2 cell = (point - Corner()) / side_;
  const int x = static_cast<int>(std::clamp(cell.x, 0.f, static_cast<float>(columns - 1)));
  const int y = static_cast<int>(std::clamp(cell.y, 0.f, static_cast<float>(rows - 1)));
  int best = -1;
  // A node in a ring is at least that many sides less a half away. `within` shrinks with each
  // find, so with a side of 1 and a node found at 0.4, ring 1 begins at 0.5 and the search ends.
  for (int ring = 0; ring < std::max(columns, rows) && (static_cast<float>(ring) - 0.5f) * side_ <= within; ++ring)
    for (int row = std::max(0, y - ring); row <= std::min(rows - 1, y + ring); ++row) {
      // The top and bottom rows of a ring are walked whole, those between just at their two ends.
      // Ring 0 falls under the first case, which avoids a step of 0 and an endless loop.
      const int step = row == y - ring || row == y + ring ? 1 : 2 * ring;
      for (int column = x - ring; column <= x + ring; column += step) {
        if (column < 0 || column >= columns) continue;
        const float distance = (At(column, row) - point).Length();
        // The distance is compared first because `accept` may search the obstacles.
        if (distance >= within || !accept(row * columns + column)) continue;
        within = distance;
        best = row * columns + column;
      }
    }
  return best;
}

PathGrid::Node PathGrid::Nearest(Vec2 point) const {
  const int node = NearestNode(point, Infinity, [](int) { return true; });
  return node < 0 ? Node{point} : Node{At(node), walkable_[node] != 0};
}

PathGrid::Node PathGrid::NearestWalkable(Vec2 point) const {
  const int node = NearestNode(point, Infinity, [this](int n) { return walkable_[n]; });
  // If nothing is walkable, the nearest node is given with its flag unset, so callers must look at
  // the flag.
  return node < 0 ? Nearest(point) : Node{At(node), true};
}

bool PathGrid::IsFree(Vec2 from, Vec2 to) const {
  return !Obstacle::All().Any(Shape::Capsule(from, to, Clearance), Solid);
}

bool PathGrid::IsIn(int node, int region) const {
  return walkable_[node] && (region == AnyRegion || regions_[node] == region);
}

// The nearest node to which the way from the point is free. Closer to a wall than the clearance none is, but a line of
// sight still tells which side one is on.
int PathGrid::NodeBeside(Vec2 point, int region) const {
  // Trying sight lines across the whole map would be slow, so farther nodes are left to
  // `Entrance`, which goes by distance alone.
  const float within = 4 * side_;
  const auto isFree = [&](int n) { return IsIn(n, region) && IsFree(point, At(n)); };
  const auto isInSight = [&](int n) {
    return IsIn(n, region) && !Obstacle::All().Any(Shape::Capsule(point, At(n), 0), Solid);
  };
  const int near = NearestNode(point, within, isFree);
  return near >= 0 ? near : NearestNode(point, within, isInSight);
}

// Where a way begins or ends: the nearest node, but rather not one behind a wall.
int PathGrid::Entrance(Vec2 point, int region) const {
  const int near = NodeBeside(point, region);
  return near >= 0 ? near : NearestNode(point, Infinity, [&](int n) { return IsIn(n, region); });
}

// The nearest node may lie in a nook that no way leads out of, so one that is connected with the goal comes first.
PathGrid::Ends PathGrid::EndsOfWay(Vec2 from, Vec2 to) const {
  const int last = Entrance(to, AnyRegion);
  if (last < 0) return {};
  // The goal is settled first, and the start then looks for a node in the goal's region.
  if (const int first = NodeBeside(from, regions_[last]); first >= 0) return {first, last};
  const int first = Entrance(from, AnyRegion);
  // No node of that region is beside the start, so the goal gives way instead: it becomes the best
  // entrance within the start's own region, and the way leads as near as one can get.
  return {first, Entrance(to, regions_[first])};
}

Vec2 PathGrid::NearestReachable(Vec2 point, Vec2 from) const {
  const Ends ends = EndsOfWay(from, point);
  if (ends.Last < 0) return point;
  const Vec2 node = At(ends.Last);
  // The exact point is kept if its node is close and the last bit is free; otherwise the node
  // stands in for it.
  return (node - point).Length() < 2 * side_ && IsFree(point, node) ? point : node;
}

void PathGrid::Find(Vec2 from, Vec2 to, std::vector<Vec2>& corners) {
  corners.clear();
  const Vec2 low = Corner(), high = center_ * 2 - low;
  // A goal off the map is drawn to its edge, so a way always ends within the grid.
  to = {std::clamp(to.x, low.x, high.x), std::clamp(to.y, low.y, high.y)};
  // In the open, one line is enough and the search is spared.
  if (IsFree(from, to)) return corners.push_back(to);

  const Ends ends = EndsOfWay(from, to);
  // Without a single walkable node the list stays empty, and the follower stays where it is.
  if (ends.Last < 0) return;
  search_.Find(ends.First, ends.Last, nodes_);

  // Straight on from each corner as far as the way is free.
  Vec2 at = from;
  // A node becomes a corner when the one after it can't be reached straight from the last corner.
  // With nodes A, B, C, where A and B are free from the start but C isn't, B is kept and A
  // dropped. The last node is checked against the goal itself.
  for (size_t i = 0; i < nodes_.size(); ++i)
    if (!IsFree(at, i + 1 < nodes_.size() ? At(nodes_[i + 1]) : to)) corners.push_back(at = At(nodes_[i]));
  // If even the last node has no free line to the goal, the way ends at that node, which the loop
  // has already added.
  if (IsFree(at, to)) corners.push_back(to);
}
