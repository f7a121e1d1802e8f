#pragma once

#include "hud/TimedLine.h"

// A line that tells the player what has just become possible to make.
class UIItemProductAlarm : public TimedLine {
 public:
  std::function<void(UIItemProductAlarm&)> Callback;  // It is told when the line has gone.

  UIItemProductAlarm() : TimedLine(72) {}

  void Set(const std::string& text, float duration, std::function<void(UIItemProductAlarm&)> callback);
  void Remove() override;
};
