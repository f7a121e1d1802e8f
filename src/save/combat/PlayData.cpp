/*
 * Brings the bonuses of the squad together in one SquadValue, so that readers get a ready number
 * instead of a sum over the team. UpdateSquadValue replaces the values that depend on the members,
 * and Init sets up the weapons for grenades and launchers. The getters for what remains compare a
 * stored limit with what the inventory holds at that moment.
 */
#include "save/combat/PlayData.h"

#include <algorithm>

#include "data/GameType.h"
#include "data/Hooks.h"
#include "data/texts/CommonInfo.h"
#include "save/combat/Hooks.h"
#include "save/facade/USER.h"

// The assignment runs when the program starts, long before a squad exists. Until there is a
// PlayData, the answer is a default bonus.
static const auto gathering = Hooks::Gathering = [] {
  if (!PlayData::IsValid()) return Hooks::GatheringBonus();
  const PlayData::SquadValue& squad = PlayData::SquadInst();
  return Hooks::GatheringBonus{squad.MaterialDrop, squad.FoodDrop, squad.BulletDrop};
};

void PlayData::UpdateSquadValue() {
  const auto sum = [](eOptionType type) { return Hooks::TeamValue(type, false); };
  // Drone skins count only in the stats that are read through this helper.
  const auto withDrones = [](eOptionType type) { return Hooks::TeamValue(type, true); };
  // A limit is the common base plus the rounded sum of the team: a base of 20 and a sum of 5 give
  // 25.
  const auto most = [&](std::string_view id, eOptionType type) {
    return COMMON_INFO::GetValue<int>(id) + Rounded<int>(sum(type));
  };
  using enum eOptionType;
  Squad.InvenSlotMax =
      most("InvenSlotMax", InvenSlotMax) + USER::Data().GetDroneSkillValue<int>(eDroneSkill::InvenSlot);
  Squad.GrenadeMax = most("GrenadeMax", GrenadeMax);
  Squad.MaterialDrop = withDrones(SquadMaterialDrop);
  Squad.FoodDrop = sum(SquadFoodDrop);
  Squad.BulletDrop = sum(SquadBulletDrop);
  Squad.RecoveryRate = sum(SquadRecoveryRate);
  Squad.MinimapDiscovery = sum(MinimapDiscovery);
  Squad.DroneScanTime = withDrones(DroneScanTime);
  Squad.HGCoolTime = sum(HGCoolTime);
  Squad.GatheringSpeed = withDrones(GatheringSpeed);
  Squad.FoodBuff = sum(SquadFoodBuff);
  Squad.SkillCoolTime = sum(SquadSkillCoolTime);
  Squad.FindSupplies = sum(FindSupplies);
  Squad.FishingBonus = Rounded<int>(sum(FishingBonus));
  Squad.AttackHeliDuration = sum(AttackHeliDuration);
  Squad.BigfootDamageBonus = sum(BigfootDamageBonus);
  Squad.BigfootDefense = sum(BigfootDefense);
  Squad.GLCount = Hooks::TeamGLCount();
  Squad.GLCoolTime = sum(GLCoolTime);
}

void PlayData::SquadValue::Init() {
  GrenadeFireData->Set(GameType::GrenadeID);
  GL_N_FireData->Set(GameType::GL_N_ID);
  GL_H_FireData->Set(GameType::GL_H_ID);
  // The flags are cleared after Set, so that Set has no chance to put them back.
  GL_N_FireData->UseControl = GL_H_FireData->UseControl = false;
}

// The limit can fall below what is already carried: with 20 slots and 23 in use, 0 remain, not -3.
int PlayData::SquadValue::InvenSlotRemain() const { return std::max(0, InvenSlotMax - USER::Inventory().ShowCount()); }

int PlayData::SquadValue::GrenadeCur() const {
  return USER::Inventory().GetTotalBullet(GameType::GrenadeID, eStorageType::Inventory);
}

int PlayData::SquadValue::GrenadeRemain() const { return std::max(0, GrenadeMax - GrenadeCur()); }

const FireData::Shared& PlayData::SquadValue::GetGL(std::string_view itemID) const {
  return itemID == GameType::GL_PartGen5 ? GL_H_FireData : GL_N_FireData;
}
