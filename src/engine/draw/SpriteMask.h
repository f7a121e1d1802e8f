#pragma once

#include "engine/draw/SpriteRef.h"
#include "engine/scene/Component.h"

class Painter;

// A `SpriteMask` cuts everything on its object and below to a shape, or with `Hides` cuts the shape out of it. Without
// a sprite the shape is a rectangle, which costs next to nothing unless it hides.
class SpriteMask : public Component {
 public:
  SpriteRef Sprite;
  Vec2 Size;  // The size is in map units; left out, it is the sprite's own.
  Vec2 Pivot{0.5f, 0.5f};
  bool Hides = false;
  FIELDS(Sprite, Size, Pivot, Hides)

  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class DrawList;

  bool Clips() const { return !Sprite && !Hides; }
  void Begin(Painter& painter) const;
  void End(Painter& painter) const;
};
