#pragma once

#include "engine/scene/Event.h"

// What the system tells the game about its own life.
namespace App {
Event<bool>& Paused();  // true when the game goes to the background, false when it comes back
Event<>& Quitting();    // once, while every object still stands

void Background(bool hidden);
void Quit();  // asked for by the player, the window or the system
// From now on a closed terminal and a lost display end the game as `Quit` does, so that it is saved.
void QuitWithSession();
bool Ended();  // the frame loop stops here
}  // namespace App
