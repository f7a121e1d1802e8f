/*
 * Records where the object has been and rebuilds the ribbon from that before each drawing, newest
 * point first.
 */
#include "engine/draw/Trail.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(Trail);

void Trail::OnEnable() {
  Drawable::OnEnable();
  Clear();
}

void Trail::StartAt(Vec2 point) { past_.assign(1, {point, Time::Now()}); }

void Trail::BeforeDraw() {
  const Vec2 here = Host().Position();
  const double now = Time::Now();
  std::erase_if(past_, [&](const Past& past) { return now - past.When >= Life; });
  // This follows the erasing, so `past_` has a point for the `back` below.
  if (past_.empty() || (here - past_.back().At).Length() >= Gap) past_.push_back({here, now});

  ribbon_.Points.clear();
  const auto add = [&](Vec2 at, double when) {
    const float t = Life > 0 ? static_cast<float>(now - when) / Life : 1;
    ribbon_.Points.push_back({at, Lerp(StartWidth, EndWidth, t), Mix(StartColor, EndColor, t) * Tint});
  };
  // Joins the band to an object that has moved less than `Gap` since the last point.
  if (here != past_.back().At) add(here, now);
  for (size_t i = past_.size(); i-- > 0;) add(past_[i].At, past_[i].When);
}

void Trail::Draw(Painter& painter, const Affine&) { ribbon_.Draw(painter, false, Sprite.Get(), Effect); }
