#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/Graphic.h"

// What of the picture shows while `FillAmount` grows from 0 to 1; the last two turn about the middle from the top.
ENUMERATION(eFill, Whole, FromLeft, FromRight, FromBottom, FromTop, Clockwise, CounterClockwise)

// A sprite on the interface, or a plain rectangle without one.
class UiImage : public Graphic {
 public:
  SpriteRef Sprite;
  SpriteRef Swapped;  // shown in its place while set: widgets show their state with it
  eSpriteMode Mode = eSpriteMode::Simple;
  float PixelsPerUnitMultiplier = 1;  // 2 draws borders and tiles half as large
  bool KeepAspect = false;
  eFill Fill = eFill::Whole;
  float FillAmount = 1;
  float TouchAlpha = 0;  // fingers pass through where the sprite is clearer
  FIELDS_AFTER(Graphic, Sprite, Mode, PixelsPerUnitMultiplier, KeepAspect, Fill, FillAmount, TouchAlpha)

  void Draw(Painter& painter, const Affine& world, Color tint) override;
  Vec2 NativeSize() const override;  // of `Sprite`
  Rect Reach() const override;
  float Needed(int axis) const override;
  bool Covers(Vec2 local) const override;

 private:
  const ::Sprite* Seen() const { return Swapped ? Swapped.Get() : Sprite.Get(); }
  Rect Room() const;  // the rectangle, or what of it a sprite of its own shape fills
  void DrawWhole(Painter& painter, const Affine& world, const Rect& room, Color tint) const;
  void DrawSector(Painter& painter, const Affine& world, const Rect& room, Color tint, float degrees) const;
};
