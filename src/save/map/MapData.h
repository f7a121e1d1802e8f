#pragma once

#include <memory>

#include "engine/base/Enumeration.h"
#include "save/map/ZoneSpawnData.h"

ENUMERATION(eMapGateType, None, Exit, StairsUp, StairsDown, Exit_T, Exit_R, Inside_T, Inside_B, Inside_L, Inside_R)
ENUMERATION(eMapGateDirType, Link, Up, Left, Right, Down)
ENUMERATION(eMapItemFlipType, None, H, V, HV)
ENUMERATION(eMapDoorType, Top, Left, Right, Bottom)
ENUMERATION(eTriggerType, Monologue, Radio, MissionCount)

struct Vec2Int {
  int x = 0, y = 0;
  FIELDS(x, y)
};

struct MapBlockData {
  std::string Pos = "(0, 0)";
  std::vector<std::string> Points;
  FIELDS(Pos, Points)
};

struct MapGateData {
  eMapGateType Type = eMapGateType::None;
  eMapGateDirType DirType = eMapGateDirType::Link;
  std::string LinkMapID, StoryStepID;
  bool IsStepNone = false, IsStepStart = false, IsStepEnd = false;
  std::vector<std::string> FailMonologues;
  std::string Pos = "(0, 0)";
  FIELDS(Type, DirType, LinkMapID, StoryStepID, IsStepNone, IsStepStart, IsStepEnd, FailMonologues, Pos)
};

struct MapRoofData {
  std::string SCName, Sprite, Pos = "(0, 0)";
  FIELDS(SCName, Sprite, Pos)
};

struct MapBuildingData {
  std::string ID, LinkMapID, Pos = "(0, 0)", Parent;
  std::vector<MapRoofData> RoofDatas;
  FIELDS(ID, LinkMapID, Pos, Parent, RoofDatas)
};

struct MapItemData {
  std::string ID, Pos = "(0, 0)";
  float Scale = 1;
  eMapItemFlipType Flip = eMapItemFlipType::None;
  bool Fixed = false;
  std::string Parent;
  FIELDS(ID, Pos, Scale, Flip, Fixed, Parent)
};

struct MapDoorData {
  int64_t Key = 0;
  std::string ID, Pos = "(0, 0)";
  eMapDoorType Type = eMapDoorType::Top;
  FIELDS(Key, ID, Pos, Type)
};

struct MapTriggerData {
  int64_t Key = 0;
  std::string Pos = "(0, 0)", Size = "(0, 0)";
  eTriggerType Type = eTriggerType::Monologue;
  std::string Value;
  FIELDS(Key, Pos, Size, Type, Value)
};

// The map of a zone, or of a floor inside one of its buildings.
struct MapData {
  std::string ID;
  bool Inside = false, UsePixel = false, Day = true;
  int W = 3, H = 3;
  Vec2Int AddFog;
  std::string InsideID, InsideData;
  std::vector<std::string> Tiles;
  std::vector<MapBlockData> Blocks;
  std::vector<MapGateData> Gates;
  std::vector<MapBuildingData> Buildings;
  std::vector<MapItemData> Obj_F, Obj_G, Obj_E, Obj_C;
  std::vector<ZoneNpcSpawnData> SpawnNpcs;
  std::vector<ZoneMobSpawnData> SpawnMobs;
  std::vector<ZoneItemSpawnData> SpawnItems;
  std::vector<ZoneGatheringObjSpawnData> SpawnGatheringObjs;
  std::vector<MapDoorData> Doors;
  std::vector<MapTriggerData> Triggers;
  bool IsSea = false;
  std::string FrameGroup, FrameBoard;
  std::vector<std::string> Frames;
  FIELDS(ID, Inside, UsePixel, Day, W, H, AddFog, InsideID, InsideData, Tiles, Blocks, Gates, Buildings, Obj_F, Obj_G,
         Obj_E, Obj_C, SpawnNpcs, SpawnMobs, SpawnItems, SpawnGatheringObjs, Doors, Triggers, IsSea, FrameGroup,
         FrameBoard, Frames)

  static std::shared_ptr<const MapData> Load(std::string_view dataID);
};

// Where a new game begins.
struct MapCommonData {
  std::string StartMapID, StartPos = "(0, 0)";
  FIELDS(StartMapID, StartPos)

  static std::shared_ptr<const MapCommonData> Load();
};
