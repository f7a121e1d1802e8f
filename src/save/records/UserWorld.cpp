#include "save/records/UserWorld.h"

#include <set>

#include "core/util/Collections.h"
#include "data/monsters/MonsterInfo.h"
#include "data/zones/WeatherInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/base/Random.h"
#include "engine/base/Resources.h"
#include "save/map/MapData.h"
#include "save/records/Place.h"

namespace {

constexpr size_t MostPins = 3;

MobKeyData KeysOf(const UserSpawnMob& mob) { return {mob.Key, mob.Index1, mob.Index2}; }

auto At(std::string_view mapID, int64_t key) {
  return [=](const UserSpawn& spawn) { return spawn.IsAt(mapID, key); };
}

}  // namespace

void UserZone::AddMobKeyData(const UserSpawnMob& mob) { EliteMobKeyDatas.push_back(KeysOf(mob)); }
bool UserZone::HasMobKeyData(const UserSpawnMob& mob) const {
  return std::ranges::count(EliteMobKeyDatas, KeysOf(mob)) > 0;
}

void UserWorld::Init() {
  LastPos = Place::Sound(LastPos);
  // What is dated later than today would never grow old, and dead monsters of such a day never come back.
  for (UserSpawnMob& mob : Mobs) mob.SpawnDay = std::min(mob.SpawnDay, Day);
  for (UserSpawnSupplies& crate : Supplies) crate.SpawnDay = std::min(crate.SpawnDay, Day);
  for (UserZone& zone : Zones) zone.EnterDay = std::min(zone.EnterDay, Day);
  for (UserSpawnItem& item : Items) item.Item.Init();

  // Reading a map takes longer than all the rest here, so only those are read that a box of the player's lies on.
  std::set<std::string> withBoxes;
  for (const UserSpawnItem& item : Items) withBoxes.insert(item.MapID);
  for (const std::string& name : Resources::List("MapData")) {
    if (!withBoxes.contains(name)) continue;
    if (const auto map = MapData::Load(name)) CleanUpItem(*map);
  }
  CleanUpMob({}, false);
  CleanUpSupplies();
  CleanUpZone();
}

void UserWorld::SetMap(std::string_view mapID, std::string_view zoneID, Vec2 pos) {
  Extension::AddConfirm(ActivatedZone, std::string(zoneID));
  LastZoneID = zoneID;
  LastPos = pos;
  if (!mapID.empty()) LastMapID = mapID;
}

void UserWorld::SetBasecamp(std::string_view mapID) {
  if (const ZoneInfo* const zone = ZONE_INFO::GetBasecamp(mapID)) SetMap(mapID, zone->ZoneDateID(), {7.8f, 5.3f});
}

void UserWorld::SetStarting() {
  if (const auto start = MapCommonData::Load()) SetMap("1", start->StartMapID, Place::Read(start->StartPos));
}

bool UserWorld::EnterZone(std::string_view mapID) {
  CleanUpZone();
  if (GetZone(mapID)) return false;
  Zones.Add({std::string(mapID), Day});
  return true;
}

void UserWorld::AddEliteMob(const UserSpawnMob& mob) {
  if (const auto zone = GetZone(mob.MapID)) zone->AddMobKeyData(mob);
}

bool UserWorld::IsEliteMob(const UserSpawnMob& mob) const {
  const auto zone = GetZone(mob.MapID);
  return zone && zone->HasMobKeyData(mob);
}

Saved<UserSpawnMob> UserWorld::GetMob(std::string_view mapID, int64_t key, int index1, int index2,
                                      std::string_view mobID, Vec2 pos, bool respawn) {
  const auto found = Mobs.Find(
      [&](const UserSpawnMob& mob) { return mob.Index1 == index1 && mob.Index2 == index2 && mob.IsAt(mapID, key); });
  if (found || mobID.empty()) return found;
  const auto& made = Mobs.Add(UserSpawnMob::Create(mapID, key, index1, index2, mobID, 1, pos, Day,
                                                   respawn ? eMobSpawnType::Respawn : eMobSpawnType::Once));
  made->New = true;
  return made;
}

Saved<UserSpawnMob> UserWorld::AddRealtimeMob(std::string_view mapID, std::string_view mobID, Vec2 pos) {
  return Mobs.Add(
      UserSpawnMob::Create(mapID, GameUtil::CreateKey(), 0, 0, mobID, 1, pos, Day, eMobSpawnType::Realtime));
}

std::vector<Saved<UserSpawnMob>> UserWorld::GetRealtimeMobs(std::string_view mapID) const {
  return Mobs.FindAll([&](const UserSpawnMob& mob) { return mob.IsRealtime() && mob.MapID == mapID; });
}

std::vector<Saved<UserSpawnMob>> UserWorld::GetNightSpawnMobs(std::string_view mapID) const {
  return Mobs.FindAll([&](const UserSpawnMob& mob) { return mob.IsNight && mob.IsLive() && mob.MapID == mapID; });
}

void UserWorld::CleanUpMob(std::string_view mapID, bool forceRemoveByZone) {
  Mobs.Remove(
      [&](const UserSpawnMob& mob) { return forceRemoveByZone ? mob.MapID == mapID : mob.IsPossibleReset(Day); });
}

void UserWorld::ResetBossMap(std::string_view mapID) {
  Mobs.Remove([&](const UserSpawnMob& mob) {
    if (mob.MapID != mapID) return false;
    const MonsterInfo* const data = MONSTER_INFO::Get(mob.MobID);
    const bool isBoss = data && (data->MonsterType == eMonsterType::Elite || data->MonsterType == eMonsterType::Boss);
    return mob.IsRealtime() || (mob.IsLive() && isBoss);
  });
}

void UserWorld::AddSpawnHunter(std::string_view mapID) {
  Extension::AddConfirm(SpawnedHunterZones, std::string(mapID));
}

bool UserWorld::HasSpawnedHunter(std::string_view mapID) const {
  return std::ranges::count(SpawnedHunterZones, mapID) > 0;
}

void UserWorld::ResetSpawnedHunter() {
  EnableHunter = false;
  SpawnedHunterZones.clear();
}

Saved<UserSpawnGatheringObj> UserWorld::GetGatheringObj(std::string_view mapID, int64_t key, std::string_view goID) {
  const auto found = GatheringObjs.Find(At(mapID, key));
  return found || goID.empty() ? found : GatheringObjs.Add(UserSpawnGatheringObj::Create(mapID, key, false, false));
}

Saved<UserSpawnItem> UserWorld::GetItem(std::string_view mapID, int64_t key, std::string_view itemID, Vec2 pos,
                                        int stackMin, int stackMax) {
  const auto found = Items.Find(At(mapID, key));
  if (found || itemID.empty()) return found;
  auto box = DropItemBoxData::Create(itemID);
  if (!box) return nullptr;
  box->Count = Random::Range(stackMin, stackMax);
  return Items.Add(UserSpawnItem::Create(mapID, key, std::move(*box), pos, false));
}

Saved<UserSpawnItem> UserWorld::DropItem(std::string_view mapID, int64_t key, bool lost, DropItemBoxData item,
                                         Vec2 pos) {
  const auto& dropped = Items.Add(UserSpawnItem::Create(mapID, key, std::move(item), pos, false));
  dropped->IsDrop = true;
  dropped->IsLost = lost;
  return dropped;
}

std::vector<Saved<UserSpawnItem>> UserWorld::GetDropItems(std::string_view mapID) const {
  return Items.FindAll([&](const UserSpawnItem& item) { return item.IsDrop && item.MapID == mapID; });
}

void UserWorld::ClearItem(UserSpawnItem& item) {
  if (item.IsDrop)
    Items.Remove([&](const UserSpawnItem& other) { return &other == &item; });
  else
    item.IsClear = true;
}

Saved<UserDoor> UserWorld::GetDoor(std::string_view mapID, int64_t key) const { return Doors.Find(At(mapID, key)); }

void UserWorld::OpenDoor(std::string_view mapID, int64_t key) {
  if (!GetDoor(mapID, key)) Doors.Add(UserDoor::Create(mapID, key));
}

Saved<UserSpawnSupplies> UserWorld::AddSpawnSupplies(std::string_view mapID, Vec2 pos, std::string_view goID) {
  return Supplies.Add(UserSpawnSupplies::Create(mapID, pos, goID, Day));
}

std::vector<Saved<UserSpawnSupplies>> UserWorld::GetSupplies(std::string_view mapID) {
  CleanUpSupplies();
  return Supplies.FindAll([&](const UserSpawnSupplies& crate) { return !crate.Clear && crate.MapID == mapID; });
}

Saved<UserWeather> UserWorld::GetWeather(std::string_view weatherID) {
  const auto found = Weathers.Find(&UserWeather::ID, weatherID);
  return found || weatherID.empty() ? found : Weathers.Add({std::string(weatherID), WEATHER_INFO::Rand(weatherID)});
}

void UserWorld::UpdateWeather(std::string_view weatherID) {
  if (const auto weather = GetWeather(weatherID)) weather->Type = WEATHER_INFO::Rand(weatherID);
}

std::vector<Saved<UserPin>> UserWorld::GetPins(std::string_view mapID, bool sort) const {
  auto pins = Pins.FindAll([&](const UserPin& pin) { return pin.MapID == mapID; });
  if (sort) std::ranges::stable_sort(pins, {}, [](const auto& pin) { return pin->Index; });
  return pins;
}

Saved<UserPin> UserWorld::GetPin(std::string_view mapID, int index) const {
  return Pins.Find([&](const UserPin& pin) { return pin.Index == index && pin.MapID == mapID; });
}

bool UserWorld::AddPin(std::string_view mapID, Vec2 pos) {
  if (GetPins(mapID, false).size() >= MostPins) return false;
  int index = 0;
  while (GetPin(mapID, index)) ++index;
  Pins.Add(UserPin::Create(mapID, pos, index));
  return true;
}

bool UserWorld::DelPin(std::string_view mapID, int index) {
  const auto pin = GetPin(mapID, index);
  return pin && Pins.Remove([&](const UserPin& other) { return &other == pin.get(); });
}

void UserWorld::CleanUpItem(const MapData& map) {
  Items.Remove([&](const UserSpawnItem& item) {
    return !item.IsDrop && item.MapID == map.ID &&
           std::ranges::none_of(map.SpawnItems, [&](const auto& spawn) { return spawn.Key == item.Key; });
  });
}

void UserWorld::CleanUpSupplies() {
  Supplies.Remove([&](const UserSpawnSupplies& crate) { return crate.Clear || crate.SpawnDay < Day; });
}

void UserWorld::CleanUpZone() {
  Zones.Remove([&](const UserZone& zone) { return zone.EnterDay < Day; });
}
