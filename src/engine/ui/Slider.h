#pragma once

#include "engine/ui/Widget.h"

// A slider holds a value that a finger drags along the rectangle.
class Slider : public Widget {
 public:
  // `Fill` stretches up to the value, and `Handle` stands on it. Both lie directly below the slider.
  Ref<UiRect> Fill, Handle;
  Action Change;

  float Min() const { return min_; }
  float Max() const { return max_; }
  float Value() const { return value_; }
  void Value(float value);  // The value is kept within the range, and `Change` is raised if it differs.
  void Set(float value);    // `Set` doesn't raise `Change`.
  void Set(float min, float max, float value);
  float Share() const { return max_ > min_ ? (value_ - min_) / (max_ - min_) : 0; }

  bool KeepsDrag() const override { return true; }

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Widget::VisitFields(self, visit);
    visit("Fill", self.Fill);
    visit("Handle", self.Handle);
    visit("Change", self.Change);
    visit("Min", self.min_);
    visit("Max", self.max_);
    visit("Value", self.value_);
    visit("Whole", self.whole_);
  }

 protected:
  void OnPlace() override;
  void OnTouchDown(Vec2 pixel) override { OnTouchMove(pixel); }
  void OnTouchMove(Vec2 pixel) override;

 private:
  float Fitted(float value) const;
  void Show();

  float min_ = 0, max_ = 1, value_ = 0;
  bool whole_ = false;
};
