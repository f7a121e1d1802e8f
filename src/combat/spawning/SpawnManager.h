#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/object/Singleton.h"
#include "save/Records.h"
#include "save/combat/FireData.h"

class BaseChar;
class EnemyChar;
struct UserSpawnMob;

// Brings monsters onto the map while the squad is on it: single ones, those of the night, and the hunter. Each function
// that spawns answers null for a monster without a row or a template.
class SpawnManager : public Singleton<SpawnManager> {
 public:
  int SpawnedMobCount = 0;
  int NightSpawnOrder = 1;
  std::vector<Rect> ClipRectList;  // `GetRandPos` last chose from these strips.

  // A realtime monster is also written into the save, so that it is still there when the squad comes back. It appears
  // at the nearest place from which it can walk to the squad.
  BaseChar* SpawnRealtimeMob(std::string_view mobID, int level, Vec3 pos, bool isUpdate, eSpawnEffectType effect);
  BaseChar* SpawnRealtimeMob(const Saved<UserSpawnMob>& record, int level, bool isUpdate, eSpawnEffectType effect);
  BaseChar* SpawnMob(std::string_view mobID, int level, Vec3 pos, bool isUpdate, eSpawnEffectType effect);
  // The monster doesn't come if the squad has left the map by then.
  void SpawnDelayMob(std::string_view mobID, int level, Vec3 pos, bool isUpdate, float delay, eSpawnEffectType effect);
  void DespawnMob(BaseChar* c, float delay);
  void CheckSpawnBoss(EnemyChar* /*enemy*/) {}

  static void ResetMobCount();  // Call it when the map is cleared.
  void AddSpawnedMobCount(int count) { SpawnedMobCount += count; }

  // Answers a point of the area that lies outside of `ignore`.
  Vec3 GetRandPos(const Rect& area, const Rect& ignore);

  // SpawnManagerNight.cpp has these. They are called whenever the time of day or the map changes.
  void UpdateNightSpawn();
  void UpdateHunterSpawn();
  static int GetNightSpawnCount();

 private:
  static bool IsStillOn(std::string_view mapID);
  static Saved<UserSpawnMob> Record(std::string_view mobID, Vec3 pos);
  Routine PlaySpawn_(LifeRef<EnemyChar> e, eSpawnEffectType effect);
  Routine SpawnDelayMob_(std::string mobID, int level, Vec3 pos, bool isUpdate, float delay, eSpawnEffectType effect);
  Routine StartNightSpawn_(std::string spawnID, int max, float frequency);
  void SpawnNightMob(std::string_view spawnID);
  Routine StartNightHunterSpawn_(std::string hunterID, float delay);

  RoutineHandle NightSpawnLoop, HunterLanding;
};
