#pragma once

#include "data/GameType.h"
#include "data/RewardItemData.h"
#include "engine/base/Math.h"
#include "save/Records.h"
#include "save/items/DropItemBoxData.h"

ENUMERATION(eMobSpawnType, Respawn, Once, Realtime)

namespace GameUtil {
// `CreateKey` gives a key for something that is made while the game runs: the server's time, but never the same key
// twice.
int64_t CreateKey(int add = 0);
}  // namespace GameUtil

// A `UserSpawn` is something in a zone that has to be found again as it was left. The key is that of its place on the
// map.
struct UserSpawn {
  std::string MapID;
  int64_t Key = 0;
  FIELDS(MapID, Key)

  bool IsAt(std::string_view mapID, int64_t key) const { return MapID == mapID && Key == key; }
};

struct UserSpawnMob : UserSpawn {
  // `Index1` picks the entry of the spawn place, and `Index2` the monster within that entry.
  int Index1 = 0, Index2 = 0;
  std::string MobID;
  int HP = 0;
  bool Reward = false;  // Killing the monster gives a reward.
  std::string Pos;
  int SpawnDay = 0;
  bool IsNight = false;
  eMobSpawnType MobSpawnType = eMobSpawnType::Respawn;
  FIELDS_AFTER(UserSpawn, Index1, Index2, MobID, HP, Reward, Pos, SpawnDay, IsNight, MobSpawnType)

  bool New = false;  // A new monster hasn't been met yet. This flag isn't saved.

  static UserSpawnMob Create(std::string_view mapID, int64_t key, int index1, int index2, std::string_view mobID,
                             int hp, Vec2 pos, int spawnDay, eMobSpawnType type);
  void SetPos(Vec2 pos);
  Vec2 GetPos() const;
  bool IsBroken() const { return HP == GameType::BrokenHP; }
  bool IsDead() const { return HP <= 0; }
  bool IsLive() const { return HP > 0; }
  void OnDie() { HP = 0; }
  bool IsRealtime() const { return MobSpawnType == eMobSpawnType::Realtime; }
  bool IsPossibleReset(int day) const;
};

struct UserSpawnGatheringObj : UserSpawn {
  RewardList Items;  // These items are still inside.
  bool Open = false, Clear = false, Finded = false;
  FIELDS_AFTER(UserSpawn, Items, Open, Clear, Finded)

  static UserSpawnGatheringObj Create(std::string_view mapID, int64_t key, bool open, bool clear);
  bool OpenFirst(std::string_view goID);  // The first opening decides the contents, and returns true.
  bool FindFirst();
};

// Supplies are a crate that came down from the air.
struct UserSpawnSupplies : UserSpawnGatheringObj {
  std::string ID, Pos;
  int SpawnDay = 0;
  FIELDS_AFTER(UserSpawnGatheringObj, ID, Pos, SpawnDay)

  static UserSpawnSupplies Create(std::string_view mapID, Vec2 pos, std::string_view goID, int spawnDay);
  Vec2 GetPos() const;
};

struct UserSpawnItem : UserSpawn {
  DropItemBoxData Item;
  std::string Pos;
  bool IsClear = false;  // The box that the map puts here has been taken.
  bool IsDrop = false, IsLost = false;
  FIELDS_AFTER(UserSpawn, Item, Pos, IsClear, IsDrop, IsLost)

  static UserSpawnItem Create(std::string_view mapID, int64_t key, DropItemBoxData item, Vec2 pos, bool clear);
  void SetPos(Vec2 pos);
  Vec2 GetPos() const;
};

// A door has this record once it has been opened.
struct UserDoor : UserSpawn {
  static UserDoor Create(std::string_view mapID, int64_t key) { return {{std::string(mapID), key}}; }
  static constexpr bool IsOpen() { return true; }
};
