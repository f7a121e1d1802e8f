#pragma once

#include <gtest/gtest.h>

#include <string>

#include "engine/draw/Image.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"
#include "engine/draw/Window.h"

// Pictures for tests that look at pixels. Colours are written "RRGGBB" or "RRGGBBAA".
inline uint32_t Pixel(uint32_t rgb, uint32_t alpha = 255) {
  return (rgb >> 16 & 255) | (rgb & 0xFF00) | (rgb & 255) << 16 | alpha << 24;
}

inline std::string Hex(uint32_t pixel) {
  char text[10];
  std::snprintf(text, sizeof text, "%02X%02X%02X", pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255);
  if (pixel >> 24 != 255) std::snprintf(text + 6, 4, "%02X", pixel >> 24);
  return text;
}

// One colour, `size` points wide and high.
inline Sprite Block(uint32_t pixel, float size = 10) {
  Sprite sprite;
  sprite.Picture = Texture::From(Image(1, 1, pixel));
  sprite.Size = {size, size};
  sprite.Kept = {0, 0, size, size};
  return sprite;
}

class Drawn : public testing::Test {
 protected:
  void SetUp() override { ASSERT_TRUE(Window::Open("test", 100, 100, false)); }
  void TearDown() override { Window::Close(); }

  // In pixels from the lower left, as the world counts.
  static std::string At(int x, int y) {
    const Image image = Window::Read();
    return Hex(image.At(x, image.Height - 1 - y));
  }
};
