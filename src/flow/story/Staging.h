#pragma once

#include <string>

#include "engine/scene/Routine.h"
#include "flow/world/Journey.h"
#include "presentation/windows/UIFade.h"

// These are the steps that all scenes of the story are made of.
namespace Staging {

// While a scene has the world, its controls are gone, the back key does nothing and nobody can hurt the squad. The
// scene holds the world as long as its `Journey` lasts.
void TakeWorld(Journey& scene);
// In the seconds before a scene begins, the squad can still take a gate, or be beaten and carried home, and the player
// may look into his bag. The scene waits for the end of all that.
Routine AwaitWorld_(Journey& scene);

Routine WaitFade_(eFadeType type, float duration);  // The wait is on real time.

// The defaults are for a scene that runs on while its people talk, and that nobody can leave.
struct DialogueManner {
  bool IsPopup = false, IsOverlay = true, IsLockEsc = true;
};
// The dialogue plays below the scene's picture. If it can't be opened, the scene goes on without it.
Routine WaitDialogue_(std::string dialogueID, DialogueManner manner = {});

}  // namespace Staging
