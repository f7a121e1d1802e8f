#pragma once

#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

struct FT_FaceRec_;
struct hb_blob_t;
struct hb_font_t;

// A `GlyphImage` tells how much of each pixel a drawn letter covers, rows from the top. `Left` and `Top` lead from the
// pen to the image's corner.
struct GlyphImage {
  int Left = 0, Top = 0, Width = 0, Height = 0;
  std::vector<uint8_t> Covered;
};

// A `Face` is one font file. Measures are shares of the font size.
class Face {
 public:
  // `Open` looks in the game's own folder "Fonts" and among the system's Noto fonts, and gives null if there is no such
  // file.
  static std::unique_ptr<Face> Open(std::string_view file);
  ~Face();

  uint32_t GlyphOf(char32_t letter) const;  // A letter that the face lacks gives 0.
  float Advance(uint32_t glyph) const;
  hb_font_t* Shaper() const { return shaper_; }

  // `shift` moves the glyph right by a part of a pixel; `outline` makes it wider on all sides.
  GlyphImage Draw(uint32_t glyph, float pixels, float shift, float outline) const;

 private:
  Face(hb_blob_t* file, FT_FaceRec_* drawer, hb_font_t* shaper);

  hb_blob_t* file_;
  FT_FaceRec_* drawer_;
  hb_font_t* shaper_;
};
