#pragma once

#include <stdexcept>

namespace Autoplay {

// The player can't go on, and the run ends.
struct Stuck : std::runtime_error {
  using runtime_error::runtime_error;
};

// Whatever the player was doing is over, and he decides anew from what he sees. He keeps no plans, so this may be
// thrown in any frame.
struct Interrupted {};

}  // namespace Autoplay
