/*
 * Puts people on the map and keeps them in `Npcs`, the one list that lookups, mission marks and
 * removal work on. They come from two sources: the map's spawn entries, which have to pass their
 * story steps, and the saved walkers, which stand at their saved position. Taking somebody off the
 * map means both dropping the entry from the list and calling `Remove`. When a person's look
 * changes, a routine waits for physics, scans the path grid again and moves squad members who got
 * stuck.
 */
#include "combat/registry/CharManager.h"
#include "combat/registry/CharPathfinder.h"
#include "core/math/Geometry.h"
#include "data/npcs/NPCInfo.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "hud/minimap/UIItemMinimap.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "units/squad/TeamChar.h"
#include "world/ground/BgInside.h"
#include "world/interaction/InteractionObj.h"
#include "world/map/BgManager.h"
#include "world/npcs/NPC.h"
#include "world/npcs/NPCPrefabBg.h"

namespace {

bool StoryAllows(const ZoneNpcSpawnData& entry) {
  return entry.ConfirmSpawn(USER::GetStoryStepState(entry.StoryStepID), USER::GetStoryStepState(entry.StoryStepID2));
}

// A null row counts as not listed, so `UpdateMissionNPC` can pass on an NPC without data and gets
// false for it.
bool Lists(const std::vector<std::string>& ids, const NPCInfo* row) {
  return row && std::ranges::find(ids, row->NPCID()) != ids.end();
}

// NPCs without a row are dropped before `fits` is asked, so the callers' tests may use the row
// freely.
template <class Fits>
std::vector<NPC*> NpcsWhoseRow(const std::vector<Ref<NPC>>& npcs, Fits fits) {
  std::vector<NPC*> found;
  for (NPC* const npc : npcs)
    if (npc && npc->Data && fits(*npc->Data)) found.push_back(npc);
  return found;
}

}  // namespace

// Who travels with the squad doesn't wait here too, and a walker stands where it was last parked.
void BgManager::LoadNPC(const ZoneNpcSpawnData& entry) {
  // One saved record with this ID is enough to drop the entry, even if the record names another
  // zone or the walker is being ridden. `LoadParkedWalkers` alone then decides whether it appears
  // here.
  const bool isWalker = USER::Data().GoliathNPCList.Find(&UserGoliathNPC::ID, entry.ID) != nullptr;
  if (StoryAllows(entry) && !USER::IsTeam(entry.ID) && !isWalker) AddNPC(entry.ID, entry.Pos(), entry.Flip());
}

void BgManager::LoadParkedWalkers() {
  for (const UserGoliathNPC& walker : USER::Data().GoliathNPCList)
    if (walker.ZoneID == CurMapID && !walker.Ride) AddNPC(walker.ID, walker.Pos, walker.Flip);
}

NPC* BgManager::AddNPC(std::string_view npcID, Vec2 pos, bool flip) {
  NPC* const npc = NPC::Create(npcID, pos, flip);
  if (npc) Npcs.emplace_back(npc);
  return npc;
}

void BgManager::SpawnNPC(std::string_view npcID) {
  if (!CurMapData) return;
  // Team and walkers aren't asked about here, unlike in `LoadNPC`. Each allowed entry with this ID
  // gives an NPC, so two matching entries put two on the map.
  for (const ZoneNpcSpawnData& entry : CurMapData->SpawnNpcs)
    if (entry.ID == npcID && StoryAllows(entry)) SpawnNPC(npcID, entry.Pos().x, entry.Pos().y, entry.Flip());
}

void BgManager::SpawnNPC(std::string_view npcID, float x, float y, bool flip) {
  NPC* const npc = AddNPC(npcID, {x, y}, flip);
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst(); npc && minimap) minimap->AddIcon(*npc);
}

void BgManager::RemoveNPC(std::string_view npcID) {
  // The matches are a list of their own, so erasing from `Npcs` doesn't disturb this loop.
  for (NPC* const npc : GetNPCList({std::string(npcID)})) {
    std::erase(Npcs, npc);
    npc->Remove();
  }
}

void BgManager::ReloadAllNPC() {
  // `exchange` empties `Npcs` before the first `Remove`, so the loop runs over a list that nobody
  // else changes. Without a map the list then stays empty.
  for (NPC* const npc : std::exchange(Npcs, {}))
    if (npc) npc->Remove();
  if (!CurMapData) return;
  for (const ZoneNpcSpawnData& entry : CurMapData->SpawnNpcs) LoadNPC(entry);
  LoadParkedWalkers();
}

void BgManager::UpdateNPC(std::string_view npcID, bool all) {
  // With duplicates, the first one in the list counts as changed. `all` refreshes the others too,
  // but the scan below still covers only the area of that first one.
  NPC* const changed = GetNPC(npcID);
  if (!changed) return;
  for (NPC* const npc : Npcs) {
    if (!npc || (!all && npc != changed)) continue;
    npc->UpdateResource();
    npc->UpdateScale();
    npc->UpdateInteraction();
  }
  StartRoutine(ScanArea_(changed));
}

// A facility that has grown may now stand on a way, or on a member of the squad.
Routine BgManager::ScanArea_(LifeRef<NPC> npc) {
  co_await PhysicsStep();
  // The NPC may be gone after either wait, so it is tested after both. One without an `Obstacle`
  // ends the routine here, before any scan.
  if (!npc || !npc->Host().GetBelow<Obstacle>(false)) co_return;
  co_await PhysicsStep();
  if (!npc) co_return;

  std::vector<Bounds> parts;
  for (const Obstacle* const col : npc->Host().GetAllBelow<Obstacle>(false)) parts.emplace_back(col->Bounds());
  // The parts are joined so that one scan covers them all. If none are left after the second wait,
  // the scan is skipped, but the squad is still looked at.
  if (!parts.empty()) Pathfinder->Scan(Util::SumBounds(parts).Flat());
  for (TeamChar* const member : CharManager::Inst().Teams)
    if (member && member->Get<CharPathfinder>()->IsOverlap()) member->SetPos(npc->Interaction->Host().Position());
}

NPC* BgManager::GetNPC(std::string_view npcID) const {
  const auto found =
      std::ranges::find_if(Npcs, [npcID](const NPC* npc) { return npc && npc->Data && npc->Data->NPCID() == npcID; });
  return found == Npcs.end() ? nullptr : found->Get();
}

std::vector<NPC*> BgManager::GetNPCList(const std::vector<std::string>& ids) const {
  return NpcsWhoseRow(Npcs, [&](const NPCInfo& row) { return Lists(ids, &row); });
}

std::vector<NPC*> BgManager::GetNPCByTarget(std::string_view upgradeTarget) const {
  return NpcsWhoseRow(Npcs, [&](const NPCInfo& row) { return row.UpgradeTarget() == upgradeTarget; });
}

void BgManager::UpdateMissionNPC() {
  const std::vector<std::string> ids = USER::GetMissionNPCList();
  for (NPC* const npc : Npcs)
    if (npc) npc->SetMission(Lists(ids, npc->Data));
}

void BgManager::UpdateInsideNPC() {
  if (!IsInside() || !Inside || !Inside->InsideData) return;
  const auto isTemplate = [](const NPCInfo& row) { return row.NPCResourceType == eNPCResourceType::Prefab; };
  for (const NPC* const npc : NpcsWhoseRow(Npcs, isTemplate))
    for (NPCPrefabBg* const part : npc->Host().GetAllBelow<NPCPrefabBg>()) part->Load(*Inside->InsideData);
}
