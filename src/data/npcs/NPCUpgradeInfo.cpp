/*
 * Finds the row for an NPC's grade, and tells what the step costs and whether the story allows it.
 */
#include "data/npcs/NPCUpgradeInfo.h"

#include <cmath>

#include "data/Hooks.h"

TABLE(NPCUpgradeInfo);

static const RowIndex byNPC(&NPCUpgradeInfo::NPCID);

const NPCUpgradeInfo* NPC_UPGRADE_INFO::Get(std::string_view npcID, int grade) {
  return byNPC.First(npcID, [&](const NPCUpgradeInfo& data) { return data.Grade() == grade; });
}

ItemCounts NPC_UPGRADE_INFO::GetMaterials(const NPCUpgradeInfo& data, float ratio) {
  ItemCounts materials;
  // Each count is rounded up by itself, so 5 pieces at a ratio of 0.5 cost 3.
  for (const ItemColumns& material : data.Material)
    SetCount(materials, material.ID(), static_cast<int>(std::ceil(static_cast<float>(material.Count()) * ratio)));
  return materials;
}

bool NPC_UPGRADE_INFO::ConfirmStory(const NPCUpgradeInfo& data) {
  // A row without a story step is open from the start.
  return data.EndStoryStepID.Empty() || Hooks::ConfirmStoryStep(data.EndStoryStepID(), eStoryStepState::End);
}
