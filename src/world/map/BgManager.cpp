/*
 * Keeps the lists of what stands on the current map and takes them apart before the next one is
 * built. The Add methods refuse null, so a failed creation never enters a list through them.
 * ClearMap leaves CurMapData, ZoneData and AllCols alone; InitData replaces or clears those later,
 * and it needs the old zone for its comparison.
 */
#include "world/map/BgManager.h"

#include <ranges>

#include "core/util/Collections.h"
#include "data/zones/ZoneInfo.h"
#include "engine/draw/Backdrop.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Darkness.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "engine/scene/ComponentClass.h"
#include "save/records/UserSpawn.h"
#include "world/doors/Door.h"
#include "world/doors/TriggerObj.h"
#include "world/finds/Supplies.h"
#include "world/gates/Gate.h"
#include "world/ground/BgFrame.h"
#include "world/ground/BgInside.h"
#include "world/ground/BgTile.h"
#include "world/npcs/NPC.h"
#include "world/pickups/DropItemBox.h"
#include "world/props/BgItem.h"
#include "world/props/Building.h"

COMPONENT(BgManager);

namespace {

// The youngest go first, because an object leaves its parent soonest from the end.
template <class T>
void RemoveAll(std::vector<Ref<T>>& list) {
  // The list is emptied before the first Remove. If a removal leads back here, as through
  // DelDropItemBox, it erases from the empty member and the loop below is not disturbed.
  const std::vector<Ref<T>> leaving = std::exchange(list, {});
  for (T* const object : leaving | std::views::reverse)
    if (object) object->Remove();
}

}  // namespace

bool BgManager::IsInside() const { return CurMapData && CurMapData->Inside; }
bool BgManager::IsFrame() const { return CurMapData && !CurMapData->FrameGroup.empty(); }
std::string BgManager::ZoneID() const { return ZoneData ? ZoneData->ZoneID() : std::string(); }
std::string BgManager::WeatherID() const { return ZoneData ? ZoneData->WeatherID() : std::string(); }

void BgManager::AddDropItemBox(DropItemBox* box) {
  if (box) Extension::AddConfirm(DropItems, box);
}

void BgManager::DelDropItemBox(DropItemBox* box) { std::erase(DropItems, box); }

Supplies* BgManager::AddSupplies(Saved<UserSpawnSupplies> data, bool isDrop, std::function<void()> onDropEnd) {
  Supplies* const supplies = Supplies::Create(data, isDrop, std::move(onDropEnd));
  // When the creation fails, the list stays as it was and the caller gets the null.
  if (supplies) SuppliesList.emplace_back(supplies);
  return supplies;
}

void BgManager::AddCol(Obstacle* col) {
  if (col) Extension::AddConfirm(AllCols, col);
}

bool BgManager::IsInProgressREvent() const {
  // A crate without a record does not count, and with no crates at all the answer is false.
  return std::ranges::any_of(SuppliesList,
                             [](const Supplies* crate) { return crate && crate->UserData && !crate->UserData->Clear; });
}

void BgManager::ClearMap() {
  if (BgInside* const room = std::exchange(Inside, nullptr)) room->Remove();
  if (BgFrame* const frame = std::exchange(Frame, nullptr)) frame->Remove();
  Sea->Host().Active(false);
  Sea->Size = {1, 1};
  RemoveAll(BgTiles);
  for (Object* const block : std::exchange(Blocks, {}))
    if (block) block->DestroyNow();
  RemoveAll(Gates);
  RemoveAll(Doors);
  RemoveAll(Buildings);
  RemoveAll(BgObjs);
  // The entries match BgObjs by index, so both have to be emptied together. Left-over places would
  // be applied to the items of the next map.
  itemPlaces_.clear();
  RemoveAll(Triggers);
  RemoveAll(Npcs);
  RemoveAll(DropItems);
  RemoveAll(GatheringObjs);
  RemoveAll(SuppliesList);
  StillGround->Clear();
  Chart->Clear();
}
