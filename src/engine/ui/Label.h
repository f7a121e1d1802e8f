#pragma once

#include "engine/text/TextLayout.h"
#include "engine/text/TextMesh.h"
#include "engine/ui/Graphic.h"

// A text in its rectangle. Everything it tells about its lines holds for what is set now, without waiting for a frame.
class Label final : public Graphic {
 public:
  std::string Text;
  TextStyle Style;
  bool Wrap = true;  // at the rectangle's width
  float Outline = 0;
  Color OutlineTint{0, 0, 0, 1};
  eAlign Align = eAlign::MiddleCenter;

  const TextLayout& Lines() const;
  // One text for each line, without its line break.
  std::vector<std::string> LineTexts() const;

  float PreferredWidth() const { return Lines().NaturalWidth; }  // unwrapped
  float PreferredHeight() const { return Lines().Height; }       // at the present width

  void Draw(Painter& painter, const Affine& world, Color tint) override;
  Vec2 NativeSize() const override { return {PreferredWidth(), PreferredHeight()}; }
  Rect Reach() const override;
  float Needed(int axis) const override { return axis == 0 ? PreferredWidth() : PreferredHeight(); }

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Graphic::VisitFields(self, visit);
    visit("Text", self.Text);
    TextStyle::VisitFields(self.Style, visit);
    visit("Wrap", self.Wrap);
    visit("Outline", self.Outline);
    visit("OutlineTint", self.OutlineTint);
    visit("Align", self.Align);
  }

 private:
  // What the lines, and then the letters, were last made from.
  struct Source {
    std::string Text;
    TextStyle Style;
    float Width = -1;
    int Revision = -1;
  };
  struct Place {
    Affine World;
    Rect Room;
    TextLook Look;
    int Lines = -1;
  };

  mutable Source source_;
  mutable TextLayout lines_;
  mutable int laidOut_ = 0;  // how often
  Place place_;
  TextMesh mesh_;
};
