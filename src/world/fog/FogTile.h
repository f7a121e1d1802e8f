#pragma once

#include <memory>

#include "engine/draw/TileMap.h"

// One cell of fog that has not been lifted yet.
struct FogTile : Tile {
  int Index = 0;       // Its place among the saved bits.
  Vec3 WorldLocation;  // The middle of the cell.
  TileCell LocalPlace;
  FIELDS(Sprite, Tint)

  static std::shared_ptr<FogTile> Clone(const FogTile& source) { return std::make_shared<FogTile>(source); }
  void SetData(int index, Vec3 worldLocation, TileCell localPlace) {
    Index = index;
    WorldLocation = worldLocation;
    LocalPlace = localPlace;
  }
};
