#pragma once

#include <cstdint>
#include <memory>

#include "engine/base/Math.h"

class Face;
class Texture;

// `GlyphPages` keeps drawn letters, size by size, on texture pages. When the pages are full they are emptied, and
// letters are drawn anew as needed.
class GlyphPages {
 public:
  struct Glyph {
    std::shared_ptr<Texture> Page;  // The page is null for a letter without ink.
    Vec2 Corner, Size;              // `Corner` leads from the pen to the lower left corner. Both are in pixels.
    Vec2 UvMin, UvMax;              // The coordinate v runs downwards.
  };

  // `pixels` is the font size. Size, shift and outline are told apart by quarters of a pixel.
  static const Glyph& Find(const Face& face, uint32_t index, float pixels, float shift, float outline);

  // The revision changes when the pages are emptied. Glyphs found before are then out of date, but can still be drawn.
  static int Revision();

  static constexpr int Side = 1024, MostPages = 8;
};
