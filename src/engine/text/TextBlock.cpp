#include "engine/text/TextBlock.h"

#include "engine/text/Font.h"

const TextLayout& TextBlock::LaidOut() const {
  const float width = WrapWidth();
  if (width_ != width || revision_ != Font::Revision() || text_ != Text || style_ != Style) {
    text_ = Text;
    style_ = Style;
    width_ = width;
    revision_ = Font::Revision();
    lines_ = TextLayout::Of(Text, Style, width);
    placed_ = false;
  }
  return lines_;
}

std::vector<std::string> TextBlock::LineTexts() const {
  std::vector<std::string> texts;
  const auto& lines = LaidOut().Lines;
  for (size_t i = 0; i < lines.size(); ++i) {
    const size_t end = i + 1 < lines.size() ? lines[i + 1].Start : Text.size();
    std::string& line = texts.emplace_back(Text, lines[i].Start, end - lines[i].Start);
    std::erase(line, '\n');
  }
  return texts;
}

void TextBlock::DrawText(Painter& painter, const Affine& pose, const Rect& room, Color tint, const DrawEffect& effect) {
  const TextLayout& lines = LaidOut();
  const TextLook look{tint, OutlineTint, Outline, Align, pose, room, painter.PixelsPerUnit()};
  if (!placed_ || !mesh_.Shows(look)) mesh_.Build(lines, Style.Size, look);
  placed_ = true;
  mesh_.Draw(painter, effect);
}
