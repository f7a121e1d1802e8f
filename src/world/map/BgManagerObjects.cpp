/*
 * Builds the contents of a map from its data and from the player's saved world. `Load_Default`
 * fixes the order: the scenery first, then `UpdateAllCols`, which gathers the solid obstacles from
 * it, and then mobs and loose items. Saved records decide whether supplies and items that were
 * already taken come back. Objects from the pool enter their list at the moment they are made, so
 * the rest of the class can find them by that list alone.
 */
#include "combat/objects/ObjMinimapIcon.h"
#include "core/text/Format.h"
#include "data/Hooks.h"
#include "data/SortingLayerUtil.h"
#include "data/zones/MapItemInfo.h"
#include "data/zones/MapItemSubInfo.h"
#include "engine/base/Text.h"
#include "engine/physics/Obstacle.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "world/doors/Door.h"
#include "world/doors/TriggerObj.h"
#include "world/finds/GatheringObject.h"
#include "world/gates/RoomGates.h"
#include "world/ground/BgFrame.h"
#include "world/ground/BgInside.h"
#include "world/map/BgManager.h"
#include "world/pickups/DropItemBox.h"
#include "world/props/BgItemCeiling.h"
#include "world/props/BgItemEffect.h"
#include "world/props/BgItemGroundDot.h"
#include "world/props/BgItemGroundSlow.h"
#include "world/props/BgItemObject.h"
#include "world/props/Building.h"

namespace {

constexpr Color FindIconColor = Color::Hex(0x00B0F0);

// A null object is handed on but not listed. `type_identity_t` keeps the argument out of the
// deduction: `T` comes from the list alone, and so a `BgItemObject*` can enter a list of `BgItem`.
template <class T>
T* Listed(std::vector<Ref<T>>& list, std::type_identity_t<T>* object) {
  if (object) list.emplace_back(object);
  return object;
}

std::string_view GateTemplate(eMapGateType type) {
  using enum eMapGateType;
  switch (type) {
    case Exit:
      return TypeName<GateExit>();
    case StairsUp:
      return TypeName<GateStairsUp>();
    case StairsDown:
      return TypeName<GateStairsDown>();
    case Exit_T:
      return TypeName<GateExit_T>();
    case Exit_R:
      return TypeName<GateExit_R>();
    case Inside_T:
      return TypeName<GateInside_T>();
    case Inside_B:
      return TypeName<GateInside_B>();
    case Inside_L:
      return TypeName<GateInside_L>();
    case Inside_R:
      return TypeName<GateInside_R>();
    // A type without a case of its own still gets a gate, made from the general template.
    default:
      return TypeName<Gate>();
  }
}

BgItem* MakeGroundItem(std::string_view itemID, Object* parent) {
  const MapItemSubInfo* const hazard = MAP_ITEM_SUB_INFO::Get(itemID);
  if (hazard && hazard->Damage() > 0) return ObjectPool::SpawnInstantiate<BgItemGroundDot>(parent);
  if (hazard && hazard->SlowRate > 0) return ObjectPool::SpawnInstantiate<BgItemGroundSlow>(parent);
  return ObjectPool::SpawnInstantiate<BgItemGround>(parent);
}

}  // namespace

// `data` is a reference that is read again after each wait, so the caller has to keep the map's
// data alive until the routine has ended.
Routine BgManager::Load_Default(const MapData& data) {
  UserWorld& world = USER::Data().World;
  co_await LoadEach(data.Blocks, [this](const MapBlockData& entry) { LoadBlock(entry); });
  co_await LoadEach(data.Gates, [this](const MapGateData& entry) { LoadGate(entry); });
  co_await Load_Items(data);
  co_await LoadEach(data.Triggers, [this](const MapTriggerData& entry) { CreateTriggerObj()->Set(entry); });
  co_await LoadEach(data.SpawnNpcs, [this](const ZoneNpcSpawnData& entry) { LoadNPC(entry); });
  LoadParkedWalkers();
  co_await LoadEach(data.SpawnGatheringObjs, [&](const ZoneGatheringObjSpawnData& entry) {
    // `CreateGatheringObject` doesn't list what it makes, unlike `CreateGate` or `CreateItem`, so
    // that is done here.
    Listed(GatheringObjs, CreateGatheringObject(data.ID, entry));
  });
  if (useProgress_)
    for (const Saved<UserSpawnSupplies>& record : world.GetSupplies(data.ID))
      if (!record->Clear) AddSupplies(record, false);
  // This reads the obstacles that exist at this moment, so it has to follow the scenery. Points
  // tested against `AllCols` from here on take the loaded blocks and props into account.
  UpdateAllCols();

  Load_Mob(data);
  for (const Saved<UserSpawnMob>& record : world.GetRealtimeMobs(data.ID)) SpawnMob(record, Rect(), false);
  co_await LoadEach(data.SpawnItems, [this](const ZoneItemSpawnData& entry) { LoadItemSpawn(entry); });
  for (const Saved<UserSpawnItem>& record : world.GetDropItems(data.ID)) AddDropItemBox(DropItemBox::Make(record));
}

Routine BgManager::Load_Items(const MapData& data) {
  const auto load = [this](const std::vector<MapItemData>& entries, eMapItemType type) {
    // `type` is captured by value, because it is a parameter of `load` and is gone when that
    // returns, while the routine may still be running.
    return LoadEach(entries, [this, type](const MapItemData& entry) { LoadItem(type, entry); });
  };
  co_await load(data.Obj_F, eMapItemType::Field);
  // All field items have to be there first, since an item may come before its parent in the data.
  // What the three later calls add isn't stacked by this pass.
  StackItemsOnParents();
  co_await load(data.Obj_G, eMapItemType::Ground);
  co_await load(data.Obj_C, eMapItemType::Ceiling);
  co_await load(data.Obj_E, eMapItemType::Effect);
}

// A room without a row has no walls to put doors in.
void BgManager::Load_Door(const MapData& data) {
  // `Inside` itself has to be set before this is called; only its row may be missing.
  if (!Inside->InsideData) return;
  for (const MapDoorData& entry : data.Doors)
    if (Door* const door = CreateDoor(entry.Type))
      door->Set(entry, USER::Data().World.GetDoor(data.ID, entry.Key), *Inside->InsideData);
}

void BgManager::LoadBlock(const MapBlockData& entry) {
  // The number is the count of blocks so far plus one: with two under the node, the next is called
  // "Block (3)".
  Object& block = Object::Create(Format("Block ({0})", Node_Blocks->Children().size() + 1), Node_Blocks);
  // `UpdateAllCols` keeps only obstacles on this layer, so without this line a block would be
  // missing from `AllCols`.
  block.Layer(Layers::Find("Background"));
  block.Position(Place::Read(entry.Pos));
  block.Add<Obstacle>().Polygon({}, entry.GetPoints());
  Blocks.emplace_back(&block);
}

void BgManager::LoadGate(const MapGateData& entry) {
  Gate* const gate = CreateGate(entry.Type);
  if (!gate) return;
  const Vec2 pos = entry.GetPos();
  gate->Init(entry.LinkMapID, entry.DirType, entry.StoryStepID, entry.IsStepNone, entry.IsStepStart, entry.IsStepEnd,
             entry.FailMonologues, pos.x, pos.y);
  if (Inside && Inside->InsideData) gate->SetInsideData(*Inside->InsideData);
}

void BgManager::LoadItem(eMapItemType type, const MapItemData& entry) {
  // This comes before the creation, so a skipped item takes nothing from the pool. An item that
  // names it as its parent then finds none and keeps its own sorting order.
  if (!CheckSpec(entry.ID)) return;
  if (BgItem* const item = CreateItem(type, entry.ID)) item->Init(entry);
}

void BgManager::LoadItemSpawn(const ZoneItemSpawnData& entry) {
  const Saved<UserSpawnItem> record =
      USER::Data().World.GetItem(CurMapID, entry.Key, entry.ID, entry.Pos(), entry.ItemStackMin, entry.ItemStackMax);
  // The saved record decides, not the entry: one that is marked `IsClear` leaves no box.
  if (record && !record->IsClear) AddDropItemBox(DropItemBox::Make(record));
}

// A cup on a table stands higher on the screen than the table's foot, and would be drawn behind it.
void BgManager::StackItemsOnParents() {
  for (BgItem* const item : BgObjs) {
    if (item->RawData->Parent.empty()) continue;
    // A value "A|B" names the first item whose ID is A and whose `Pos` equals B. The ID alone
    // wouldn't do, since a map can hold the same item several times. With fewer than two parts the
    // item is left as it is.
    const auto parts = Split(item->RawData->Parent, '|');
    if (parts.size() < 2) continue;
    const auto parent = std::ranges::find_if(
        BgObjs, [&](const BgItem* other) { return other->RawData->ID == parts[0] && other->RawData->Pos == parts[1]; });
    // The parent's order is read as it stands now. In a pile on a table of order 40, the plate
    // gets 41 and the cup on it 42, provided that the plate comes before the cup in `BgObjs`.
    if (parent != BgObjs.end()) item->SetSortingOrder((*parent)->SortingOrder() + 1);
  }
}

Gate* BgManager::CreateGate(eMapGateType type) {
  return Listed(Gates, ObjectPool::Spawn<Gate>(GateTemplate(type), Node_Gate));
}

BgItem* BgManager::CreateItem(eMapItemType type, std::string_view itemID) {
  // The node chosen here has a later effect: `UpdateAllCols` looks for obstacles below the ground
  // and object nodes, but not below those for ceilings and effects.
  switch (type) {
    case eMapItemType::Field:
      return Listed(BgObjs, ObjectPool::SpawnInstantiate<BgItemObject>(Node_Object.Get()));
    case eMapItemType::Ground:
      return Listed(BgObjs, MakeGroundItem(itemID, Node_Ground));
    case eMapItemType::Ceiling:
      return Listed(BgObjs, ObjectPool::SpawnInstantiate<BgItemCeiling>(Node_Ceiling.Get()));
    case eMapItemType::Effect:
      return Listed(BgObjs, ObjectPool::SpawnInstantiate<BgItemEffect>(Node_Effect.Get()));
  }
  return nullptr;
}

TriggerObj* BgManager::CreateTriggerObj() {
  return Listed(Triggers, ObjectPool::Spawn<TriggerObj>(Node_Trigger.Get()));
}

Building* BgManager::CreateBuilding() { return Listed(Buildings, ObjectPool::Spawn<Building>(Node_Building.Get())); }

Door* BgManager::CreateDoor(eMapDoorType type) {
  static constexpr std::string_view templates[] = {"Door_T", "Door_L", "Door_R", "Door_B"};
  // The value serves as the index, so the names have to stay in the order of `eMapDoorType`. A
  // value past the last name gives null, and so does a negative one, which turns into a huge
  // `size_t`.
  const auto index = static_cast<size_t>(type);
  return index < std::size(templates) ? Listed(Doors, ObjectPool::Spawn<Door>(templates[index], Node_Door)) : nullptr;
}

GatheringObject* BgManager::CreateGatheringObject(std::string_view mapID, const ZoneGatheringObjSpawnData& entry) {
  const Saved<UserSpawnGatheringObj> record = USER::Data().World.GetGatheringObj(mapID, entry.Key, entry.ID);
  GatheringObject* const find = GatheringObject::Create(entry.ID, entry.Pos(), record);
  // Only a find whose record exists and isn't `Clear` gets an icon on the minimap. The object is
  // returned either way.
  if (find && record && !record->Clear)
    ObjMinimapIcon::Create(find, FindIconColor, "UI_Minimap_Icon_Collect", SortingLayerUtil::UI_ID(), 1);
  return find;
}

bool BgManager::CheckSpec(std::string_view itemID) {
  return !Hooks::IsLowSpec() || !MAP_ITEM_INFO::IsDisableLow(itemID);
}

// The area in which a building fades is an obstacle too, but one that everybody walks through.
void BgManager::UpdateAllCols() {
  const int solid = Layers::Find("Background");
  // The list is a snapshot: an obstacle that is added, enabled or moved to another layer later
  // counts only after the next call.
  AllCols.clear();
  for (const Object* const node : {Node_Blocks, Node_Ground, Node_Object, Node_Building, Node_GatheringObj})
    for (Obstacle* const col : node->GetAllBelow<Obstacle>(false))
      if (col->Enabled() && col->Host().Layer() == solid) AllCols.emplace_back(col);
  // The frame's obstacles are taken as they are, without the tests for `Enabled` and the layer.
  if (Frame)
    for (Obstacle* const col : Frame->GetCols()) AllCols.emplace_back(col);
}
