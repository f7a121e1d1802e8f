#pragma once

#include <string>
#include <vector>

#include "engine/base/Math.h"
#include "tools/pack/art/Picture.h"

namespace Pack {

class Packer;

// A `Drawing` is a sprite as `content/art` hands it over, in points of the drawing, y down. `kit/sprite.py` explains
// the fields.
struct Drawing {
  std::string Name, Svg;
  std::vector<float> Box, Pivot, Border;
  bool Clip = false;
  struct Point {
    std::string Name;
    Vec2 At;
    FIELDS(Name, At)
  };
  std::vector<Point> Points;
  std::vector<std::vector<Vec2>> Blocks;
  FIELDS(Name, Svg, Box, Pivot, Border, Clip, Points, Blocks)
};

// A `Cut` is a drawing rendered in both sizes and trimmed to what can be seen of it.
struct Cut {
  Area Kept;
  Picture Plain{1, 1}, Fine{1, 1};  // `Plain` has 1 pixel a point, and `Fine` has `fine`.

  bool operator==(const Cut&) const = default;
  static Cut Of(const Drawing& drawing, int fine = 2);  // With a `fine` of 1 there is only the plain picture.
};

// `WriteAtlas` renders the drawings, writes "Atlas/NAME.json" with its pictures, and returns the places that it wrote.
// It throws with the name of a bad drawing. The finer set has `fine` pixels a point.
std::vector<std::string> WriteAtlas(Packer& packer, const std::string& name, const std::vector<Drawing>& drawings,
                                    int fine = 2);

}  // namespace Pack
