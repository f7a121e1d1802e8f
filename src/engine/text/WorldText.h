#pragma once

#include "engine/draw/Drawable.h"
#include "engine/text/TextBlock.h"

// A `WorldText` is a text in the world, with its font size in map units. `Align` says which side of the text lies at
// the object, so "LowerCenter" stands above the object.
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
