#pragma once

class Play;

namespace Autoplay {

inline constexpr int Strong = 50;

// This makes up the progress of a player who has come to the beginning of a step, from 4 to 14, and enters the world
// with it. The game has to stand at its title. The squad gets that level, with the gear that goes with it. A `Strong`
// one has the best gear there is, every skill, and all the materials that missions ask for.
void TakeShortcut(Play& game, int step, int level);

}  // namespace Autoplay
