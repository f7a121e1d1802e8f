#include "engine/ui/Label.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(Label);

// A text larger than its rectangle sticks out on some sides, and letters a little even out of their line.
Rect Label::Reach() const {
  const Rect area = Area().Area();
  const TextLayout& lines = Lines();
  const Vec2 over{std::max(lines.Width - area.width, 0.f), std::max(lines.Height - area.height, 0.f)};
  return Rect::Around(area.Center(), area.Size() + over * 2 + Vec2(1, 1) * (Style.Size + 2 * Outline));
}

void Label::Draw(Painter& painter, const Affine& world, Color tint) {
  DrawText(painter, world, Area().Area(), tint, Effect);
}
