/*
 * Builds the registered tables in a fixed order and swaps them in as one set. `CreateTables` makes
 * the whole new set before `Load` touches `datas_`, and `Load` then retires the old set, files the
 * new tables by class and raises `loadCount_`, which tells `Find` to look again.
 */
#include "data/DataManager.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "data/DataParserChecker.h"
#include "engine/base/Log.h"

namespace {

// The place in this list decides when a table is made. A registered table that isn't listed comes
// after all that are.
constexpr std::string_view Order[] = {
    "TextData",
    "SpriteInfo",
    "CharInfo",
    "FireTypeInfo",
    "BustTypeInfo",
    "FormationInfo",
    "SkillInfo",
    "SkillTreeInfo",
    "ActiveSkillInfo",
    "CharLvInfo",
    "WeaponLvInfo",
    "BuffInfo",
    "CharSubInfo",
    "CharSlotInfo",
    "FlipSlotInfo",
    "AnimInfo",
    "SkeletonInfo",
    "SkinInfo",
    "CharSkinInfo",
    "AbilityInfo",
    "ItemInfo",
    "WeaponInfo",
    "FireInfo",
    "ProjectileInfo",
    "RandItemInfo",
    "TacticalInfo",
    "DroneStatInfo",
    "DroneSkinInfo",
    "BAUpgradeInfo",
    "ShellInfo",
    "ShieldInfo",
    "MuzzleInfo",
    "LaserPointInfo",
    "GrenadeLauncherInfo",
    "ItemUpgradeInfo",
    "MonsterInfo",
    "ShopTypeInfo",
    "ShopItemInfo",
    "RandShopItemInfo",
    "ShopItemListInfo",
    "MapInfo",
    "MapZonePosInfo",
    "ZoneInfo",
    "WeatherInfo",
    "GatheringObjInfo",
    "NightSpawnInfo",
    "DoorInfo",
    "FishingPointInfo",
    "FishInfo",
    "MapTileInfo",
    "MapFrameInfo",
    "MapInsideInfo",
    "MapItemInfo",
    "MapItemSubInfo",
    "RandomEventInfo",
    "ProductionInfo",
    "ProductionTypeInfo",
    "QualityRandInfo",
    "CookingInfo",
    "NPCInfo",
    "NPCAnimInfo",
    "BedInfo",
    "NPCActionInfo",
    "DialogueInfo",
    "MonologueInfo",
    "RadioInfo",
    "MissionInfo",
    "NPCUpgradeInfo",
    "StatObjectInfo",
    "GoalInfo",
    "SoundInfo",
    "RandomStringInfo",
    "WorldMissionAInfo",
    "WorldMissionInfo",
    "ChallengeInfo",
    "TimeLineInfo",
    "HelpInfo",
    "CommonInfo",
};
static_assert(std::size(Order) == 78);

}  // namespace

// The vector is a local static because entries register during static initialisation, when a
// global one in this file might not exist yet.
std::vector<TableClass>& TableClass::Registered() {
  static std::vector<TableClass> tables;
  return tables;
}

void TableClass::Register(TableClass table) { Registered().push_back(table); }

// Sorting happens once, at the first call, so a table that registers later would stay at the end.
const std::vector<TableClass>& TableClass::All() {
  static const bool sorted = [] {
    std::ranges::sort(Registered(), {}, [](const TableClass& t) { return std::ranges::find(Order, t.Name); });
    return true;
  }();
  static_cast<void>(sorted);
  return Registered();
}

void DataManager::OnAwake() { Load(CreateTables()); }

void DataManager::OnDestroy() {
  Retire();
  PersistentSingleton::OnDestroy();
}

void DataManager::Retire() {
  // Assigning frees the set before last: at the third loading the first set goes and the second is
  // kept. An empty `datas_` is skipped, or it would push out rows that are still readable.
  if (!datas_.empty()) outgoing_ = std::exchange(datas_, {});
}

DataManager::Tables DataManager::CreateTables() {
  // The hashes must be there first, since a table reads and checks its file in its constructor.
  DataParserChecker::Load();
  Tables tables;
  for (const TableClass& table : TableClass::All()) tables.push_back(table.Create());
  return tables;
}

void DataManager::Load(Tables tables) {
  Retire();
  for (auto& table : tables) {
    const auto& loaded = *table;
    // This is the table's actual class, not `IDataParser`, and so matches the `typeid(T)` that
    // `Find` looks up.
    const std::type_index type = typeid(loaded);
    datas_[type] = std::move(table);
  }
  ++loadCount_;
}
