#pragma once

#include <cstdint>
#include <memory>

#include "engine/base/Math.h"

class Face;
class Texture;

// Letters as they were drawn for one size, kept on pages. When these are full, everything is drawn anew as needed.
class GlyphPages {
 public:
  struct Glyph {
    std::shared_ptr<Texture> Page;  // null for a letter without ink
    Vec2 Corner, Size;              // the lower left corner from the pen, in pixels
    Vec2 UvMin, UvMax;              // v downwards
  };

  // `pixels` is the font size. It and the shift are told apart by quarters of a pixel, outlines too.
  static const Glyph& Find(const Face& face, uint32_t index, float pixels, float shift, float outline);

  // Changes when the pages are emptied: what was found before is out of date, but can still be drawn.
  static int Revision();

  static constexpr int Side = 1024, MostPages = 8;
};
