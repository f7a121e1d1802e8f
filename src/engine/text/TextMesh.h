#pragma once

#include <memory>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/text/Align.h"
#include "engine/text/TextLayout.h"

struct TextLook {
  Color Tint, OutlineTint;
  float Outline;  // The outline reaches this far, in the units of the font size.
  eAlign Align;
  Affine Pose;
  Rect Room;  // The room is relative to the pose; the text may be larger or smaller.
  float PixelsPerUnit;

  bool operator==(const TextLook&) const = default;
};

// A `TextMesh` is a text ready to be drawn at one place. Its letters have exactly the size in which they appear, and
// lie on whole pixels if they stand upright in the window.
class TextMesh {
 public:
  void Build(const TextLayout& text, float fontSize, const TextLook& look);
  // `Shows` tells whether the mesh was built for this look. It is also false once the glyph pages were emptied.
  bool Shows(const TextLook& look) const;
  void Draw(Painter& painter, const DrawEffect& effect) const;

 private:
  struct Part {
    std::shared_ptr<Texture> Page;
    std::vector<Vertex> Vertices;
    std::vector<uint16_t> Indices;
  };
  // A `Scale` says how letters come from their pages to the window.
  struct Scale {
    float FontSize, Drawn;  // `FontSize` is in units, and `Drawn` in pixels on the page.
    bool Exact;             // At an exact scale, a pixel of the page is a pixel of the window.
  };

  void PlaceAll(const TextLayout& text, const Scale& scale, float outline);
  void Place(const TextLayout::Glyph& glyph, Vec2 line, const Scale& scale, float outline, Color tint);
  void AddQuad(const std::shared_ptr<Texture>& page, const Affine& pose, const Rect& area, Vec2 uvMin, Vec2 uvMax,
               Color tint);

  TextLook look_;
  std::vector<Part> parts_;
  int revision_ = -1;
};
