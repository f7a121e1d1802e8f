#pragma once

#include <functional>
#include <string_view>

#include "save/Records.h"

class TeamChar;
struct UserChar;
struct UserGoliathNPC;

// Who joins and leaves the squad, and how its leader gets into and out of the walker.
namespace GameUtil {

// Whoever is unlocked comes with full health and a whole shield.
Saved<UserChar> UnlockChar(std::string_view charID);
// When the squad is full, the player is asked who makes room, and that window calls back.
void AddTeam(const Saved<UserChar>& c, std::function<void(bool joined)> callback = {});
void SendBaseCamp(Saved<UserChar> c);
void SendBaseCamp(TeamChar* member);

bool IsRidingGoliath();
bool RideGoliath(const Saved<UserGoliathNPC>& walker);
void QuitGoliath(bool isDie);

}  // namespace GameUtil
