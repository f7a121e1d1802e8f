#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// An `Image` is a picture in memory. Rows run from the top, red is a pixel's lowest byte, and colours are not
// multiplied by alpha.
struct Image {
  int Width = 0, Height = 0;
  std::vector<uint32_t> Pixels;

  Image() = default;
  Image(int width, int height, uint32_t fill = 0)
      : Width(width), Height(height), Pixels(static_cast<size_t>(width) * height, fill) {}

  uint32_t& At(int x, int y) { return Pixels[static_cast<size_t>(y) * Width + x]; }
  uint32_t At(int x, int y) const { return Pixels[static_cast<size_t>(y) * Width + x]; }

  static std::optional<Image> FromPng(std::string_view bytes);
  std::string ToPng() const;
};
