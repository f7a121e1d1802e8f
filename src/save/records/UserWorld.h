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

// A zone that the squad has been to today.
struct UserZone {
  std::string MapID;
  int EnterDay = 0;
  std::vector<MobKeyData> EliteMobKeyDatas;  // who became elite there
  FIELDS(MapID, EnterDay, EliteMobKeyDatas)

  void AddMobKeyData(const UserSpawnMob& mob);
  bool HasMobKeyData(const UserSpawnMob& mob) const;
};

// The open world: where the squad is, and all that must be found again as it was left. Zones go by the id of their map.
struct UserWorld {
  std::string LastMapID = "1", LastZoneID;  // the world map, and the zone on it; no zone in a new game
  Vec3 LastPos;
  int Day = 0;
  bool EnableHunter = false;
  std::vector<std::string> ActivatedZone;  // where the squad has ever been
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

  void Init();  // also drops what the maps no longer have

  // Places
  void SetMap(std::string_view mapID, std::string_view zoneID, Vec2 pos);  // no map: still the same
  void SetBasecamp(std::string_view mapID);
  void SetStarting();
  bool EnterZone(std::string_view mapID);  // true the first time on a day
  Saved<UserZone> GetZone(std::string_view mapID) const { return Zones.Find(&UserZone::MapID, mapID); }
  void AddEliteMob(const UserSpawnMob& mob);
  bool IsEliteMob(const UserSpawnMob& mob) const;

  // Monsters
  Saved<UserSpawnMob> GetMob(std::string_view mapID, int64_t key, int index1, int index2, std::string_view mobID,
                             Vec2 pos, bool respawn);  // made unless there is one or `mobID` is empty
  Saved<UserSpawnMob> AddRealtimeMob(std::string_view mapID, std::string_view mobID, Vec2 pos);
  std::vector<Saved<UserSpawnMob>> GetRealtimeMobs(std::string_view mapID) const;
  std::vector<Saved<UserSpawnMob>> GetNightSpawnMobs(std::string_view mapID) const;
  // Those that come back on a new day, everywhere; or all of one zone.
  void CleanUpMob(std::string_view mapID, bool forceRemoveByZone);
  void ResetBossMap(std::string_view mapID);

  // The hunter of the night
  void AddSpawnHunter(std::string_view mapID);
  bool HasSpawnedHunter(std::string_view mapID) const;
  int GetSpawnedHunterCount() const { return static_cast<int>(SpawnedHunterZones.size()); }
  void ResetSpawnedHunter();

  // Things on the maps
  Saved<UserSpawnGatheringObj> GetGatheringObj(std::string_view mapID, int64_t key, std::string_view goID);
  Saved<UserSpawnItem> GetItem(std::string_view mapID, int64_t key, std::string_view itemID, Vec2 pos, int stackMin,
                               int stackMax);  // at least `stackMin`, fewer than `stackMax`
  Saved<UserSpawnItem> DropItem(std::string_view mapID, int64_t key, bool lost, DropItemBoxData item, Vec2 pos);
  std::vector<Saved<UserSpawnItem>> GetDropItems(std::string_view mapID) const;
  void ClearItem(UserSpawnItem& item);
  Saved<UserDoor> GetDoor(std::string_view mapID, int64_t key) const;
  void OpenDoor(std::string_view mapID, int64_t key);
  Saved<UserSpawnSupplies> AddSpawnSupplies(std::string_view mapID, Vec2 pos, std::string_view goID);
  std::vector<Saved<UserSpawnSupplies>> GetSupplies(std::string_view mapID);  // of today

  // Weather and marks
  Saved<UserWeather> GetWeather(std::string_view weatherID);
  void UpdateWeather(std::string_view weatherID);
  void AllClearWeather() { Weathers.clear(); }
  std::vector<Saved<UserPin>> GetPins(std::string_view mapID, bool sort) const;
  Saved<UserPin> GetPin(std::string_view mapID, int index) const;
  bool AddPin(std::string_view mapID, Vec2 pos);  // false if the zone has three
  bool DelPin(std::string_view mapID, int index);

 private:
  void CleanUpItem(const MapData& map);
  void CleanUpSupplies();
  void CleanUpZone();
};
