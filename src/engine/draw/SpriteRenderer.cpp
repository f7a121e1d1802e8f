/*
 * Works out the rectangle of a sprite and hands it to the painter in one of three modes.
 */
#include "engine/draw/SpriteRenderer.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(SpriteRenderer);

Rect SpriteRenderer::Area() const {
  if (!Sprite) return {};
  // Each axis falls back by itself: a sprite 180 points wide without `Size.x` covers 2 map units.
  const Vec2 size{Size.x > 0 ? Size.x : Sprite->Size.x / PointsPerUnit,
                  Size.y > 0 ? Size.y : Sprite->Size.y / PointsPerUnit};
  const Vec2 pivot = Pivot.x < 0 ? Sprite->Pivot : Pivot;
  return Rect::Between(-(size * pivot), size - size * pivot);
}

void SpriteRenderer::Draw(Painter& painter, const Affine& world) {
  if (!Sprite || Tint.a <= 0) return;
  // Turning an axis round mirrors the sprite about its pivot, which lies at the object's origin.
  const Affine pose{FlipX ? -world.X : world.X, FlipY ? -world.Y : world.Y, world.Origin};
  switch (Mode) {
    case eSpriteMode::Simple:
      return painter.Stretched(*Sprite, pose, Area(), Tint, Effect);
    case eSpriteMode::Sliced:
      return painter.Sliced(*Sprite, pose, Area(), 1 / PointsPerUnit, Tint, Effect);
    case eSpriteMode::Tiled:
      return painter.Tiled(*Sprite, pose, Area(), 1 / PointsPerUnit, Tint, Effect);
  }
}

Rect SpriteRenderer::Bounds() const {
  if (!Sprite) return {};
  // The largest overhang in points is scaled by the larger stretch and added on all sides. With 9
  // points over, a 90 x 90 sprite shown at 2 x 1 units grows by 9 * 2 / 90 = 0.2.
  const Vec2 size = Sprite->Size, lower = Sprite->Kept.Min(), upper = Sprite->Kept.Max();
  const Rect area = Area();
  // What hangs over the size is seen too.
  const float over = std::max({0.f, -lower.x, -lower.y, upper.x - size.x, upper.y - size.y}) *
                     std::max({1 / PointsPerUnit, area.width / size.x, area.height / size.y});
  return BoundsOf(Host().World(), Rect::Between(area.Min() - Vec2(over, over), area.Max() + Vec2(over, over)));
}
