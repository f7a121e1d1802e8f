#pragma once

#include "engine/scene/ComponentClass.h"

class UiImage;

// Gives the bar on the same object another colour while it is nearly empty.
class LowBarTint : public Component {
 public:
  float Below = 0.3f;
  Color Tint;
  FIELDS(Below, Tint)

  LowBarTint() { Order(1); }  // Whoever fills the bar comes first.

 private:
  void OnWake() override;
  void OnLateFrame() override;

  Ref<UiImage> bar_;
  Color usual_;
};
