#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

class Texture;

// A sprite is a picture of an atlas. Its measures are points, of which 90 make a map unit and one an interface
// unit; both sprite sets have the same, the larger set only draws them finer.
struct Sprite {
  std::string Name, Collection;      // `Collection` is the name of the sprite's atlas.
  std::shared_ptr<Texture> Picture;  // This is the kept part alone.
  Vec2 Size;                         // The size includes the empty margin.
  Rect Kept;  // The kept part is what the packer didn't trim away, measured from the whole sprite's lower left corner.
  Vec2 Pivot{0.5f, 0.5f};                          // as a share of `Size`
  float Left = 0, Bottom = 0, Right = 0, Top = 0;  // A nine-slice leaves these borders unstretched.
  // The sprite is clear outside `Outline`, a convex polygon of at most `MostCorners` corners in shares of `Kept`. An
  // empty outline stands for all of `Kept`.
  std::vector<Vec2> Outline;
  static constexpr size_t MostCorners = 8;

  struct Point {
    std::string Name;
    Vec2 At;  // from the pivot, in points
  };
  std::vector<Point> Points;
  // `Shapes` is the area that the sprite blocks, in points from the pivot: nothing, a box of four corners, or polygons.
  std::vector<std::vector<Vec2>> Shapes;
  bool IsBox = false;

  static Sprite Of(std::shared_ptr<Texture> whole);  // Each pixel of the texture becomes one point.
  const Vec2* FindPoint(std::string_view name) const;
};

inline constexpr float PointsPerUnit = 90;
