#pragma once

#include <string>
#include <vector>

#include "engine/base/FieldList.h"

// Where something or somebody appears on a map. Saves know what became of it by its key, which therefore never changes.
struct ZoneSpawnData {
  int64_t Key = 0;
  std::string SpawnPos = "(0, 0)", SpawnSize = "(1, 1)";
  FIELDS(Key, SpawnPos, SpawnSize)
};

struct ZoneNpcSpawnData : ZoneSpawnData {
  std::string ID;
  double SpawnDirection = 0;
  bool IsSpawnAlways = false;
  std::string StoryStepID;
  bool IsSpawnStepNone = false, IsSpawnStepStart = false, IsSpawnStepEnd = false;
  std::string StoryStepID2;
  bool IsSpawnStepNone2 = false, IsSpawnStepStart2 = false, IsSpawnStepEnd2 = false;
  FIELDS_AFTER(ZoneSpawnData, ID, SpawnDirection, IsSpawnAlways, StoryStepID, IsSpawnStepNone, IsSpawnStepStart,
               IsSpawnStepEnd, StoryStepID2, IsSpawnStepNone2, IsSpawnStepStart2, IsSpawnStepEnd2)
};

struct ZoneMobSpawnData : ZoneSpawnData {
  struct Obj {
    std::string ID;
    int Num = 1;
    FIELDS(ID, Num)
  };

  std::vector<Obj> Objs;
  bool Respawn = true;
  std::string WMissionID;
  FIELDS_AFTER(ZoneSpawnData, Objs, Respawn, WMissionID)
};

struct ZoneItemSpawnData : ZoneSpawnData {
  std::string ID;
  int ItemStackMin = 0, ItemStackMax = 0;
  bool Fixed = false;
  FIELDS_AFTER(ZoneSpawnData, ID, ItemStackMin, ItemStackMax, Fixed)
};

struct ZoneGatheringObjSpawnData : ZoneSpawnData {
  std::string ID;
  bool Fixed = false;
  FIELDS_AFTER(ZoneSpawnData, ID, Fixed)
};
