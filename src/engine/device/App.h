#pragma once

#include "engine/scene/Event.h"

// `App` tells the game when the system pauses or ends it.
namespace App {
Event<bool>& Paused();  // Listeners get true when the game goes to the background, and false when it comes back.
Event<>& Quitting();    // This event is raised once, while every object still exists.

void Background(bool hidden);
inline double Away = 0;  // The game has stood still for so many seconds, in which other clocks went on.
void Quit();             // The player, the window or the system may ask to quit.
// After this call, a closed terminal or a lost display ends the game as `Quit` does, so that progress is saved.
void QuitWithSession();
bool Ended();  // The frame loop stops once this is true.
}  // namespace App
