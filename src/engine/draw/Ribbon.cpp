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
  const size_t count = std::min<size_t>(Points.size(), 16000);
  const float pixel = 1 / painter.PixelsPerUnit();
  const Sprite& look = sprite ? *sprite : Painter::Blank();

  vertices_.clear();
  indices_.clear();
  for (size_t i = 0; i < count; ++i) {
    const Point& point = Points[i];
    const Vec2 across = Across(i, closed);
    // What is thinner than a pixel is drawn a pixel wide and paler.
    const float half = std::max(point.Width, pixel) / 2;
    const Color tint = point.Tint.Alpha(point.Tint.a * std::min(1.f, point.Width / pixel));
    const float u = static_cast<float>(i) / static_cast<float>(count - 1);
    const auto add = [&](float side, float v, Color color) {
      vertices_.push_back({point.At + across * side, {u, v}, Pack(color)});
    };
    add(half + pixel / 2, 0, tint.Alpha(0));
    add(half - pixel / 2, 0, tint);
    add(pixel / 2 - half, 1, tint);
    add(-half - pixel / 2, 1, tint.Alpha(0));
    if (!i) continue;
    const auto first = static_cast<uint16_t>(vertices_.size() - 8);
    for (const int corner : {0, 1, 4, 1, 5, 4, 1, 2, 5, 2, 6, 5, 2, 3, 6, 3, 7, 6})
      indices_.push_back(static_cast<uint16_t>(first + corner));
  }
  painter.Triangles(look.Picture, vertices_, indices_, effect);
}

Rect Ribbon::Bounds() const {
  Extent extent;
  for (const Point& point : Points) extent.Add(point.At, point.Width);
  return extent.Box();
}
