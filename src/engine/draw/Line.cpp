#include "engine/draw/Line.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(Line);

void Line::BeforeDraw() {
  ribbon_.Points.clear();
  const Affine pose = InWorld ? Affine() : Host().World();
  const float scale = InWorld ? 1 : Host().Scale().y;
  const float last = std::max(static_cast<float>(Points.size()) - 1, 1.f);
  for (size_t i = 0; i < Points.size(); ++i) {
    const float t = static_cast<float>(i) / last;
    ribbon_.Points.push_back(
        {pose * Points[i], Lerp(StartWidth, EndWidth, t) * scale, Mix(StartColor, EndColor, t) * Tint});
  }
}

void Line::Draw(Painter& painter, const Affine&) { ribbon_.Draw(painter, Closed, Sprite.Get(), Effect); }
