#pragma once

#include <vector>

#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"
#include "engine/ui/UiImage.h"

// The classes in this file are small displays of an amount.

// A `UICountSlider` lets the player pick a count, which it shows as "3/10".
class UICountSlider : public Component {
 public:
  Ref<::Slider> Slider;
  Ref<Label> Count;
  FIELDS(Slider, Count)

  int Value() const;
  void Set(int min, int max, int value);  // The slider is disabled if `value` is out of range.
  void SetValue(int value);
  void SetEnable(bool enabled);
  void OnValueChanged();
  OPERATIONS(OnValueChanged)
};

class UIItemGauge : public Component {
 public:
  Ref<UiImage> Gauge;
  FIELDS(Gauge)

  float Value() const { return Gauge->FillAmount; }
  void Value(float value) { Gauge->FillAmount = value; }
  ::Color Color() const { return Gauge->Tint; }
  void Color(::Color color) { Gauge->Tint = color; }
};

// A `UIDotProgress` shows progress by how many dots of a row are visible.
class UIDotProgress : public Component {
 public:
  std::vector<Ref<UiImage>> Progress;
  bool IsFloor = true;  // With `IsFloor`, only full dots count.
  FIELDS(Progress, IsFloor)

  int Count() const { return static_cast<int>(Progress.size()); }
  float Value() const { return value_; }
  void Value(float value);

 private:
  float value_ = 1;
};

class UIFillWidth : public Component {
 public:
  Ref<UiImage> Fill;
  float Max = 0;  // The fill has this width when it is full.
  FIELDS(Fill, Max)

  float Value = 1;
  void SetFill(float value);
};

// A `UIItemNotification` is a number on something that wants attention.
class UIItemNotification : public Component {
 public:
  Ref<Label> Text;
  FIELDS(Text)

  void SetCount(int count);
};
