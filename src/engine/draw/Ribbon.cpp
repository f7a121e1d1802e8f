#include "engine/draw/Ribbon.h"

#include "engine/draw/Extent.h"
#include "engine/draw/Sprite.h"

namespace {

Vec2 Unit(Vec2 v) {
  const float length = v.Length();
  return length > 0 ? v / length : Vec2();
}

}  // namespace

// To the left edge of a band that is 2 wide. It is longer where the band bends, so that this keeps its width.
Vec2 Ribbon::Across(size_t at, bool closed) const {
  const size_t last = Points.size() - 1;
  const Vec2 here = Points[at].At;
  Vec2 in = Unit(here - Points[at ? at - 1 : closed ? last - 1 : 0].At);
  Vec2 out = Unit(Points[at < last ? at + 1 : closed ? 1 : last].At - here);
  if (in == Vec2()) in = out;
  if (out == Vec2()) out = in;
  const Vec2 along = Unit(in + out);
  return Vec2{-along.y, along.x} / std::max(Dot(along, in), 0.4f);
}

void Ribbon::Draw(Painter& painter, bool closed, const Sprite* sprite, const DrawEffect& effect) {
  if (Points.size() < 2) return;
  const auto meets = [this] { return (Points.front().At - Points.back().At).Length() < 1e-3f; };
  if (closed && !meets()) Points.push_back(Points.front());
  closed = Points.size() > 2 && meets();
  const size_t last = std::min<size_t>(Points.size(), 16000) - 1;
  const float pixel = 1 / painter.PixelsPerUnit(), length = static_cast<float>(last);

  // A picture has edges of its own, and what it leaves clear isn't drawn. Without one, a pixel on each side is soft.
  const Sprite& look = sprite ? *sprite : Painter::Blank();
  const Vec2 perPoint{1 / look.Size.x, 1 / look.Size.y};
  const Vec2 from = look.Kept.Min() * perPoint, to = look.Kept.Max() * perPoint;
  const float soft = sprite ? 0 : pixel / 2;
  const int edges = sprite ? 2 : 4;

  // `at` counts in points. It starts where the picture does, stops at each point, and ends where the picture ends.
  vertices_.clear();
  indices_.clear();
  const float end = std::min(to.x, 1.f) * length;
  for (float at = std::max(from.x, 0.f) * length;; at = std::min(std::floor(at) + 1, end)) {
    const auto before = static_cast<size_t>(at);
    Point point = Points[before];
    Vec2 across = Across(before, closed);
    if (const float t = at - std::floor(at); t > 0) {
      const Point& next = Points[before + 1];
      point = {point.At + (next.At - point.At) * t, Lerp(point.Width, next.Width, t), Mix(point.Tint, next.Tint, t)};
      across = across + (Across(before + 1, closed) - across) * t;
    }
    // What is thinner than a pixel is drawn a pixel wide and paler.
    const float half = std::max(point.Width, pixel) / 2;
    const Color tint = point.Tint.Alpha(point.Tint.a * std::min(1.f, point.Width / pixel));
    const float u = (at / length - from.x) / (to.x - from.x);
    const auto add = [&](float side, float v, Color color) {
      vertices_.push_back({point.At + across * side, {u, v}, Pack(color)});
    };
    if (soft > 0) add(half + soft, 0, tint.Alpha(0));
    add(half * (2 * to.y - 1) - soft, 0, tint);
    add(half * (2 * from.y - 1) + soft, 1, tint);
    if (soft > 0) add(-half - soft, 1, tint.Alpha(0));
    if (at >= end) break;
    const auto first = static_cast<int>(vertices_.size()) - edges;
    for (int edge = first; edge < first + edges - 1; ++edge)
      for (const int corner : {edge, edge + 1, edge + edges, edge + 1, edge + edges + 1, edge + edges})
        indices_.push_back(static_cast<uint16_t>(corner));
  }
  painter.Triangles(look.Picture, vertices_, indices_, effect);
}

Rect Ribbon::Bounds() const {
  Extent extent;
  for (const Point& point : Points) extent.Add(point.At, point.Width);
  return extent.Box();
}
