#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

namespace Pack {

// A picture's rows run from the top, red is a pixel's lowest byte, and colours are multiplied by alpha.
struct Picture {
  int Width = 0, Height = 0;
  std::vector<uint32_t> Pixels;

  bool operator==(const Picture&) const = default;
  Picture(int width, int height) : Width(width), Height(height), Pixels(static_cast<size_t>(width) * height) {}
  uint32_t& At(int x, int y) { return Pixels[static_cast<size_t>(y) * Width + x]; }
  uint32_t At(int x, int y) const { return Pixels[static_cast<size_t>(y) * Width + x]; }

  // This is the picture's `Cell`, as the game reads it: the smallest size follows the others, packed by itself.
  struct Bytes {
    std::string Larger, Smallest;
  };
  Bytes Packed() const;
};

// An `Area` is a part of a drawing in whole points, y down.
struct Area {
  int Left = 0, Top = 0, Right = 0, Bottom = 0;

  bool operator==(const Area&) const = default;
  int Width() const { return Right - Left; }
  int Height() const { return Bottom - Top; }
  bool Empty() const { return Right <= Left || Bottom <= Top; }
  Area Grown(int by) const { return {Left - by, Top - by, Right + by, Bottom + by}; }
  Area Within(const Area& o) const {
    return {std::max(Left, o.Left), std::max(Top, o.Top), std::min(Right, o.Right), std::min(Bottom, o.Bottom)};
  }
};

// `svg` is what stands inside the <svg> element. Both functions throw if it is faulty.
Area Extent(std::string_view svg);  // The extent covers at least what can be seen of the drawing.
Picture Render(std::string_view svg, const Area& area, int pixelsPerPoint);

}  // namespace Pack
