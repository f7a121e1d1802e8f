/*
 * Finds an NPC's animation row by exact grade, and gives null if none matches.
 */
#include "data/npcs/NPCAnimInfo.h"

TABLE(NPCAnimInfo);

static const RowIndex byNPC(&NPCAnimInfo::NPCID);

const NPCAnimInfo* NPC_ANIM_INFO::Get(std::string_view npcID, int grade) {
  return byNPC.First(npcID, [&](const NPCAnimInfo& data) { return data.Grade() == grade; });
}
