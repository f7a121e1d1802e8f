#pragma once

#include <string_view>

#include "combat/rules/Landing.h"
#include "data/enums/Story.h"
#include "save/Records.h"

struct NPCUpgradeInfo;
struct UserNPC;

// The basecamp: how its facilities are repaired and improved, and how the squad flies back to it.
namespace GameUtil {

bool IsBaseCamp();

// Opens the repair window for a broken facility, and answers whether it did.
bool ConfirmRepairNPC(std::string_view npcID, eFunction function);
// With `useUpgradeData` the row's story condition must hold and its materials are spent.
bool UpgradeNPC(const Saved<UserNPC>& npc, const NPCUpgradeInfo* data, bool useUpgradeData);

void TakePlaneToBasecamp(eFunction function, eBasecampMoveType moveType);
void TakePlaneToBasecamp(eBasecampMoveType moveType);

}  // namespace GameUtil
