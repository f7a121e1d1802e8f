#pragma once

#include "engine/draw/Drawable.h"
#include "engine/draw/Ribbon.h"
#include "engine/draw/SpriteRef.h"

// A `Line` runs through its points, and blends from one width and colour to another on the way.
class Line : public Drawable {
 public:
  std::vector<Vec2> Points;
  bool InWorld = false;  // With `InWorld` the points are world positions; otherwise they move with the object.
  bool Closed = false;
  float StartWidth = 0.1f, EndWidth = 0.1f;
  Color StartColor, EndColor;
  SpriteRef Sprite;
  FIELDS_AFTER(Drawable, InWorld, Closed, StartWidth, EndWidth, StartColor, EndColor, Sprite)

  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override;

 private:
  Ribbon ribbon_;
};
