#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

class Face;

struct TextStyle {
  std::string Font = "Sans";
  float Size = 17;
  float LineSpacing = 1;  // times the font's own line height
  FIELDS(Font, Size, LineSpacing)

  bool operator==(const TextStyle&) const = default;
};

// A `TextLayout` is a text set in lines: where each letter stands, and what the whole measures. `<color=#RRGGBB>` or
// `#RRGGBBAA` paints what follows up to `</color>`. Measures are in the units of the font size, from the upper left
// corner, y up.
struct TextLayout {
  static constexpr int OwnColor = -1;

  struct Glyph {
    const Face* From;
    uint32_t Index;
    Vec2 At;  // `At` is the pen's position, with all lines starting at the left edge.
    int Paint;
  };
  struct Line {
    size_t Start;  // The line starts at this byte of the source text.
    size_t FirstGlyph;
    float Width;  // The width leaves out trailing spaces.
    float Baseline;
  };

  std::vector<Glyph> Glyphs;
  std::vector<Line> Lines;  // There is always at least one line.
  std::vector<Color> Paints;
  float Width = 0, Height = 0;
  float NaturalWidth = 0;  // The text would be this wide without wrapping.
  bool CutsWord = false;

  // `Of` wraps where the language allows, and with a dash at a soft hyphen (U+00AD). A word wider than `width` is cut.
  static TextLayout Of(std::string_view text, const TextStyle& style, float width = Infinity);
};
