/*
 * Picks an NPC's action for the current story state and zone, where a row without a zone fits
 * everywhere.
 */
#include "data/npcs/NPCActionInfo.h"

#include "data/Hooks.h"

TABLE(NPCActionInfo);

static const RowIndex byNPC(&NPCActionInfo::NPCID);

const NPCActionInfo* NPC_ACTION_INFO::Get(std::string_view npcID) {
  const auto* const now = byNPC.First(npcID, [](const NPCActionInfo& data) {
    return Hooks::StoryStepState(data.StoryStepID()) == data.StoryStepState &&
           (data.ZoneID.Empty() || data.ZoneID == Hooks::ZoneID());
  });
  // Rows marked "All" come last, and their zone isn't checked.
  return now ? now : byNPC.First(npcID, [](const NPCActionInfo& data) { return data.StoryStepID == "All"; });
}
