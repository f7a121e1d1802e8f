#pragma once

#include "tools/autoplay/body/Hands.h"

namespace Autoplay {

// The `Scholar` spends skill points and claims goals. Each answer is false if there was nothing to do.
class Scholar {
 public:
  explicit Scholar(Hands& hands) : hands_(hands) {}

  bool Learn();
  bool ClaimGoals();

 private:
  Hands& hands_;
};

}  // namespace Autoplay
