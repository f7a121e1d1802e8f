#include "tools/pack/art/Outline.h"

#include <algorithm>

namespace Pack {
namespace {

using Polygon = std::vector<Vec2>;

constexpr float Margin = 3;       // in pixels, for what filtering smears out when the sprite is drawn small
constexpr float LeastGain = 900;  // in pixels: what one more triangle has to save
constexpr size_t MostCorners = 8;

// Positive when `point` lies on the inner side of the line from `a` to `b`.
float Side(Vec2 a, Vec2 b, Vec2 point) { return (b.x - a.x) * (point.y - a.y) - (b.y - a.y) * (point.x - a.x); }

float AreaOf(const Polygon& polygon) {
  float twice = 0;
  for (size_t i = 2; i < polygon.size(); ++i) twice += Side(polygon[0], polygon[i - 1], polygon[i]);
  return twice / 2;
}

// The corners of a square around the first and the last pixel that shows in each row.
Polygon Extremes(const Picture& picture) {
  Polygon points;
  for (int y = 0; y < picture.Height; ++y) {
    int left = 0, right = picture.Width;
    while (left < right && !picture.At(left, y)) ++left;
    while (left < right && !picture.At(right - 1, y)) --right;
    if (left == right) continue;
    for (const float x : {static_cast<float>(left) - Margin, static_cast<float>(right) + Margin})
      for (const float down : {-Margin, 1 + Margin}) points.push_back({x, static_cast<float>(y) + down});
  }
  return points;
}

Polygon Hull(Polygon points) {
  std::ranges::sort(points, {}, [](Vec2 point) { return std::pair(point.x, point.y); });
  Polygon hull;
  for (int half = 0; half < 2 && !points.empty(); ++half) {
    const size_t start = hull.size();
    for (const Vec2 point : points) {
      while (hull.size() >= start + 2 && Side(hull[hull.size() - 2], hull.back(), point) <= 0) hull.pop_back();
      hull.push_back(point);
    }
    hull.pop_back();
    std::ranges::reverse(points);
  }
  return hull;
}

// What is left of a polygon on the inner side of a line.
Polygon Inside(const Polygon& polygon, Vec2 a, Vec2 b) {
  Polygon kept;
  for (size_t i = 0; i < polygon.size(); ++i) {
    const Vec2 from = polygon[i], to = polygon[(i + 1) % polygon.size()];
    const float here = Side(a, b, from), there = Side(a, b, to);
    if (here >= 0) kept.push_back(from);
    if (here * there < 0) kept.push_back(from + (to - from) * (here / (here - there)));
  }
  return kept;
}

}  // namespace

// Cuts the rectangle along edges of the hull, always where that takes most away.
std::vector<Vec2> OutlineOf(const Picture& picture) {
  const auto width = static_cast<float>(picture.Width), height = static_cast<float>(picture.Height);
  const Polygon hull = Hull(Extremes(picture)), rectangle{{0, 0}, {width, 0}, {width, height}, {0, height}};
  Polygon outline = rectangle;
  while (outline.size() < MostCorners) {
    Polygon best = outline;
    for (size_t i = 0; i < hull.size(); ++i)
      if (Polygon cut = Inside(outline, hull[i], hull[(i + 1) % hull.size()]); AreaOf(cut) < AreaOf(best))
        best = std::move(cut);
    if (AreaOf(outline) - AreaOf(best) < LeastGain) break;
    outline = std::move(best);
  }
  return outline == rectangle ? Polygon() : outline;
}

}  // namespace Pack
