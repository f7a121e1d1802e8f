#pragma once

class Play;

namespace Autoplay {

// This makes up the progress of a player who has come to the beginning of a step, from 4 to 14, and enters the world
// with it. The game has to stand at its title. The squad gets that level, with the gear that goes with it.
// Only a `Strong` one also has all the materials that missions ask for.
inline constexpr int Strong = 50;
void TakeShortcut(Play& game, int step, int level);

}  // namespace Autoplay
