#pragma once

#include <vector>

#include "engine/device/Touch.h"

// Tells frame by frame what happened to fingers or keys in between, one phase a frame for each.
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
