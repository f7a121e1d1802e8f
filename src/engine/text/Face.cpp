/*
 * Opens a font file for two libraries that work on the same bytes: HarfBuzz finds and measures
 * glyphs, FreeType draws them. `Face::Open` gets the bytes, makes both handles and passes them to
 * a `Face`, which releases them at its end. `Draw` sets the size on the FreeType handle each time,
 * so its result hangs on no earlier call, but two calls on one face must not overlap.
 */
#include "engine/text/Face.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H
#include <hb-ot.h>

#include <string>

#include "engine/base/Resources.h"

namespace {

constexpr int Em = 1 << 16;  // the shaper counts in whole numbers

// FreeType is set up at the first call, and the one handle then serves every face until the
// program ends.
FT_Library Library() {
  static const FT_Library library = [] {
    FT_Library made = nullptr;
    FT_Init_FreeType(&made);
    return made;
  }();
  return library;
}

// The large Noto files are mapped, so only what is shown of them is ever read.
hb_blob_t* ReadFile(std::string_view file) {
  if (auto bytes = Resources::Read("Fonts/" + std::string(file))) {
    // The blob points at these bytes without a copy, so the string moves to the heap and is
    // deleted by the callback when the blob's last reference goes.
    auto* const kept = new std::string(std::move(*bytes));
    return hb_blob_create(kept->data(), static_cast<unsigned>(kept->size()), HB_MEMORY_MODE_READONLY, kept,
                          [](void* text) { delete static_cast<std::string*>(text); });
  }
  for (const char* folder : {"/usr/share/fonts/truetype/noto/", "/usr/share/fonts/opentype/noto/"})
    if (hb_blob_t* const found = hb_blob_create_from_file_or_fail((folder + std::string(file)).c_str())) return found;
  return nullptr;
}

// Hinting puts stems on whole pixels, but would tear letters apart that are made of overlapping pieces.
bool Load(FT_Face drawer, uint32_t glyph) {
  // Whether pieces overlap is known only once the glyph is loaded, so such a glyph is loaded a
  // second time, without hinting.
  if (FT_Load_Glyph(drawer, glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) != 0) return false;
  if (!(drawer->glyph->outline.flags & FT_OUTLINE_OVERLAP)) return true;
  return FT_Load_Glyph(drawer, glyph, FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING) == 0;
}

}  // namespace

Face::Face(hb_blob_t* file, FT_FaceRec_* drawer, hb_font_t* shaper) : file_(file), drawer_(drawer), shaper_(shaper) {}

Face::~Face() {
  // FreeType and HarfBuzz read from the blob's memory, so the blob goes last.
  hb_font_destroy(shaper_);
  FT_Done_Face(drawer_);
  hb_blob_destroy(file_);
}

std::unique_ptr<Face> Face::Open(std::string_view file) {
  hb_blob_t* const blob = ReadFile(file);
  if (!blob) return nullptr;
  unsigned size = 0;
  const char* const bytes = hb_blob_get_data(blob, &size);
  FT_Face drawer = nullptr;
  // Both libraries take face 0 of the file, which matters for a collection (.ttc): glyph numbers
  // from the shaper must mean the same glyphs to the drawer.
  if (FT_New_Memory_Face(Library(), reinterpret_cast<const FT_Byte*>(bytes), size, 0, &drawer) != 0) {
    hb_blob_destroy(blob);
    return nullptr;
  }
  hb_face_t* const face = hb_face_create(blob, 0);
  hb_font_t* const shaper = hb_font_create(face);
  // The font holds its own reference to the face, so this gives up just the local one.
  hb_face_destroy(face);
  hb_font_set_scale(shaper, Em, Em);
  return std::unique_ptr<Face>(new Face(blob, drawer, shaper));
}

uint32_t Face::GlyphOf(char32_t letter) const {
  hb_codepoint_t glyph = 0;
  return hb_font_get_nominal_glyph(shaper_, letter, &glyph) ? glyph : 0;
}

// An advance of 32768 becomes 0.5, half the font size.
float Face::Advance(uint32_t glyph) const { return hb_font_get_glyph_h_advance(shaper_, glyph) / float(Em); }

GlyphImage Face::Draw(uint32_t glyph, float pixels, float shift, float outline) const {
  GlyphImage image;
  // FreeType counts in 64ths of a point, and at 72 dots per inch a point is a pixel: 17 pixels are
  // passed as 1088.
  FT_Set_Char_Size(drawer_, 0, static_cast<FT_F26Dot6>(pixels * 64), 72, 72);
  FT_Glyph drawn = nullptr;
  if (!Load(drawer_, glyph) || FT_Get_Glyph(drawer_->glyph, &drawn) != 0) return image;
  if (outline > 0) {
    FT_Stroker stroker = nullptr;
    FT_Stroker_New(Library(), &stroker);
    FT_Stroker_Set(stroker, static_cast<FT_Fixed>(outline * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND,
                   0);
    // This takes the outer border, which is a filled, wider letter and not a ring, and frees the
    // glyph it replaces.
    FT_Glyph_StrokeBorder(&drawn, stroker, false, true);
    FT_Stroker_Done(stroker);
  }
  FT_Vector origin{static_cast<FT_Pos>(shift * 64), 0};
  if (FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, &origin, true) == 0) {
    const auto* const made = reinterpret_cast<FT_BitmapGlyph>(drawn);
    const FT_Bitmap& bitmap = made->bitmap;
    image = {made->left, made->top, static_cast<int>(bitmap.width), static_cast<int>(bitmap.rows), {}};
    for (int row = 0; row < image.Height; ++row) {
      // Rows in the bitmap lie `pitch` bytes apart, which can be more than the width, so they are
      // copied one by one.
      const uint8_t* const from = bitmap.buffer + row * bitmap.pitch;
      image.Covered.insert(image.Covered.end(), from, from + image.Width);
    }
  }
  FT_Done_Glyph(drawn);
  return image;
}
