/*
 * Finds the world bounds of a text by shifting its size by the alignment's share and widening it
 * for outline and overhang.
 */
#include "engine/text/WorldText.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(WorldText);

Rect WorldText::Bounds() const {
  const TextLayout& lines = Lines();
  const Vec2 size{lines.Width, lines.Height}, margin = Vec2(1, 1) * (Outline + Style.Size / 4);
  const Vec2 lower = -(size * ShareOf(Align));
  return BoundsOf(Host().World(), Rect::Between(lower - margin, lower + size + margin));
}
