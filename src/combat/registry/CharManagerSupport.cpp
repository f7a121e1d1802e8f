/*
 * Creates and removes the units that support the squad, namely its drones and the tactical units.
 * Both are made in the same way: a saved record and its grade lead to a monster row, and
 * `CreateUnit` makes a character of the wanted class from it. `CheckDrone` fills `Drones` with
 * those that are lacking, and `LoseWalkerDrone` and `DespawnDrones` empty it again. A tactical
 * unit is only handed to the caller and isn't entered in `Drones`.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Basecamp.h"
#include "core/view/Cameras.h"
#include "data/monsters/MonsterInfo.h"
#include "data/supports/DroneSkinInfo.h"
#include "data/supports/DroneStatInfo.h"
#include "data/supports/TacticalInfo.h"
#include "presentation/camera/CameraUtil.h"
#include "save/facade/USER.h"
#include "units/support/Monster_PC_BigFoot.h"
#include "units/support/Monster_PC_EB.h"
#include "units/support/TeamTactical.h"

namespace {

// A row may name a template of another class. What that makes is given back, so that no half-made character stays.
template <class Unit>
Unit* CreateUnit(const MonsterInfo* data, Vec3 pos) {
  EnemyChar* const made = data ? CharManager::CreateEnemy(data->MonterAI(), pos) : nullptr;
  Unit* const unit = dynamic_cast<Unit*>(made);
  if (made && !unit) CharManager::DeleteChar(made);
  return unit;
}

}  // namespace

TeamDrone* CharManager::GetDrone(std::string_view npcID) const {
  const auto drone = Drones.find(npcID);
  return drone == Drones.end() ? nullptr : drone->second.Get();
}

void CharManager::CheckDrone() {
  if (GameUtil::IsBaseCamp()) return DespawnDrones();
  const size_t before = Drones.size();
  for (const Saved<UserNPC>& npc : USER::Data().GetDrones()) {
    const auto slot = DroneSlot.find(npc->ID);
    // A drone that is already there is passed over, so a repeated call makes no second one. One
    // without an entry in `DroneSlot` has no place to follow from and isn't made.
    if (!npc->IsLive() || GetDrone(npc->ID) || slot == DroneSlot.end()) continue;
    if (TeamDrone* const drone = CreateDrone(npc, slot->second)) Drones[npc->ID] = drone;
  }
  // The two are linked after the loop, because either may be made first, or may be left from an
  // earlier call.
  if (auto* const mender = dynamic_cast<Monster_PC_EB*>(GetDroneEB()); mender && GetDroneBF())
    mender->SetBigFoot(dynamic_cast<Monster_PC_BigFoot*>(GetDroneBF()));
  // Nothing is removed above, so a changed size means a newcomer who still needs a follow place.
  if (Drones.size() != before) UpdateMemberFollow();
}

TeamDrone* CharManager::CreateDrone(const Saved<UserNPC>& npc, int teamSlot) {
  const DroneStatInfo* const stat = npc && npc->Grade > 0 ? DRONE_STAT_INFO::Get(npc->ID, npc->Grade) : nullptr;
  if (!stat) return nullptr;
  const Saved<UserDroneNPC> saved = USER::GetDroneNPC(npc->ID, false);
  // A skin in use brings its own monster row for the grade, while `stat` stays that of the drone
  // itself.
  const MonsterInfo* const data = MONSTER_INFO::Get(
      saved && saved->UsingSkin() ? DRONE_SKIN_INFO::GetStat(saved->SkinID, npc->Grade) : stat->DroneStatID());

  const Vec3 pos = LeaderPos() + ArrivalOffset(teamSlot);
  TeamDrone* const drone = CreateUnit<TeamDrone>(data, pos);
  if (!drone) return nullptr;
  drone->SetByData(*data, *stat, npc->Grade, pos);
  drone->IsUpdate = true;
  return drone;
}

TeamTactical* CharManager::CreateTactical(const Saved<UserNPC>& npc) {
  const TacticalInfo* const call = npc && npc->Grade > 0 ? TACTICAL_INFO::Get(npc->ID) : nullptr;
  if (!call) return nullptr;
  const MonsterInfo* const data = MONSTER_INFO::Get(TACTICAL_INFO::GetSpawnID(call, npc->Grade));

  // It flies in from beyond the left edge of the view.
  const Vec3 pos = LeaderPos() - Vec3(Util::GetCameraBounds(CameraUtil::Main(), 1.5f, 1).Size.x / 2, 0);
  TeamTactical* const unit = CreateUnit<TeamTactical>(data, pos);
  if (!unit) return nullptr;
  unit->SetByData(*data, *call, npc->Grade, pos);
  unit->IsUpdate = true;
  return unit;
}

// It stays lost until the squad is back in the basecamp.
void CharManager::LoseWalkerDrone(TeamDrone& walker) {
  // `CheckDrone` asks this record whether the drone lives, so taking it out of `Drones` alone
  // would let it be made again.
  if (const Saved<UserNPC> npc = USER::GetNPC(GameType::NPCID_WalkerDrone, false)) npc->OnDie();
  Drones.erase(std::string(GameType::NPCID_WalkerDrone));
  DeleteChar(&walker);
}

void CharManager::DespawnDrones() {
  for (const auto& [npcID, drone] : std::exchange(Drones, {})) DeleteChar(drone);
  if (const Saved<UserNPC> walker = USER::GetNPC(GameType::NPCID_WalkerDrone, false)) walker->OnRevive();
}
