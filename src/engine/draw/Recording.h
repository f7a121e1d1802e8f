#pragma once

#include <vector>

#include "engine/draw/Extent.h"
#include "engine/draw/Painter.h"

// A `Recording` is a painter that only remembers its triangles, so that any part of the picture can be drawn again
// later without the drawables. Clips and masks are not remembered.
class Recording final : public Painter {
 public:
  void Triangles(const std::shared_ptr<Texture>& texture, std::span<const Vertex> vertices,
                 std::span<const uint16_t> indices, const DrawEffect& effect) override;
  void Clip(const Affine&, const Rect&) override {}
  void Unclip() override {}
  void Mask(const Sprite&, const Affine&, const Rect&, bool) override {}
  void Unmask() override {}
  const Rect& View() const override;
  float PixelsPerUnit() const override;

  void Clear();
  void Replay(Painter& painter) const;  // Only what lies in the painter's view is drawn.
  Rect Bounds() const { return all_.Box(); }

 private:
  struct Stroke {
    std::shared_ptr<Texture> Page;
    DrawEffect Effect;
    uint32_t FirstVertex, Vertices, FirstIndex, Indices;
  };

  // The strokes' bounds are kept apart from the strokes, since most are read only to skip their stroke.
  std::vector<Rect> bounds_;
  std::vector<Stroke> strokes_;
  std::vector<Vertex> vertices_;
  std::vector<uint16_t> indices_;
  Extent all_;
};
