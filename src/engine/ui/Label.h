#pragma once

#include "engine/text/TextBlock.h"
#include "engine/ui/Graphic.h"

// A label shows a text in its rectangle. Its measures always reflect what is set now, without waiting for a frame.
class Label final : public Graphic, public TextBlock {
 public:
  bool Wrap = true;  // The text wraps at the rectangle's width.

  const TextLayout& Lines() const { return LaidOut(); }
  float PreferredWidth() const { return Lines().NaturalWidth; }  // This is the width without wrapping.
  float PreferredHeight() const { return Lines().Height; }       // This is the height at the present width.

  void Draw(Painter& painter, const Affine& world, Color tint) override;
  Vec2 NativeSize() const override { return {PreferredWidth(), PreferredHeight()}; }
  Rect Reach() const override;
  float Needed(int axis) const override { return axis == 0 ? PreferredWidth() : PreferredHeight(); }

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Graphic::VisitFields(self, visit);
    TextBlock::VisitFields(self, visit);
    visit("Wrap", self.Wrap);
  }

 private:
  float WrapWidth() const override { return Wrap ? Area().Size().x : Infinity; }
  Vec2 Room() const override { return Area().Size(); }
};
