#pragma once

#include <memory>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/text/Align.h"
#include "engine/text/TextLayout.h"

struct TextLook {
  Color Tint, OutlineTint;
  float Outline;  // how far it reaches, in the units of the font size
  eAlign Align;
  Affine Pose;
  Rect Room;  // on the pose; the text may be larger or smaller
  float PixelsPerUnit;

  bool operator==(const TextLook&) const = default;
};

// A text ready to be drawn at one place: letters at exactly the size in which they appear, on whole pixels where they
// stand upright in the window.
class TextMesh {
 public:
  void Build(const TextLayout& text, float fontSize, const TextLook& look);
  // False as well once the pages with its letters were emptied.
  bool Shows(const TextLook& look) const;
  void Draw(Painter& painter, const DrawEffect& effect) const;

 private:
  struct Part {
    std::shared_ptr<Texture> Page;
    std::vector<Vertex> Vertices;
    std::vector<uint16_t> Indices;
  };
  // How letters come from their pages to the window.
  struct Scale {
    float FontSize, Drawn;  // in units, and in pixels on the page
    bool Exact;             // one pixel there is one here
  };

  void PlaceAll(const TextLayout& text, const Scale& scale, float outline);
  void Place(const TextLayout::Glyph& glyph, Vec2 line, const Scale& scale, float outline, Color tint);
  void AddQuad(const std::shared_ptr<Texture>& page, const Affine& pose, const Rect& area, Vec2 uvMin, Vec2 uvMax,
               Color tint);

  TextLook look_;
  std::vector<Part> parts_;
  int revision_ = -1;
};
