#pragma once

#include "save/records/UserMapMarks.h"
#include "save/records/UserSpawn.h"

struct MapData;

struct MobKeyData {
  int64_t Key = 0;
  int Index1 = 0, Index2 = 0;
  FIELDS(Key, Index1, Index2)

  bool operator==(const MobKeyData&) const = default;
};

// A `UserZone` is a zone that the squad has been to today.
struct UserZone {
  std::string MapID;
  int EnterDay = 0;
  std::vector<MobKeyData> EliteMobKeyDatas;  // These monsters became elite in the zone.
  FIELDS(MapID, EnterDay, EliteMobKeyDatas)

  void AddMobKeyData(const UserSpawnMob& mob);
  bool HasMobKeyData(const UserSpawnMob& mob) const;
};

// `UserWorld` is the open world: where the squad is, and all that must be found again as it was left. Zones go by the
// id of their map.
struct UserWorld {
  std::string LastMapID = "1", LastZoneID;  // These name the world map and the zone on it. A new game has no zone.
  Vec3 LastPos;
  int Day = 0;
  bool EnableHunter = false;
  std::vector<std::string> ActivatedZone;  // The squad has been to these zones at some time.
  Records<UserZone> Zones;
  Records<UserSpawnMob> Mobs;
  Records<UserSpawnGatheringObj> GatheringObjs;
  Records<UserSpawnItem> Items;
  Records<UserDoor> Doors;
  Records<UserWeather> Weathers;
  Records<UserPin> Pins;
  std::vector<std::string> SpawnedHunterZones;
  Records<UserSpawnSupplies> Supplies;
  FIELDS(LastMapID, LastZoneID, LastPos, Day, EnableHunter, ActivatedZone, Zones, Mobs, GatheringObjs, Items, Doors,
         Weathers, Pins, SpawnedHunterZones, Supplies)

  void Init();  // `Init` also drops the records of what the maps no longer have.

  // This section tracks where the squad is.
  void SetMap(std::string_view mapID, std::string_view zoneID, Vec2 pos);  // An empty `mapID` keeps the present map.
  void SetBasecamp(std::string_view mapID);
  void SetStarting();
  bool EnterZone(std::string_view mapID);  // The result is true on the day's first visit.
  Saved<UserZone> GetZone(std::string_view mapID) const { return Zones.Find(&UserZone::MapID, mapID); }
  void AddEliteMob(const UserSpawnMob& mob);
  bool IsEliteMob(const UserSpawnMob& mob) const;

  // This section tracks the monsters.
  Saved<UserSpawnMob> GetMob(std::string_view mapID, int64_t key, int index1, int index2, std::string_view mobID,
                             Vec2 pos, bool respawn);  // A missing record is made, unless `mobID` is empty.
  Saved<UserSpawnMob> AddRealtimeMob(std::string_view mapID, std::string_view mobID, Vec2 pos);
  std::vector<Saved<UserSpawnMob>> GetRealtimeMobs(std::string_view mapID) const;
  std::vector<Saved<UserSpawnMob>> GetNightSpawnMobs(std::string_view mapID) const;
  // `CleanUpMob` drops the monsters that come back on a new day, in all zones. With `forceRemoveByZone` it instead
  // drops all monsters of `mapID`.
  void CleanUpMob(std::string_view mapID, bool forceRemoveByZone);
  void ResetBossMap(std::string_view mapID);

  // This section tracks the hunter of the night.
  void AddSpawnHunter(std::string_view mapID);
  bool HasSpawnedHunter(std::string_view mapID) const;
  int GetSpawnedHunterCount() const { return static_cast<int>(SpawnedHunterZones.size()); }
  void ResetSpawnedHunter();

  // This section tracks the things on the maps.
  Saved<UserSpawnGatheringObj> GetGatheringObj(std::string_view mapID, int64_t key, std::string_view goID);
  Saved<UserSpawnItem> GetItem(std::string_view mapID, int64_t key, std::string_view itemID, Vec2 pos, int stackMin,
                               int stackMax);  // A new stack has at least `stackMin` and fewer than `stackMax`.
  Saved<UserSpawnItem> DropItem(std::string_view mapID, int64_t key, bool lost, DropItemBoxData item, Vec2 pos);
  std::vector<Saved<UserSpawnItem>> GetDropItems(std::string_view mapID) const;
  void ClearItem(UserSpawnItem& item);
  Saved<UserDoor> GetDoor(std::string_view mapID, int64_t key) const;
  void OpenDoor(std::string_view mapID, int64_t key);
  Saved<UserSpawnSupplies> AddSpawnSupplies(std::string_view mapID, Vec2 pos, std::string_view goID);
  std::vector<Saved<UserSpawnSupplies>> GetSupplies(std::string_view mapID);  // Only today's supplies are listed.

  // This section tracks the weather and the player's marks.
  Saved<UserWeather> GetWeather(std::string_view weatherID);
  void UpdateWeather(std::string_view weatherID);
  void AllClearWeather() { Weathers.clear(); }
  std::vector<Saved<UserPin>> GetPins(std::string_view mapID, bool sort) const;
  Saved<UserPin> GetPin(std::string_view mapID, int index) const;
  bool AddPin(std::string_view mapID, Vec2 pos);  // `AddPin` is false if the zone already has three pins.
  bool DelPin(std::string_view mapID, int index);

 private:
  void CleanUpItem(const MapData& map);
  void CleanUpSupplies();
  void CleanUpZone();
};
