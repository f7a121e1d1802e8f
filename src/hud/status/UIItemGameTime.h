#pragma once

#include <optional>

#include "engine/scene/ComponentClass.h"

class Label;
class UiImage;

// The clock tells how long the day or the night still lasts.
class UIItemGameTime : public Component {
 public:
  Ref<UiImage> DayIcon;
  Ref<Label> TimeText;
  Ref<UiImage> Crack;  // shown while the clock is broken
  FIELDS(DayIcon, TimeText, Crack)

  void UpdateDay();

 private:
  void OnFrame() override;

  std::optional<int> shownSeconds_;
};
