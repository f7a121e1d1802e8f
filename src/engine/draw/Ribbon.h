#pragma once

#include <span>
#include <vector>

#include "engine/draw/Painter.h"

// A `Ribbon` is a band along points, joined at its corners. Lines and trails are ribbons.
class Ribbon {
 public:
  struct Point {
    Vec2 At;
    float Width;
    Color Tint;
  };
  std::vector<Point> Points;

  // The sprite runs along the ribbon from left to right. Without a clear upper and lower edge, its sides look jagged.
  void Draw(Painter& painter, bool closed, const Sprite* sprite, const DrawEffect& effect);
  Rect Bounds() const;

 private:
  Vec2 Across(size_t at, bool closed) const;

  std::vector<Vertex> vertices_;
  std::vector<uint16_t> indices_;
};
