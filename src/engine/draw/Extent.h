#pragma once

#include "engine/base/Math.h"

// An `Extent` is a bounding box that grows around whatever is added to it.
class Extent {
 public:
  void Add(Vec2 at, float around = 0) {
    lower_ = {std::min(lower_.x, at.x - around), std::min(lower_.y, at.y - around)};
    upper_ = {std::max(upper_.x, at.x + around), std::max(upper_.y, at.y + around)};
  }
  Rect Box() const { return lower_.x <= upper_.x ? Rect::Between(lower_, upper_) : Rect(); }

 private:
  Vec2 lower_{Infinity, Infinity}, upper_{-Infinity, -Infinity};
};
