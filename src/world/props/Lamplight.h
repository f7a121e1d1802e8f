#pragma once

#include "engine/draw/SpriteRenderer.h"

// The light of a lamp, a window or a fire of a map. It is drawn over the darkness of the night, and comes and goes
// with it.
class Lamplight : public SpriteRenderer {
 public:
  void BeforeDraw() override;
  void Draw(Painter& painter, const Affine& world) override;
};
