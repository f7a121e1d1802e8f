/*
 * Translates a mask into one pair of painter calls, a cheap clip or a true mask, in map units
 * about its pivot.
 */
#include "engine/draw/SpriteMask.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/Painter.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(SpriteMask);

void SpriteMask::OnEnable() { DrawList::Join(*this); }
void SpriteMask::OnDisable() { DrawList::Leave(*this); }

void SpriteMask::Begin(Painter& painter) const {
  const ::Sprite* const sprite = Sprite.Get();
  const Vec2 size = sprite && Size == Vec2() ? sprite->Size / PointsPerUnit : Size;
  const Rect area = Rect::Between(-(size * Pivot), size - size * Pivot);
  if (Clips())
    painter.Clip(Host().World(), area);
  else
    painter.Mask(sprite ? *sprite : Painter::Blank(), Host().World(), area, Hides);
}

// `Clips` is asked anew, so `Sprite` and `Hides` must stay as they were at `Begin`.
void SpriteMask::End(Painter& painter) const {
  if (Clips())
    painter.Unclip();
  else
    painter.Unmask();
}
