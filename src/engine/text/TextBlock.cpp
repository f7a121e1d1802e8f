/*
 * Keeps a text's layout and mesh until something they were made from changes. `LaidOut` compares
 * the current fields with the copies from last time and sets the lines anew if they differ;
 * `DrawText` calls it first, since it also clears `placed_`, and then rebuilds the mesh if needed.
 */
#include "engine/text/TextBlock.h"

#include "engine/text/Font.h"

const TextLayout& TextBlock::LaidOut() const {
  const float width = WrapWidth();
  // The room matters just to a shrinking text; for others a change of room must not cost a new
  // layout.
  const Vec2 room = SmallestSize > 0 ? Room() : Vec2();
  if (width_ != width || room_ != room || revision_ != Font::Revision() || text_ != Text || style_ != Style) {
    text_ = Text;
    style_ = Style;
    width_ = width;
    room_ = room;
    size_ = Style.Size;
    revision_ = Font::Revision();
    lines_ = TextLayout::Of(Text, Style, width);
    if (SmallestSize > 0) Shrink();
    placed_ = false;
  }
  return lines_;
}

// The natural width stays that of the full size, or a layout that asks for it would never give the room back.
void TextBlock::Shrink() const {
  constexpr float step = 0.94f, slack = 0.5f;
  const float natural = lines_.NaturalWidth;
  const auto fits = [&] {
    // A single line counts as fitting however high it is, so a low room alone does not shrink it.
    const bool tooHigh = lines_.Lines.size() > 1 && lines_.Height > room_.y + slack;
    return !lines_.CutsWord && !tooHigh && lines_.Width <= room_.x + slack;
  };
  // From 17 the size goes to 15.98, then 15.02 and so on; at `SmallestSize` it stops even if the
  // text still does not fit.
  for (TextStyle smaller = Style; size_ > SmallestSize && !fits();) {
    size_ = smaller.Size = std::max(SmallestSize, size_ * step);
    lines_ = TextLayout::Of(Text, smaller, width_);
  }
  lines_.NaturalWidth = natural;
}

std::vector<std::string> TextBlock::LineTexts() const {
  std::vector<std::string> texts;
  const auto& lines = LaidOut().Lines;
  for (size_t i = 0; i < lines.size(); ++i) {
    // A line reaches to the start of the next one in the source, so its colour tags stay in it.
    const size_t end = i + 1 < lines.size() ? lines[i + 1].Start : Text.size();
    std::string& line = texts.emplace_back(Text, lines[i].Start, end - lines[i].Start);
    std::erase(line, '\n');
  }
  return texts;
}

void TextBlock::DrawText(Painter& painter, const Affine& pose, const Rect& room, Color tint, const DrawEffect& effect) {
  const TextLayout& lines = LaidOut();
  const TextLook look{tint, OutlineTint, Outline, Align, pose, room, painter.PixelsPerUnit()};
  if (!placed_ || !mesh_.Shows(look)) mesh_.Build(lines, size_, look);
  placed_ = true;
  mesh_.Draw(painter, effect);
}
