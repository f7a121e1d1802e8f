#pragma once

#include "engine/text/TextBlock.h"
#include "engine/ui/Graphic.h"

// A text in its rectangle. Everything it tells about its lines holds for what is set now, without waiting for a frame.
class Label final : public Graphic, public TextBlock {
 public:
  bool Wrap = true;  // at the rectangle's width

  const TextLayout& Lines() const { return LaidOut(); }
  float PreferredWidth() const { return Lines().NaturalWidth; }  // unwrapped
  float PreferredHeight() const { return Lines().Height; }       // at the present width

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
