#pragma once

#include "engine/draw/Drawable.h"
#include "engine/draw/SpriteRef.h"

ENUMERATION(eSpriteMode, Simple, Sliced, Tiled)

// A sprite in the world, as it is or filling a size of its own.
class SpriteRenderer : public Drawable {
 public:
  SpriteRef Sprite;
  eSpriteMode Mode = eSpriteMode::Simple;
  Vec2 Size;           // in map units; the sprite's own if left out
  Vec2 Pivot{-1, -1};  // as a share of the size; the sprite's own if left out
  bool FlipX = false, FlipY = false;
  FIELDS_AFTER(Drawable, Sprite, Mode, Size, Pivot, FlipX, FlipY)

  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override;

  // What it covers on its own object, in map units, before it is flipped.
  Rect Area() const;
};
