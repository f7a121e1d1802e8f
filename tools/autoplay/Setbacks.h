#pragma once

#include <stdexcept>

namespace Autoplay {

// Something has come up that goes before what the player was doing, such as a fight or a dialogue. He keeps no plans,
// so he simply looks again at what is to be done.
struct Interrupted {};

// The player sees no way on. That is a fault of the game or its content until shown otherwise.
struct Stuck : std::runtime_error {
  using runtime_error::runtime_error;
};

}  // namespace Autoplay
