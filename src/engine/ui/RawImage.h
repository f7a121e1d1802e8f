#pragma once

#include <memory>

#include "engine/ui/Graphic.h"

// A `RawImage` shows any texture on the interface: what a camera has drawn, a map, a portrait.
class RawImage final : public Graphic {
 public:
  std::shared_ptr<Texture> Picture;

  void Draw(Painter& painter, const Affine& world, Color tint) override;
  Vec2 NativeSize() const override;
};
