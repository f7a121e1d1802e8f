#pragma once

#include "engine/draw/Drawable.h"
#include "engine/draw/SpriteRef.h"

ENUMERATION(eSpriteMode, Simple, Sliced, Tiled)

// A `SpriteRenderer` shows a sprite in the world, at the sprite's size or at a size of its own.
class SpriteRenderer : public Drawable {
 public:
  SpriteRef Sprite;
  eSpriteMode Mode = eSpriteMode::Simple;
  Vec2 Size;           // The size is in map units; left out, it is the sprite's own.
  Vec2 Pivot{-1, -1};  // The pivot is a share of the size; left out, it is the sprite's own.
  bool FlipX = false, FlipY = false;
  FIELDS_AFTER(Drawable, Sprite, Mode, Size, Pivot, FlipX, FlipY)

  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override;

  // `Area` is the rectangle that the sprite covers on its object, in map units and before flipping.
  Rect Area() const;
};
