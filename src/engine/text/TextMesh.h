#pragma once

#include <memory>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/text/Align.h"

class Texture;
struct TextLayout;

struct TextLook {
  Color Tint;
  float Outline = 0;  // how far it reaches, in the units of the font size
  Color OutlineTint{0, 0, 0, 1};
  eAlign Align = eAlign::MiddleCenter;
  FIELDS(Tint, Outline, OutlineTint, Align)

  bool operator==(const TextLook&) const = default;
};

// A text ready to be drawn at one place: letters at exactly the size they appear, on whole pixels where they stand
// upright on the window.
class TextMesh {
 public:
  // `room` is where the text lies, on the pose; it is larger or smaller than the text.
  void Build(const TextLayout& text, float fontSize, const TextLook& look, const Affine& pose, const Rect& room,
             float pixelsPerUnit);
  void Draw(Painter& painter, const DrawEffect& effect) const;

  bool Outdated() const;  // the letters it shows have left their pages

 private:
  struct Part {
    std::shared_ptr<Texture> Page;
    std::vector<Vertex> Vertices;
    std::vector<uint16_t> Indices;
  };
  Part& PartFor(const std::shared_ptr<Texture>& page);

  std::vector<Part> parts_;
  int revision_ = -1;
};
