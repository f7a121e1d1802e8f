#pragma once

#include <vector>

#include "engine/device/Touch.h"

// A `TouchQueue` collects what happens to fingers or keys between frames, and hands out one phase a frame for each.
class TouchQueue {
 public:
  const std::vector<Touch>& Shown() const { return shown_; }
  const Touch* Find(int finger) const;

  void Add(const Touch& event) { waiting_.push_back(event); }
  void CancelAll();
  void NextFrame();

 private:
  bool Take(const Touch& event);

  std::vector<Touch> shown_, waiting_;
};
