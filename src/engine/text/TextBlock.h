#pragma once

#include "engine/text/TextLayout.h"
#include "engine/text/TextMesh.h"

// The text of a label or of something in the world. It is laid out, and its letters are placed, only when something
// about it has changed.
class TextBlock {
 public:
  std::string Text;
  TextStyle Style;
  float Outline = 0;  // how far it reaches, in the units of the font size
  Color OutlineTint{0, 0, 0, 1};
  eAlign Align = eAlign::MiddleCenter;

  // One text for each line, without its line break.
  std::vector<std::string> LineTexts() const;

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    visit("Text", self.Text);
    TextStyle::VisitFields(self.Style, visit);
    visit("Outline", self.Outline);
    visit("OutlineTint", self.OutlineTint);
    visit("Align", self.Align);
  }

 protected:
  virtual ~TextBlock() = default;

  virtual float WrapWidth() const { return Infinity; }
  const TextLayout& LaidOut() const;
  void DrawText(Painter& painter, const Affine& pose, const Rect& room, Color tint, const DrawEffect& effect);

 private:
  // What the lines were last made from.
  mutable std::string text_;
  mutable TextStyle style_;
  mutable float width_ = -1;
  mutable int revision_ = -1;

  mutable TextLayout lines_;
  mutable bool placed_ = false;  // the letters are those of the lines
  TextMesh mesh_;
};
