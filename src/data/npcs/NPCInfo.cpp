/*
 * Resolves how an NPC looks and what it can upgrade. For drones, the skin reported by the hooks
 * decides the resource and changes the scale, and everybody else uses the row's own columns.
 */
#include "data/npcs/NPCInfo.h"

#include "data/GameType.h"
#include "data/Hooks.h"
#include "data/supports/DroneSkinInfo.h"
#include "data/texts/SpriteInfo.h"

TABLE(NPCInfo);

namespace {

std::string SkinOf(const NPCInfo& data) {
  // An empty text means that the row's own look applies, which both callers test for.
  return GameType::IsDrone(data.NPCID()) ? Hooks::DroneSkin(data.NPCID()) : "";
}

}  // namespace

bool NPC_INFO::UseMapIcon(const NPCInfo& data) { return SPRITE_INFO::Valid(data.NPCMapIcon()); }

std::string NPC_INFO::GetUpgradeTarget(std::string_view id) {
  const NPCInfo* const data = Get(id);
  return data ? data->UpgradeTarget() : "";
}

std::vector<std::string> NPC_INFO::GetBAUpgrades(std::string_view id) {
  std::vector<std::string> upgrades;
  if (const NPCInfo* const data = Get(id))
    for (const auto& upgrade : data->BAUpgradeID)
      if (!upgrade.Empty()) upgrades.push_back(upgrade());
  return upgrades;
}

std::string NPC_INFO::GetResource(const NPCInfo& data, int grade) {
  // A grade out of range shows the starting one: with grades 1 to 5, both 0 and 6 become 1.
  if (grade < data.StartGrade() || grade > data.UpgradeMax()) grade = data.StartGrade();
  const std::string skin = SkinOf(data);
  return skin.empty() ? data.NPCResource(grade) : DRONE_SKIN_INFO::GetResource(skin, grade);
}

float NPC_INFO::GetScale(const NPCInfo& data) {
  const std::string skin = SkinOf(data);
  return skin.empty() ? data.Scale : data.Scale * DRONE_SKIN_INFO::GetScale(skin);
}
