#pragma once

#include <functional>
#include <string_view>

#include "data/enums/Story.h"

class GatheringObject;
class INPC;
class InteractionObj;

// What happens when the player uses something on the map or picks a function in a dialogue.
namespace GameUtil {

// `end` runs when the player is free to do something else again.
void OnInteraction(InteractionObj* obj, std::function<void()> end);
void OnInteractionGatheringObj(GatheringObject* g, std::function<void()> end);
void OnInteractionNPC(INPC* npc);

// A broken facility opens the repair window in place of its function.
void OnFunction(eFunction function, std::string_view npcID);
// The world's start goes on with the first launch if the game was left between the player's consent and the first words
// on arrival.
void ResumeFirstLaunch();

}  // namespace GameUtil
