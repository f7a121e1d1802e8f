#include "engine/text/TextMesh.h"

#include "engine/text/GlyphPages.h"
#include "engine/text/TextLayout.h"

namespace {

constexpr float LargestDrawn = 400;  // pixels; beyond that letters are stretched

// Where letters move and grow freely few sizes do, each stretched to the next.
float NearestStep(float pixels) { return std::min(std::exp2(std::ceil(std::log2(pixels) * 3) / 3), LargestDrawn); }

}  // namespace

bool TextMesh::Outdated() const { return revision_ != GlyphPages::Revision(); }

void TextMesh::Build(const TextLayout& text, float fontSize, const TextLook& look, const Affine& pose, const Rect& room,
                     float pixelsPerUnit) {
  const float pixels = fontSize * pose.Y.Length() * pixelsPerUnit;
  const bool upright = pixelsPerUnit == 1 && pose.X.x > 0 && pose.Y.y > 0 && pose.X.y == 0 && pose.Y.x == 0;
  const bool exact = upright && pixels <= LargestDrawn;
  const float drawn = exact ? pixels : NearestStep(pixels);
  const float outline = look.Outline * drawn / fontSize;
  const Vec2 share = ShareOf(look.Align);
  const float top = room.y + (room.height - text.Height) * share.y + text.Height;

  const auto place = [&](const TextLayout::Glyph& glyph, Vec2 line, float outlined, Color tint) {
    const Vec2 pen = pose * (line + glyph.At);
    const Vec2 whole{std::floor(pen.x * 4 + 0.5f) / 4, std::round(pen.y)};
    const float shift = exact ? whole.x - std::floor(whole.x) : 0;
    const GlyphPages::Glyph& found = GlyphPages::Find(*glyph.From, glyph.Index, drawn, shift, outlined);
    if (!found.Page) return;
    const Affine to = exact ? Affine{{1, 0}, {0, 1}, {std::floor(whole.x), whole.y}}
                            : Affine{pose.X * (fontSize / drawn), pose.Y * (fontSize / drawn), pen};
    Part& part = PartFor(found.Page);
    const auto first = static_cast<uint16_t>(part.Vertices.size());
    const Vec2 lower = found.Corner, upper = found.Corner + found.Size;
    const uint32_t packed = Pack(tint);
    part.Vertices.insert(part.Vertices.end(), {{to * lower, {found.UvMin.x, found.UvMax.y}, packed},
                                               {to * Vec2(upper.x, lower.y), found.UvMax, packed},
                                               {to * upper, {found.UvMax.x, found.UvMin.y}, packed},
                                               {to * Vec2(lower.x, upper.y), found.UvMin, packed}});
    for (const int corner : {0, 1, 2, 0, 2, 3}) part.Indices.push_back(static_cast<uint16_t>(first + corner));
  };
  const auto placeAll = [&](float outlined) {
    for (size_t i = 0; i < text.Lines.size(); ++i) {
      const TextLayout::Line& line = text.Lines[i];
      const size_t end = i + 1 < text.Lines.size() ? text.Lines[i + 1].FirstGlyph : text.Glyphs.size();
      const Vec2 from{room.x + (room.width - line.Width) * share.x, top};
      for (size_t g = line.FirstGlyph; g < end; ++g) {
        const int paint = text.Glyphs[g].Paint;
        const Color own = paint == TextLayout::OwnColor ? look.Tint : text.Paints[paint] * Color{1, 1, 1, look.Tint.a};
        place(text.Glyphs[g], from, outlined, outlined > 0 ? look.OutlineTint.Alpha(look.OutlineTint.a * own.a) : own);
      }
    }
  };

  // Emptied pages take along what was placed before, so once more from the start.
  for (int attempt = 0; attempt < 2; ++attempt) {
    parts_.clear();
    revision_ = GlyphPages::Revision();
    if (outline > 0) placeAll(outline);
    placeAll(0);
    if (!Outdated()) break;
  }
}

TextMesh::Part& TextMesh::PartFor(const std::shared_ptr<Texture>& page) {
  constexpr size_t most = 65532;
  if (parts_.empty() || parts_.back().Page != page || parts_.back().Vertices.size() >= most)
    parts_.push_back({page, {}, {}});
  return parts_.back();
}

void TextMesh::Draw(Painter& painter, const DrawEffect& effect) const {
  for (const Part& part : parts_) painter.Triangles(part.Page, part.Vertices, part.Indices, effect);
}
