#pragma once

#include "engine/text/TextLayout.h"
#include "engine/text/TextMesh.h"

// A `TextBlock` is the text of a label or of something in the world. It is laid out, and its letters are placed, only
// when something about it has changed.
class TextBlock {
 public:
  std::string Text;
  TextStyle Style;
  float SmallestSize = 0;  // The text shrinks down to this size where room is short; with 0 it keeps its size.
  float Outline = 0;       // The outline reaches this far, in the units of the font size.
  Color OutlineTint{0, 0, 0, 1};
  eAlign Align = eAlign::MiddleCenter;

  // `LineTexts` gives one text for each line, without its line break.
  std::vector<std::string> LineTexts() const;

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    visit("Text", self.Text);
    TextStyle::VisitFields(self.Style, visit);
    visit("SmallestSize", self.SmallestSize);
    visit("Outline", self.Outline);
    visit("OutlineTint", self.OutlineTint);
    visit("Align", self.Align);
  }

 protected:
  virtual ~TextBlock() = default;

  virtual float WrapWidth() const { return Infinity; }
  virtual Vec2 Room() const { return {Infinity, Infinity}; }  // A shrinking text has to fit into this room.
  const TextLayout& LaidOut() const;
  void DrawText(Painter& painter, const Affine& pose, const Rect& room, Color tint, const DrawEffect& effect);

 private:
  void Shrink() const;

  // The lines were last made from these values.
  mutable std::string text_;
  mutable TextStyle style_;
  mutable float width_ = -1;
  mutable Vec2 room_;
  mutable int revision_ = -1;

  mutable TextLayout lines_;
  mutable float size_ = 0;       // The lines are set in this font size.
  mutable bool placed_ = false;  // This is true while the mesh matches the lines.
  TextMesh mesh_;
};
