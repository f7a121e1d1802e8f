#pragma once

#include <vector>

#include "tools/pack/art/Picture.h"

namespace Pack {

// Where pictures lie on the pages of an atlas. Measured in points, so one layout serves both sprite sets.
struct Layout {
  static constexpr int Border = 2;  // repeats the outermost points of a picture around it
  static constexpr int LargestSide = 2048;

  struct Size {
    int Width, Height;
  };
  struct Place {
    int Page = 0, X = 0, Y = 0;
  };
  std::vector<Size> Pages;
  std::vector<Place> Places;

  // Throws if one is larger than a page.
  static Layout Of(const std::vector<Size>& pictures);
};

// Copies a picture to its place, its border around it.
void Put(Picture& page, const Picture& picture, int x, int y, int border);

}  // namespace Pack
