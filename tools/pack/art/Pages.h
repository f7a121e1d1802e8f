#pragma once

#include <vector>

#include "tools/pack/art/Picture.h"

namespace Pack {

// A `Layout` says where pictures lie on the pages of an atlas. It is measured in points, so one layout serves both
// sprite sets.
struct Layout {
  static constexpr int Border = 2;  // A border this wide repeats each picture's outermost points.
  static constexpr int LargestSide = 2048;

  struct Size {
    int Width, Height;
  };
  struct Place {
    int Page = 0, X = 0, Y = 0;
  };
  std::vector<Size> Pages;
  std::vector<Place> Places;

  // `Of` throws if a picture is larger than a page.
  static Layout Of(const std::vector<Size>& pictures, int largestSide = LargestSide);
};

// `Put` copies a picture to its place on a page, with its border around it.
void Put(Picture& page, const Picture& picture, int x, int y, int border);

}  // namespace Pack
