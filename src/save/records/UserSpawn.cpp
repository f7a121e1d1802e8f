#include "save/records/UserSpawn.h"

#include "data/places/GatheringObjInfo.h"
#include "save/Hooks.h"
#include "save/records/Place.h"

int64_t GameUtil::CreateKey(int add) {
  static int64_t last = 0;
  return last = std::max(Hooks::ServerMs() + add, last + 1);
}

UserSpawnMob UserSpawnMob::Create(std::string_view mapID, int64_t key, int index1, int index2, std::string_view mobID,
                                  int hp, Vec2 pos, int spawnDay, eMobSpawnType type) {
  UserSpawnMob made;
  made.MapID = mapID;
  made.Key = key;
  made.Index1 = index1;
  made.Index2 = index2;
  made.MobID = mobID;
  made.HP = hp;
  made.Reward = true;
  made.SetPos(pos);
  made.SpawnDay = spawnDay;
  made.MobSpawnType = type;
  return made;
}

void UserSpawnMob::SetPos(Vec2 pos) { Pos = Place::Write(pos); }
Vec2 UserSpawnMob::GetPos() const { return Place::Read(Pos); }

bool UserSpawnMob::IsPossibleReset(int day) const {
  if (IsBroken()) return false;
  const bool isOld = SpawnDay < day;
  switch (MobSpawnType) {
    case eMobSpawnType::Respawn:
      return isOld;
    case eMobSpawnType::Once:
      return isOld && IsLive();
    case eMobSpawnType::Realtime:
      return isOld || IsDead();
  }
  return false;
}

UserSpawnGatheringObj UserSpawnGatheringObj::Create(std::string_view mapID, int64_t key, bool open, bool clear) {
  UserSpawnGatheringObj made;
  made.MapID = mapID;
  made.Key = key;
  made.Open = open;
  made.Clear = clear;
  return made;
}

bool UserSpawnGatheringObj::OpenFirst(std::string_view goID) {
  if (Open) return false;
  Open = true;
  Items = GATHERING_OBJ_INFO::GetItems(goID);
  return true;
}

bool UserSpawnGatheringObj::FindFirst() { return !std::exchange(Finded, true); }

UserSpawnSupplies UserSpawnSupplies::Create(std::string_view mapID, Vec2 pos, std::string_view goID, int spawnDay) {
  UserSpawnSupplies made;
  made.MapID = mapID;
  made.ID = goID;
  made.Pos = Place::Write(pos);
  made.SpawnDay = spawnDay;
  return made;
}

Vec2 UserSpawnSupplies::GetPos() const { return Place::Read(Pos); }

UserSpawnItem UserSpawnItem::Create(std::string_view mapID, int64_t key, DropItemBoxData item, Vec2 pos, bool clear) {
  UserSpawnItem made;
  made.MapID = mapID;
  made.Key = key;
  made.Item = std::move(item);
  made.SetPos(pos);
  made.IsClear = clear;
  return made;
}

void UserSpawnItem::SetPos(Vec2 pos) { Pos = Place::Write(pos); }
Vec2 UserSpawnItem::GetPos() const { return Place::Read(Pos); }
