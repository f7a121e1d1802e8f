/*
 * Turns laid out lines into textured triangles, grouped by glyph page. `Build` chooses the size at
 * which letters are drawn, `PlaceAll` aligns the lines in the room, `Place` fetches each glyph and
 * `AddQuad` adds its corners. `Draw` hands over what was built, so a caller asks `Shows` first and
 * builds again if it says no. `Shows` knows nothing of the text itself: after a new layout the
 * caller must build in any case.
 */
#include "engine/text/TextMesh.h"

#include "engine/text/GlyphPages.h"

namespace {

constexpr float LargestDrawn = 400;  // pixels; beyond that letters are stretched

// Where letters move and grow freely few sizes do, each stretched to the next.
float NearestStep(float pixels) { return std::min(std::exp2(std::ceil(std::log2(pixels) * 3) / 3), LargestDrawn); }

// With no turn and no mirroring, a glyph image can be laid on the screen pixel for pixel.
bool IsUpright(const Affine& pose) { return pose.X.x > 0 && pose.Y.y > 0 && pose.X.y == 0 && pose.Y.x == 0; }

}  // namespace

bool TextMesh::Shows(const TextLook& look) const { return revision_ == GlyphPages::Revision() && look_ == look; }

void TextMesh::Build(const TextLayout& text, float fontSize, const TextLook& look) {
  look_ = look;
  const float pixels = fontSize * look.Pose.Y.Length() * look.PixelsPerUnit;
  const bool exact = look.PixelsPerUnit == 1 && IsUpright(look.Pose) && pixels <= LargestDrawn;
  const Scale scale{fontSize, exact ? pixels : NearestStep(pixels), exact};
  // Emptied pages take along what was placed before, so once more from the start.
  for (int attempt = 0; attempt < 2 && (attempt == 0 || revision_ != GlyphPages::Revision()); ++attempt) {
    parts_.clear();
    // The revision is noted before placing, so pages emptied meanwhile show as a difference. If
    // that happens in the second attempt too, `Shows` stays false and the next drawing builds
    // again.
    revision_ = GlyphPages::Revision();
    if (pixels <= 0) return;
    // Outlines of all letters go first, so that none covers a neighbouring letter. The width is
    // converted to drawn pixels: 2 at font size 20, drawn at 40, becomes 4.
    if (look.Outline > 0) PlaceAll(text, scale, look.Outline * scale.Drawn / fontSize);
    PlaceAll(text, scale, 0);
  }
}

void TextMesh::PlaceAll(const TextLayout& text, const Scale& scale, float outline) {
  const Vec2 share = ShareOf(look_.Align);
  // This is the text's upper edge: in a room from 0 to 100, a text 40 high in the middle has it at
  // 0 + 60 * 0.5 + 40 = 70.
  const float top = look_.Room.y + (look_.Room.height - text.Height) * share.y + text.Height;
  for (size_t i = 0; i < text.Lines.size(); ++i) {
    const TextLayout::Line& line = text.Lines[i];
    const size_t end = i + 1 < text.Lines.size() ? text.Lines[i + 1].FirstGlyph : text.Glyphs.size();
    const Vec2 from{look_.Room.x + (look_.Room.width - line.Width) * share.x, top};
    for (size_t g = line.FirstGlyph; g < end; ++g) {
      const TextLayout::Glyph& glyph = text.Glyphs[g];
      Color tint = look_.Tint;
      // A colour from a tag replaces the tint but keeps its alpha, so painted words fade along
      // with the rest.
      if (glyph.Paint != TextLayout::OwnColor) tint = text.Paints[glyph.Paint] * Color{1, 1, 1, tint.a};
      if (outline > 0) tint = look_.OutlineTint.Alpha(look_.OutlineTint.a * tint.a);
      Place(glyph, from, scale, outline, tint);
    }
  }
}

void TextMesh::Place(const TextLayout::Glyph& glyph, Vec2 line, const Scale& scale, float outline, Color tint) {
  const Affine& pose = look_.Pose;
  // Glyph images are measured in drawn pixels, and this factor leads back to the units of the font
  // size.
  Affine to{pose.X * (scale.FontSize / scale.Drawn), pose.Y * (scale.FontSize / scale.Drawn), pose * (line + glyph.At)};
  float shift = 0;
  if (scale.Exact) {
    // An x of 12.3 becomes 12.25: the quad goes to the whole pixel 12, and the glyph is drawn with
    // a shift of 0.25. The height is rounded to whole pixels, which keeps baselines sharp.
    const float x = std::round(to.Origin.x * 4) / 4;
    shift = x - std::floor(x);
    to = {{1, 0}, {0, 1}, {std::floor(x), std::round(to.Origin.y)}};
  }
  const GlyphPages::Glyph& found = GlyphPages::Find(*glyph.From, glyph.Index, scale.Drawn, shift, outline);
  if (found.Page)
    AddQuad(found.Page, to, Rect::Between(found.Corner, found.Corner + found.Size), found.UvMin, found.UvMax, tint);
}

void TextMesh::AddQuad(const std::shared_ptr<Texture>& page, const Affine& pose, const Rect& area, Vec2 uvMin,
                       Vec2 uvMax, Color tint) {
  // Four more corners after 65532 would still end at index 65535, the largest that 16 bits hold.
  constexpr size_t most = 65532;  // that indices can count
  // Only the last part is considered, even if an earlier one has the same page, so that quads are
  // drawn in the order they were added.
  if (parts_.empty() || parts_.back().Page != page || parts_.back().Vertices.size() >= most)
    parts_.push_back({page, {}, {}});
  auto& [_, vertices, indices] = parts_.back();
  const auto first = static_cast<uint16_t>(vertices.size());
  const Vec2 lower = area.Min(), upper = area.Max();
  const uint32_t packed = Pack(tint);
  // Since v runs downwards, the lower corners take `uvMax.y`.
  vertices.insert(vertices.end(), {{pose * lower, {uvMin.x, uvMax.y}, packed},
                                   {pose * Vec2(upper.x, lower.y), uvMax, packed},
                                   {pose * upper, {uvMax.x, uvMin.y}, packed},
                                   {pose * Vec2(lower.x, upper.y), uvMin, packed}});
  for (const int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(static_cast<uint16_t>(first + corner));
}

void TextMesh::Draw(Painter& painter, const DrawEffect& effect) const {
  for (const Part& part : parts_) painter.Triangles(part.Page, part.Vertices, part.Indices, effect);
}
