/*
 * Turns amounts into small displays: a slider with a count, a row of dots, a bar's width and a
 * number badge. The setters write straight to the widgets they refer to, while the slider's text
 * is rewritten by `OnValueChanged`.
 */
#include "presentation/windows/UIGauges.h"

#include <algorithm>
#include <cmath>

#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "core/view/Layout.h"

COMPONENT(UICountSlider);
COMPONENT(UIItemGauge);
COMPONENT(UIDotProgress);
COMPONENT(UIFillWidth);
COMPONENT(UIItemNotification);

int UICountSlider::Value() const { return static_cast<int>(Slider->Value()); }

void UICountSlider::Set(int min, int max, int value) {
  // A value outside the range, such as 5 in 1 to 3, gives a disabled slider that reads "0/0".
  const bool fits = min <= value && value <= max;
  fits ? Slider->Set(static_cast<float>(min), static_cast<float>(max), static_cast<float>(value))
       : Slider->Set(0, 0, 0);
  SetEnable(fits);
  OnValueChanged();
}

void UICountSlider::SetValue(int value) { Slider->Value(static_cast<float>(value)); }

void UICountSlider::SetEnable(bool enabled) {
  Slider->Interactable(enabled);
  if (Count) Count->Filter = Slider->Look(enabled ? eWidgetState::Normal : eWidgetState::Disabled).Tint;
}

void UICountSlider::OnValueChanged() {
  if (Count) Count->Text = Format("{0}/{1}", Value(), static_cast<int>(Slider->Max()));
}

void UIDotProgress::Value(float value) {
  value = std::clamp(value, 0.f, 1.f);
  if (value == value_) return;
  value_ = value;
  // A share such as 0.6 isn't exact, which must not cost or add a dot.
  const float dots = std::round(value * static_cast<float>(Count()) * 1000) / 1000;
  // With 5 dots, a value of 0.5 gives 2.5, so 2 dots show with `IsFloor` and 3 without.
  const int shown = static_cast<int>(IsFloor ? std::floor(dots) : std::ceil(dots));
  for (int i = 0; i < Count(); ++i) Util::SetActive(Progress[static_cast<size_t>(i)], i < shown);
}

void UIFillWidth::SetFill(float value) {
  Value = value;
  // A `Max` of 200 and a value of 0.25 give a width of 50; the value isn't clamped.
  if (Fill) Extension::SetWidth(*Fill, Max * Value);
}

void UIItemNotification::SetCount(int count) {
  Util::SetActive(this, count > 0);
  if (Text) Text->Text = std::to_string(count);
}
