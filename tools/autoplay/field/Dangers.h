#pragma once

#include <vector>

#include "engine/base/Math.h"

class EnemyChar;

namespace Autoplay {

// `Dangers` are what threatens the leader at this moment: foes, shots on their way, and ground that is about to burst.
class Dangers {
 public:
  static constexpr float LookAhead = 0.5f;  // seconds

  explicit Dangers(const std::vector<EnemyChar*>& foes);

  // This weighs walking at that speed for the time of `LookAhead`. About 1 is a likely hit.
  float Of(Vec2 velocity) const;

 private:
  struct Danger {
    Vec2 At, Velocity;
    float Reach, Weight;
  };
  void AddShots();

  std::vector<Danger> all_;
};

}  // namespace Autoplay
