#pragma once

#include <string>
#include <vector>

#include "engine/base/Math.h"
#include "tools/pack/art/Picture.h"

namespace Pack {

class Packer;

// A sprite as `content/art` hands it over, in points of the drawing, y down. `kit/sprite.py` explains the fields.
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

// A drawing in both sizes, cut to what is seen of it.
struct Cut {
  Area Kept;
  Picture Plain{1, 1}, Fine{1, 1};  // 1 and 2 pixels a point

  bool operator==(const Cut&) const = default;
  static Cut Of(const Drawing& drawing, bool coarse = false);  // a coarse one has no fine picture
};

// Draws them and writes "Atlas/NAME.json" with its pages; returns what it wrote. Throws with the name of a bad drawing.
// A coarse atlas has no finer pages.
std::vector<std::string> WriteAtlas(Packer& packer, const std::string& name, const std::vector<Drawing>& drawings,
                                    bool coarse = false);

}  // namespace Pack
