/*
 * Answers questions about shapes made of corners plus a reach: distance, overlap, nearest outline
 * point and casts along a way. Construction calls `Measure` once, and its bounds, turn and
 * uprightness let later tests settle many cases before they look at edges. The exact tests walk
 * the outline through `AnyEdge`, whose visitors return true to stop early or false to see every
 * edge. Filled insides are handled apart by `Encloses`, since edges alone can't tell them.
 */
#include "engine/physics/Shape.h"

namespace {

bool Within(const Rect& outer, const Rect& inner) {
  return outer.x <= inner.x && outer.y <= inner.y && inner.x + inner.width <= outer.x + outer.width &&
         inner.y + inner.height <= outer.y + outer.height;
}

// The share along the edge is clamped to its ends: for (0,0) to (4,0) and the point (6,3) it is
// 24/16, so 1, which gives (4,0). An edge without length would divide by zero and gives `from`.
Vec2 ClosestOnEdge(Vec2 from, Vec2 to, Vec2 point) {
  const Vec2 edge = to - from;
  const float length = edge.LengthSquared();
  return length > 0 ? from + edge * Clamp01(Dot(point - from, edge) / length) : from;
}

// Calls `visit(from, to)` for each edge until it answers true. A single corner counts as one edge without length.
template <class Visit>
bool AnyEdge(std::span<const Vec2> corners, Visit visit) {
  // Two corners give one edge, not one there and another back.
  if (corners.size() < 3) return !corners.empty() && visit(corners.front(), corners.back());
  Vec2 from = corners.back();
  for (const Vec2 to : corners) {
    if (visit(from, to)) return true;
    from = to;
  }
  return false;
}

// On one line, edges touch exactly when their extents do.
bool EdgesTouch(Vec2 a, Vec2 b, Vec2 c, Vec2 d) {
  if (std::max(a.x, b.x) < std::min(c.x, d.x) || std::max(c.x, d.x) < std::min(a.x, b.x)) return false;
  if (std::max(a.y, b.y) < std::min(c.y, d.y) || std::max(c.y, d.y) < std::min(a.y, b.y)) return false;
  // Each edge's ends must lie on different sides of the other's line, or on it. On one line all
  // products are 0, so the extents above decide.
  return Cross(d - c, a - c) * Cross(d - c, b - c) <= 0 && Cross(b - a, c - a) * Cross(b - a, d - a) <= 0;
}

bool EdgesNear(Vec2 a, Vec2 b, Vec2 c, Vec2 d, float distance) {
  const auto near = [limit = distance * distance](Vec2 from, Vec2 to, Vec2 p) {
    return (ClosestOnEdge(from, to, p) - p).LengthSquared() <= limit;
  };
  if (EdgesTouch(a, b, c, d)) return true;
  // If the edges don't cross, their least distance is found at an end of one of them, so four
  // tests suffice.
  return distance > 0 && (near(a, b, c) || near(a, b, d) || near(c, d, a) || near(c, d, b));
}

// Most edges of a large shape lie far from where one looks, which their extents show at less cost.
bool MayReach(Vec2 a, Vec2 b, float reach, const Rect& area) {
  return std::max(a.x, b.x) + reach >= area.x && std::min(a.x, b.x) - reach <= area.x + area.width &&
         std::max(a.y, b.y) + reach >= area.y && std::min(a.y, b.y) - reach <= area.y + area.height;
}

Vec2 Direction(Vec2 way) {
  const float length = way.Length();
  return length > 0 ? way / length : Vec2();
}

bool Sooner(float share, const std::optional<Shape::Hit>& than) {
  return share >= 0 && share <= 1 && (!than || share < than->Share);
}

// Where a dot that goes `way` from outside first comes within `reach` of an edge.
void CastAtEdge(Vec2 from, Vec2 to, float reach, Vec2 dot, Vec2 way, std::optional<Shape::Hit>& first) {
  const Vec2 edge = to - from;
  if (const float across = Cross(way, edge); across != 0) {
    // The normal faces against `way`, and the edge is moved by `reach` along it. From (0,0) by
    // (10,0), with reach 1 and an edge from (5,-1) to (5,1), `across` is 20, the normal (-1,0) and
    // `share` 8/20, so contact comes at x = 4.
    const auto normal = [&] { return Direction(across > 0 ? Vec2(-edge.y, edge.x) : Vec2(edge.y, -edge.x)); };
    const Vec2 start = (reach > 0 ? from + normal() * reach : from) - dot;
    const float along = Cross(start, way) / across, share = Cross(start, edge) / across;
    if (along >= 0 && along <= 1 && Sooner(share, first)) first = Shape::Hit{share, normal()};
  }
  if (reach == 0) return;
  for (const Vec2 end : {from, to}) {
    const Vec2 off = dot - end;
    const float a = way.LengthSquared(), b = Dot(off, way), c = off.LengthSquared() - reach * reach;
    const float root = b * b - a * c;
    // A dot that stands still or moves away from this end has `b >= 0`, which also keeps `a` from
    // being 0 in the division below. The smaller root is where the circle is entered.
    if (b >= 0 || root < 0) continue;
    const float share = (-b - std::sqrt(root)) / a;
    if (Sooner(share, first)) first = Shape::Hit{share, (off + way * share) / reach};
  }
}

}  // namespace

Shape::Shape(std::span<const Vec2> corners, float reach)
    : count_(static_cast<uint32_t>(corners.size())), reach_(reach) {
  if (count_ <= Few)
    std::ranges::copy(corners, few_);
  else
    many_.assign(corners.begin(), corners.end());
  Measure();
}

Shape Shape::Capsule(Vec2 from, Vec2 to, float radius) {
  const Vec2 ends[] = {from, to};
  return Shape(ends, radius);
}

Shape Shape::Box(const Affine& half) {
  const Vec2 x = half.X, y = half.Y, center = half.Origin;
  const Vec2 corners[] = {center - x - y, center + x - y, center + x + y, center - x + y};
  return Shape(corners, 0);
}

Shape Shape::MovedBy(Vec2 way) const {
  Shape moved = *this;
  for (Vec2& corner : moved.few_) corner += way;
  for (Vec2& corner : moved.many_) corner += way;
  // Moving changes neither turn nor uprightness, so shifting the bounds replaces a new `Measure`.
  moved.bounds_.x += way.x;
  moved.bounds_.y += way.y;
  return moved;
}

void Shape::Measure() {
  const auto corners = Corners();
  if (corners.empty()) return;
  Vec2 lower = corners[0], upper = corners[0];
  for (const Vec2 c : corners) {
    lower = {std::min(lower.x, c.x), std::min(lower.y, c.y)};
    upper = {std::max(upper.x, c.x), std::max(upper.y, c.y)};
  }
  const Vec2 reach{reach_, reach_};
  bounds_ = Rect::Between(lower - reach, upper + reach);

  if (corners.size() < 3) return;
  bool left = false, right = false, upright = corners.size() == 4;
  Vec2 a = corners[corners.size() - 2], b = corners.back();
  for (const Vec2 c : corners) {
    const float turn = Cross(b - a, c - b);
    left |= turn > 0;
    right |= turn < 0;
    upright &= a.x == b.x || a.y == b.y;
    a = b;
    b = c;
  }
  // Turns to both sides mean a concave outline, and none at all a flat one. Both give 0, which
  // keeps `Overlaps` from its convex test.
  turn_ = left == right ? 0 : left ? 1 : -1;
  upright_ = upright && turn_;
}

bool Shape::Encloses(Vec2 p) const {
  const auto corners = Corners();
  if (corners.size() < 3) return false;
  bool inside = false;
  AnyEdge(corners, [&](Vec2 a, Vec2 b) {
    // Each edge crossed to the right of `p` flips the answer, so an odd count means inside.
    // Comparing with `>` on both ends counts a corner at the height of `p` once where the outline
    // passes through, and skips level edges, which would divide by zero.
    if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (p.y - a.y) / (b.y - a.y) * (b.x - a.x)) inside = !inside;
    return false;
  });
  return inside;
}

bool Shape::Near(Vec2 point, float distance) const {
  const float reach = reach_ + distance;
  const Rect area = Rect::Around(point, {2 * distance, 2 * distance});
  if (!BoundsTouch(bounds_, area)) return false;
  return Encloses(point) || AnyEdge(Corners(), [&](Vec2 a, Vec2 b) {
           // `area` already covers `distance`, so only the shape's own reach is added to the edge
           // here, while the exact test needs both.
           return MayReach(a, b, reach_, area) && (ClosestOnEdge(a, b, point) - point).LengthSquared() <= reach * reach;
         });
}

// Two convex polygons are apart exactly when one lies beyond an edge of the other.
bool Shape::LiesBeyondEdge(const Shape& other) const {
  return AnyEdge(other.Corners(), [&](Vec2 from, Vec2 to) {
    // Multiplying by `turn_` makes outside negative for either direction of the corners. A corner
    // on the line gives 0, so touching isn't apart.
    return std::ranges::all_of(
        Corners(), [&](Vec2 c) { return Cross(to - from, c - from) * static_cast<float>(other.turn_) < 0; });
  });
}

bool Shape::Overlaps(const Shape& other) const {
  const auto mine = Corners(), theirs = other.Corners();
  if (mine.empty() || theirs.empty() || !BoundsTouch(bounds_, other.bounds_)) return false;
  // An upright box fills its bounds, so it surely meets another such box whose bounds touch, or
  // whatever lies wholly within it.
  if ((upright_ && (other.upright_ || Within(bounds_, other.bounds_))) ||
      (other.upright_ && Within(other.bounds_, bounds_)))
    return true;
  if (mine.size() == 1) return other.Near(mine[0], reach_);
  if (theirs.size() == 1) return Near(theirs[0], other.reach_);
  if (turn_ && other.turn_)  // their bounds have already shown what an upright box's edges would
    return (other.upright_ || !LiesBeyondEdge(other)) && (upright_ || !other.LiesBeyondEdge(*this));
  // One shape may lie inside the other with no edges near each other; then any one corner shows
  // it.
  if (Encloses(theirs[0]) || other.Encloses(mine[0])) return true;
  const float reach = reach_ + other.reach_;
  const bool larger = mine.size() >= theirs.size();
  // The outer loop runs over the shape with more corners, so that `MayReach` can drop its far
  // edges before the inner loop starts.
  const Rect& area = larger ? other.bounds_ : bounds_;
  return AnyEdge(larger ? mine : theirs, [&](Vec2 a, Vec2 b) {
    return MayReach(a, b, larger ? reach_ : other.reach_, area) &&
           AnyEdge(larger ? theirs : mine, [&](Vec2 c, Vec2 d) { return EdgesNear(a, b, c, d, reach); });
  });
}

Shape::Spot Shape::ClosestOnOutline(Vec2 point) const {
  Vec2 core = point, edge;
  float nearest = Infinity;
  AnyEdge(Corners(), [&](Vec2 a, Vec2 b) {
    const Vec2 on = ClosestOnEdge(a, b, point);
    if (const float distance = (on - point).Length(); distance < nearest) {
      nearest = distance;
      core = on;
      edge = b - a;
    }
    return false;
  });
  // So close to the edge the way to it says nothing about its direction.
  Vec2 out = nearest > 1e-4f ? Direction(point - core) : Direction({-edge.y, edge.x});
  // The way out is turned round for a point inside. A point almost on the edge is replaced by one
  // 0.001 along `out`, which shows clearly which side that is.
  if (Encloses(nearest > 1e-4f ? point : core + out * 1e-3f)) out = -out;
  // No direction is left when the point sits on a lone corner, so up is taken.
  if (out == Vec2()) out = {0, 1};
  return {core + out * reach_, out};
}

std::optional<Shape::Hit> Shape::Cast(Vec2 from, Vec2 way) const {
  if (Contains(from)) return Hit{0, -Direction(way)};
  std::optional<Hit> first;
  AnyEdge(Corners(), [&](Vec2 a, Vec2 b) {
    CastAtEdge(a, b, reach_, from, way, first);
    return false;
  });
  return first;
}

std::optional<float> Shape::Meets(const Shape& other, Vec2 way) const {
  if (Overlaps(other)) return 0;
  // The first contact always has a corner of one shape on an edge of the other.
  std::optional<Hit> first;
  // With both reaches on the edges, corners can be cast as dots. Circles of radius 1 at x = 0 and
  // 6, the first moving by 10, meet at share (60 - 20) / 100 = 0.4, with centres 2 apart.
  const float reach = reach_ + other.reach_;
  const auto cast = [&](const Shape& corners, const Shape& edges, Vec2 along) {
    for (const Vec2 corner : corners.Corners())
      AnyEdge(edges.Corners(), [&](Vec2 a, Vec2 b) {
        CastAtEdge(a, b, reach, corner, along, first);
        return false;
      });
  };
  cast(*this, other, way);
  // Seen from this shape, the other one comes by `-way`, and the shares stay comparable, so
  // `first` keeps the sooner of both passes.
  cast(other, *this, -way);
  return first ? std::optional(first->Share) : std::nullopt;
}
