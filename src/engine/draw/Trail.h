#pragma once

#include <vector>

#include "engine/draw/Drawable.h"
#include "engine/draw/Ribbon.h"
#include "engine/draw/SpriteRef.h"

// What a moving object leaves behind for a while. It starts where the object is when first drawn, not where it was
// when it appeared.
class Trail : public Drawable {
 public:
  float Life = 0.5f;  // seconds, in game time
  float Gap = 0.05f;  // between its points, in map units
  float StartWidth = 0.1f, EndWidth = 0;
  Color StartColor, EndColor{1, 1, 1, 0};  // at the object and at the end
  SpriteRef Sprite;
  FIELDS_AFTER(Drawable, Life, Gap, StartWidth, EndWidth, StartColor, EndColor, Sprite)

  void StartAt(Vec2 point);  // forgets where it has been
  void Clear() { past_.clear(); }

  void OnEnable() override;
  void BeforeDraw() override;
  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override { return ribbon_.Bounds(); }

 private:
  struct Past {
    Vec2 At;
    double When;
  };
  std::vector<Past> past_;  // the oldest first
  Ribbon ribbon_;
};
