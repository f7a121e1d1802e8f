/*
 * Sends each new value through `Set`, which fits it to the range and moves the fill and handle;
 * only `Value`, which touches use, also raises `Change`.
 */
#include "engine/ui/Slider.h"

#include <algorithm>

COMPONENT(Slider);

void Slider::OnPlace() { Set(value_); }

float Slider::Fitted(float value) const {
  if (whole_) value = static_cast<float>(RoundToInt(value));
  // Clamping comes after rounding, so in a range up to 2.5 a whole-number slider turns 2.7 into 3
  // and then 2.5. The inner `max` keeps the bounds in the order `clamp` requires.
  return std::clamp(value, min_, std::max(min_, max_));
}

void Slider::Value(float value) {
  const float before = value_;
  Set(value);
  // Comparing fitted values keeps a drag within the same step silent.
  if (value_ != before) Change(*this);
}

void Slider::Set(float value) {
  value_ = Fitted(value);
  Show();
}

void Slider::Set(float min, float max, float value) {
  min_ = min;
  max_ = max;
  Set(value);
}

void Slider::Show() {
  const float share = Share();
  if (Fill) Fill->Anchors({Fill->Anchors().Min, {share, Fill->Anchors().Max.y}});
  if (Handle) Handle->Anchors({{share, Handle->Anchors().Min.y}, {share, Handle->Anchors().Max.y}});
}

void Slider::OnTouchMove(Vec2 pixel) {
  const Rect area = UiRect::Of(Host())->Area();
  if (area.width <= 0) return;
  const float share = Clamp01((Host().ToLocal(pixel).x - area.x) / area.width);
  Value(min_ + (max_ - min_) * share);
}
