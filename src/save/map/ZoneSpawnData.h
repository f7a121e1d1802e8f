#pragma once

#include <string>
#include <vector>

#include "data/enums/Story.h"
#include "engine/base/Math.h"

// A `ZoneSpawnData` says where something or somebody appears on a map. Saves refer to it by its key, which must
// therefore never change.
struct ZoneSpawnData {
  int64_t Key = 0;
  std::string SpawnPos = "(0, 0)", SpawnSize = "(1, 1)";
  FIELDS(Key, SpawnPos, SpawnSize)

  // `Reset` sets the values that a map maker begins with, which differ from the defaults for missing fields.
  void Reset();
  void Place(Vec2 pos, Vec2 size);
  Vec3 Pos() const;
  Vec3 RandPos() const;
  Rect SpawnRect() const;
};

struct ZoneNpcSpawnData : ZoneSpawnData {
  std::string ID;
  double SpawnDirection = 0;
  // Without this, the NPC appears only while both story steps are in one of their marked states.
  bool IsSpawnAlways = false;
  std::string StoryStepID;
  bool IsSpawnStepNone = false, IsSpawnStepStart = false, IsSpawnStepEnd = false;
  std::string StoryStepID2;
  bool IsSpawnStepNone2 = false, IsSpawnStepStart2 = false, IsSpawnStepEnd2 = false;
  FIELDS_AFTER(ZoneSpawnData, ID, SpawnDirection, IsSpawnAlways, StoryStepID, IsSpawnStepNone, IsSpawnStepStart,
               IsSpawnStepEnd, StoryStepID2, IsSpawnStepNone2, IsSpawnStepStart2, IsSpawnStepEnd2)

  void Reset();
  bool Flip() const { return SpawnDirection == 1; }
  bool ConfirmSpawn(eStoryStepState state) const;
  bool ConfirmSpawn2(eStoryStepState state) const;
  bool ConfirmSpawn(eStoryStepState state1, eStoryStepState state2) const;
};

struct ZoneMobSpawnData : ZoneSpawnData {
  struct Obj {
    std::string ID;
    int Num = 1;
    FIELDS(ID, Num)
  };

  std::vector<Obj> Objs;
  bool Respawn = true;
  std::string WMissionID;  // If a world mission is named, the monsters come once that is done.
  FIELDS_AFTER(ZoneSpawnData, Objs, Respawn, WMissionID)

  void Reset();
  bool UseWMission() const { return !WMissionID.empty(); }
};

struct ZoneItemSpawnData : ZoneSpawnData {
  std::string ID;
  int ItemStackMin = 0, ItemStackMax = 0;
  bool Fixed = false;
  FIELDS_AFTER(ZoneSpawnData, ID, ItemStackMin, ItemStackMax, Fixed)

  void Reset();
};

struct ZoneGatheringObjSpawnData : ZoneSpawnData {
  std::string ID;
  bool Fixed = false;
  FIELDS_AFTER(ZoneSpawnData, ID, Fixed)

  void Reset();
};
