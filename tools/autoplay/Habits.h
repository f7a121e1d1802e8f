#pragma once

namespace Autoplay {

// `Habits` tell one kind of player from another. The defaults are the player by whom the road is balanced.
struct Habits {
  bool Reads = true;     // He takes the time that a person needs for lines and windows.
  bool Thorough = true;  // He searches each zone that he passes, and keeps gear, skills and camp up to date.
  bool Dodges = true, DodgesBosses = true;
};

}  // namespace Autoplay
