#pragma once

#include <vector>

#include "engine/draw/SpriteRenderer.h"

// `Darkness` is a plain sheet of one colour that is thinner around lights, so that what lies there is seen as by day.
// Without a light in view it is drawn as an ordinary sprite.
class Darkness : public SpriteRenderer {
 public:
  struct Light {
    Rect Area;           // The light fills the ellipse in this area of the world.
    float Strength = 1;  // This share of the darkness is gone in the light's middle.
  };
  std::vector<Light> Lights;   // These stay where they are,
  std::vector<Light> Carried;  // and these are set anew each frame.

  void Draw(Painter& painter, const Affine& world) override;

 private:
  void Lighten(const Light& light, const Rect& grid);

  // `left_` holds how much darkness is left at the points of a coarse grid over the view, row by row from the top.
  std::vector<uint8_t> left_;
  std::shared_ptr<Texture> texture_;
};
