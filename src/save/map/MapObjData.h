#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "save/records/Place.h"

// A box that stands in the way.
struct MapObjColData {
  std::string Center, Size;
  FIELDS(Center, Size)

  static MapObjColData Create(Vec2 center, Vec2 size) { return {Place::Write(center), Place::Write(size)}; }
};

// What a kind of decoration has beside its picture.
struct MapObjData {
  std::string ID, Color;
  std::vector<MapObjColData> ColDatas;
  FIELDS(ID, Color, ColDatas)

  // Without a document there is none, or with `create` one without colliders.
  static std::shared_ptr<const MapObjData> Load(std::string_view dataID, bool create);
  ::Color GetColor() const;
};

// What the buildings of a kind look like, where they stand in the way and how far they reach.
struct BuildingData {
  std::string ID, Body, Roof, Door;       // pictures
  std::string Body_SC, Roof_SC, Door_SC;  // and where they are found
  std::string Area_Offset, Area_Size;
  std::vector<MapObjColData> ColDatas;
  FIELDS(ID, Body, Roof, Door, Body_SC, Roof_SC, Door_SC, Area_Offset, Area_Size, ColDatas)

  static std::shared_ptr<const BuildingData> Load(std::string_view dataID);
  bool Valid() const { return !ID.empty(); }
};
