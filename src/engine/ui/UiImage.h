#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/Graphic.h"

// `eFill` says how the picture appears while `FillAmount` grows from 0 to 1. The last two turn about the middle,
// starting at the top.
ENUMERATION(eFill, Whole, FromLeft, FromRight, FromBottom, FromTop, Clockwise, CounterClockwise)

// A `UiImage` shows a sprite on the interface, or a plain rectangle if it has no sprite.
class UiImage : public Graphic {
 public:
  SpriteRef Sprite;
  SpriteRef Swapped;  // While `Swapped` is set it shows in place of `Sprite`; widgets show their state with it.
  eSpriteMode Mode = eSpriteMode::Simple;
  float PixelsPerUnitMultiplier = 1;  // A value of 2 draws borders and tiles half as large.
  bool KeepAspect = false;
  eFill Fill = eFill::Whole;
  float FillAmount = 1;
  float TouchAlpha = 0;  // Fingers pass through where the sprite's alpha is below this.
  FIELDS_AFTER(Graphic, Sprite, Mode, PixelsPerUnitMultiplier, KeepAspect, Fill, FillAmount, TouchAlpha)

  void Draw(Painter& painter, const Affine& world, Color tint) override;
  bool IsPlain() const override;
  Vec2 NativeSize() const override;  // The size is that of `Sprite`, never of `Swapped`.
  Rect Reach() const override;
  float Needed(int axis) const override;
  bool Covers(Vec2 local) const override;

 private:
  const ::Sprite* Seen() const { return Swapped ? Swapped.Get() : Sprite.Get(); }
  Rect Room() const;  // `Room` is the rectangle, or the part of it that the sprite fills when it keeps its aspect.
  void DrawWhole(Painter& painter, const Affine& world, const Rect& room, Color tint) const;
  void DrawSector(Painter& painter, const Affine& world, const Rect& room, Color tint, float degrees) const;
};
