#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "save/records/Place.h"

// A `MapObjColData` is a box that stands in the way.
struct MapObjColData {
  std::string Center, Size;
  FIELDS(Center, Size)

  static MapObjColData Create(Vec2 center, Vec2 size) { return {Place::Write(center), Place::Write(size)}; }
};

// `MapObjData` holds what a kind of decoration has beside its picture.
struct MapObjData {
  std::string ID, Color;
  std::vector<MapObjColData> ColDatas;
  FIELDS(ID, Color, ColDatas)

  // Without a document `Load` gives null or, with `create`, a record without colliders.
  static std::shared_ptr<const MapObjData> Load(std::string_view dataID, bool create);
  ::Color GetColor() const;
};

// `BuildingData` says what the buildings of a kind look like, where they stand in the way and how far they reach.
struct BuildingData {
  std::string ID, Body, Roof, Door;       // `Body`, `Roof` and `Door` name pictures.
  std::string Body_SC, Roof_SC, Door_SC;  // These name the atlases of those pictures.
  std::string Area_Offset, Area_Size;
  std::vector<MapObjColData> ColDatas;
  FIELDS(ID, Body, Roof, Door, Body_SC, Roof_SC, Door_SC, Area_Offset, Area_Size, ColDatas)

  static std::shared_ptr<const BuildingData> Load(std::string_view dataID);
  bool Valid() const { return !ID.empty(); }
};
