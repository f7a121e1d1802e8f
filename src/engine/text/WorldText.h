#pragma once

#include "engine/draw/Drawable.h"
#include "engine/text/TextBlock.h"

// A text in the world; its font size is in map units. `Align` says which side of it lies at the object: "LowerCenter"
// stands above.
class WorldText final : public Drawable, public TextBlock {
 public:
  WorldText() { Style.Size = 0.25f; }

  const TextLayout& Lines() const { return LaidOut(); }

  void Draw(Painter& painter, const Affine& world) override { DrawText(painter, world, {}, Tint, Effect); }
  Rect Bounds() const override;

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Drawable::VisitFields(self, visit);
    TextBlock::VisitFields(self, visit);
  }
};
