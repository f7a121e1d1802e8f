#pragma once

#include <vector>

#include "engine/draw/Drawable.h"
#include "engine/draw/Ribbon.h"
#include "engine/draw/SpriteRef.h"

// A `Trail` is a band that a moving object leaves behind for a while. It starts where the object is when first drawn,
// not where the object appeared.
class Trail : public Drawable {
 public:
  float Life = 0.5f;  // seconds, in game time
  float Gap = 0.05f;  // The trail's points lie this many map units apart.
  float StartWidth = 0.1f, EndWidth = 0;
  Color StartColor, EndColor{1, 1, 1, 0};  // The start is at the object, and the end at the trail's tail.
  SpriteRef Sprite;
  FIELDS_AFTER(Drawable, Life, Gap, StartWidth, EndWidth, StartColor, EndColor, Sprite)

  void StartAt(Vec2 point);  // The trail so far is forgotten.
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
  std::vector<Past> past_;  // The oldest point comes first.
  Ribbon ribbon_;
};
