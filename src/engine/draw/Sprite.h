#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

class Texture;

// A picture on an atlas page. Its measures are points, of which 90 make a map unit and one an interface unit; both
// sprite sets have the same, the larger set only draws them finer.
struct Sprite {
  std::string Name, Collection;  // the latter is its atlas
  std::shared_ptr<Texture> Page;
  Vec2 UvMin, UvMax;                               // of the part that was kept, v downwards
  Vec2 Size;                                       // as drawn, with its empty margin
  Rect Kept;                                       // where the kept part lies in it, from its lower left corner
  Vec2 Pivot{0.5f, 0.5f};                          // as a share of `Size`
  float Left = 0, Bottom = 0, Right = 0, Top = 0;  // what a nine-slice leaves unstretched
  // A convex polygon of at most `MostCorners` outside of which it is clear, in shares of `Kept`; empty for all of that.
  std::vector<Vec2> Outline;
  static constexpr size_t MostCorners = 8;

  struct Point {
    std::string Name;
    Vec2 At;  // from the pivot, in points
  };
  std::vector<Point> Points;
  // What it blocks, from the pivot, in points: nothing, a box of four corners, or polygons.
  std::vector<std::vector<Vec2>> Shapes;
  bool IsBox = false;

  static Sprite Of(std::shared_ptr<Texture> whole);  // a point for each pixel
  const Vec2* FindPoint(std::string_view name) const;
};

inline constexpr float PointsPerUnit = 90;
