#pragma once

#include <memory>
#include <optional>
#include <string_view>

#include "engine/base/Enumeration.h"
#include "save/map/ZoneSpawnData.h"
#include "save/records/Place.h"

class Collider;

ENUMERATION(eMapGateType, None, Exit, StairsUp, StairsDown, Exit_T, Exit_R, Inside_T, Inside_B, Inside_L, Inside_R)
ENUMERATION(eMapGateDirType, Link, Up, Left, Right, Down)
ENUMERATION(eMapItemFlipType, None, H, V, HV)
ENUMERATION(eMapDoorType, Top, Left, Right, Bottom)
ENUMERATION(eTriggerType, Monologue, Radio, MissionCount)

struct Vec2Int {
  int x = 0, y = 0;
  FIELDS(x, y)

  bool operator==(const Vec2Int&) const = default;
};

struct MapBlockData {
  std::string Pos = "(0, 0)";
  std::vector<std::string> Points;  // The points count from `Pos`.
  FIELDS(Pos, Points)

  std::vector<Vec2> GetPoints() const;
};

struct MapGateData {
  eMapGateType Type = eMapGateType::None;
  eMapGateDirType DirType = eMapGateDirType::Link;
  std::string LinkMapID, StoryStepID;
  // The squad may pass in these states of the story step.
  bool IsStepNone = false, IsStepStart = false, IsStepEnd = false;
  std::vector<std::string> FailMonologues;
  std::string Pos = "(0, 0)";
  FIELDS(Type, DirType, LinkMapID, StoryStepID, IsStepNone, IsStepStart, IsStepEnd, FailMonologues, Pos)

  Vec2 GetPos() const { return Place::Read(Pos); }
};

struct MapRoofData {
  std::string SCName, Sprite, Pos = "(0, 0)";
  FIELDS(SCName, Sprite, Pos)

  static MapRoofData Create(std::string_view scName, std::string_view sprite, Vec2 pos);
  Vec2 GetPos() const { return Place::Read(Pos); }  // The position is relative to the building.
};

struct MapBuildingData {
  std::string ID, LinkMapID, Pos = "(0, 0)", Parent;
  std::vector<MapRoofData> RoofDatas;
  FIELDS(ID, LinkMapID, Pos, Parent, RoofDatas)

  Vec2 GetPos() const { return Place::Read(Pos); }
};

struct MapItemData {
  std::string ID, Pos = "(0, 0)";
  float Scale = 1;
  eMapItemFlipType Flip = eMapItemFlipType::None;
  bool Fixed = false;
  std::string Parent;  // The object that this item lies in is written "id|position".
  FIELDS(ID, Pos, Scale, Flip, Fixed, Parent)

  static MapItemData Create(std::string_view id, Vec2 pos, float scale, bool flipH, bool flipV, bool fixed,
                            const MapItemData* parent = nullptr);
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

  Vec2 GetPos() const { return Place::Read(Pos); }
  Vec2 GetSize() const { return Place::Read(Size); }
};

// `MapData` is the map of a zone, or of a floor inside one of its buildings.
struct MapData {
  std::string ID;
  bool Inside = false, UsePixel = false, Day = true;
  int W = 3, H = 3;
  Vec2Int AddFog;
  std::string InsideID, InsideData;
  std::vector<std::string> Tiles;  // Tiles run row by row from the lowest; an empty name is a hole.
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

  // `Load` gives null if there is no such map.
  static std::shared_ptr<const MapData> Load(std::string_view dataID);
  static bool IsInside(std::string_view dataID);
  static Vec2Int GetAddFog(std::string_view dataID);
  static std::optional<ZoneNpcSpawnData> GetNPC(std::string_view dataID, std::string_view npcID);

  Vec2Int GetInsideSize() const;  // in hundredths of a map unit
  int GetTotalResource() const;   // This counts the things that have to be built for the map.
  Vec2 GetGatePos(std::string_view mapID) const;

  // Floors.cpp searches the other floors of the same building.
  // `FindExitGate` tells which gate leads outside. `beforeID`, the floor that one comes from, isn't searched again.
  static eMapGateType FindExitGate(const MapData& data, std::string_view beforeID, bool searchDown);
  // `SearchZoneID` finds the zone that a floor belongs to.
  static std::string SearchZoneID(const MapData& data);
  static std::string SearchZoneID(const MapData& data, bool searchDown);
  // `IsRemainGatheringObj` tells whether something inside, or outside, is still unopened. With `checkEmpty`, it is also
  // true for a map that never had anything to open.
  static bool IsRemainGatheringObj(const MapData* data, bool isInside, bool searchDown = true, bool checkEmpty = false);

  // MapMaking.cpp has these functions for tools that make maps.
  void AddBlock(const Collider& polygon);
  void AddObj_F(const auto&... item) { Obj_F.push_back(MapItemData::Create(item...)); }
  void AddObj_G(const auto&... item) { Obj_G.push_back(MapItemData::Create(item...)); }
  void AddObj_C(const auto&... item) { Obj_C.push_back(MapItemData::Create(item...)); }
  void AddObj_E(std::string_view id, Vec2 pos, float scale, bool fixed, const MapItemData* parent = nullptr) {
    Obj_E.push_back(MapItemData::Create(id, pos, scale, false, false, fixed, parent));
  }
  void AddBD(std::string_view id, std::string_view linkMapID, Vec2 pos, std::vector<MapRoofData> roofs,
             std::string_view parent = {});
  void AddNpcSpawn(Vec2 pos, Vec2 size, ZoneNpcSpawnData spawn);
  void AddMobSpawn(Vec2 pos, Vec2 size, ZoneMobSpawnData spawn);
  void AddItemSpawn(Vec2 pos, Vec2 size, ZoneItemSpawnData spawn);
  void AddGatheringObjSpawn(Vec2 pos, Vec2 size, ZoneGatheringObjSpawnData spawn);
  void InitFrame();                          // The border gets as many pieces as the map is wide and high.
  void RegenerateKey(int64_t& generateKey);  // Use this only on maps that no save knows.
};

// `MapCommonData` says where a new game begins.
struct MapCommonData {
  std::string StartMapID, StartPos = "(0, 0)";
  FIELDS(StartMapID, StartPos)

  static std::shared_ptr<const MapCommonData> Load();
};
