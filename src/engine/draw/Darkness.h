#pragma once

#include <vector>

#include "engine/draw/SpriteRenderer.h"

// A plain sheet of one colour that is thinner around lights, so that what lies there is seen as by day. Without a light
// in view it is drawn as the sprite that it is.
class Darkness : public SpriteRenderer {
 public:
  struct Light {
    Rect Area;           // in the world; the light fills the ellipse in it
    float Strength = 1;  // this share of the darkness is gone in its middle
  };
  std::vector<Light> Lights;

  void Draw(Painter& painter, const Affine& world) override;

 private:
  void Lighten(const Light& light, const Rect& grid);

  // How much darkness is left, at the points of a coarse grid over the view, row by row from the top.
  std::vector<uint8_t> left_;
  std::shared_ptr<Texture> texture_;
};
