/*
 * Turns the points into a ribbon with blended widths and colours, and bounds it by the same pose.
 */
#include "engine/draw/Line.h"

#include "engine/draw/Extent.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Line);

void Line::Draw(Painter& painter, const Affine& world) {
  const Affine pose = InWorld ? Affine() : world;
  // `last` is at least 1, so that a single point doesn't divide by zero. With five points, `t`
  // runs 0, 0.25, 0.5, 0.75, 1.
  const float scale = pose.Y.Length(), last = std::max(static_cast<float>(Points.size()) - 1, 1.f);
  ribbon_.Points.clear();
  for (size_t i = 0; i < Points.size(); ++i) {
    const float t = static_cast<float>(i) / last;
    ribbon_.Points.push_back(
        {pose * Points[i], Lerp(StartWidth, EndWidth, t) * scale, Mix(StartColor, EndColor, t) * Tint});
  }
  ribbon_.Draw(painter, Closed, Sprite.Get(), Effect);
}

Rect Line::Bounds() const {
  const Affine pose = InWorld ? Affine() : Host().World();
  const float margin = std::max(StartWidth, EndWidth) * pose.Y.Length();
  Extent extent;
  for (const Vec2 point : Points) extent.Add(pose * point, margin);
  return extent.Box();
}
