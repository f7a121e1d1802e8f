#pragma once

#include "data/Accessor.h"

// This table lists ground tiles, made of sprites that lie three to a row, the top row first.
struct MapTileInfo : Row {
  KEY(Text, TileID);
  COLUMNS(To<"atlas">, SC);
  COLUMNS(ListTo<"sprite">, Tiles);
};

class MapTileInfoTable final : public DataParser<MapTileInfo> {};

class MAP_TILE_INFO : public Accessor<MapTileInfoTable> {
 public:
  // `GetSCList` names the atlases that these tiles need.
  static std::vector<std::string> GetSCList(const std::vector<std::string>& IDList);
};
