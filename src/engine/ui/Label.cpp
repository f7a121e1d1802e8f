#include "engine/ui/Label.h"

#include <algorithm>

#include "engine/scene/ComponentClass.h"
#include "engine/text/Font.h"

COMPONENT(Label);

const TextLayout& Label::Lines() const {
  const float width = Wrap ? Area().Size().x : Infinity;
  if (source_.Width != width || source_.Revision != Font::Revision() || source_.Text != Text ||
      source_.Style != Style) {
    source_ = {Text, Style, width, Font::Revision()};
    lines_ = TextLayout::Of(Text, Style, width);
    ++laidOut_;
  }
  return lines_;
}

std::vector<std::string> Label::LineTexts() const {
  std::vector<std::string> texts;
  const auto& lines = Lines().Lines;
  for (size_t i = 0; i < lines.size(); ++i) {
    const size_t end = i + 1 < lines.size() ? lines[i + 1].Start : Text.size();
    std::string& line = texts.emplace_back(Text, lines[i].Start, end - lines[i].Start);
    std::erase(line, '\n');
  }
  return texts;
}

// A text larger than its rectangle sticks out on some sides, and letters a little even out of their line.
Rect Label::Reach() const {
  const Rect area = Area().Area();
  const TextLayout& lines = Lines();
  const float margin = Style.Size / 2 + Outline;
  return Rect::Around(area.Center(), Vec2(std::max(area.width, 2 * lines.Width - area.width),
                                          std::max(area.height, 2 * lines.Height - area.height)) +
                                         Vec2(margin, margin) * 2);
}

void Label::Draw(Painter& painter, const Affine& world, Color tint) {
  const TextLayout& lines = Lines();
  const Place now{world, Area().Area(), {tint, Outline, OutlineTint, Align}, laidOut_};
  const Affine& old = place_.World;
  const bool stays = old.X == world.X && old.Y == world.Y && old.Origin == world.Origin && place_.Room == now.Room;
  if (!stays || place_.Look != now.Look || place_.Lines != now.Lines || mesh_.Outdated()) {
    mesh_.Build(lines, Style.Size, now.Look, world, now.Room, painter.PixelsPerUnit());
    place_ = now;
  }
  mesh_.Draw(painter, Effect);
}
