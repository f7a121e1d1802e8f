#pragma once

#include <functional>

#include "engine/physics/PathFollower.h"

// A `CharPathfinder` walks a character to where it is ordered. The template of every character carries one.
class CharPathfinder : public PathFollower {
 public:
  std::function<void()> EndCallback;  // This is called on arrival.

  void Init(bool use);
  bool IsOverlap() const;        // The character stands inside a wall.
  void AddPath(Vec3 pos) const;  // This has a way searched, and leaves the order as it is.

 protected:
  void OnTargetReached() override;
};
