#pragma once

#include "data/Accessor.h"
#include "data/enums/Maps.h"

// This table lists the world maps, each a grid of zones.
struct MapInfo : Row {
  KEY(Text, MapID);
  COLUMNS(To<"text">, MapName);
  COLUMNS(To<"sprite">, MapImage);
  COLUMNS(eMapCategory, MapCategory);
  COLUMNS(Int, MapSizeX, MapSizeY);
};

class MapInfoTable final : public DataParser<MapInfo> {};

class MAP_INFO : public Accessor<MapInfoTable> {
 public:
  static eMapCategory GetMapCategory(std::string_view mapID);
};
