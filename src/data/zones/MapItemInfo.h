#pragma once

#include "data/Accessor.h"
#include "data/enums/Maps.h"

// A map item stands, lies or hangs on a zone map. A still item shows the sprite that it is named after; a moving item
// shows its skeleton, with pictures from `SCName`.
struct MapItemInfo : Row {
  KEY(Text, ItemId);
  COLUMNS(eMapItemType, MapItemType);
  COLUMNS(Text, Filter);
  COLUMNS(bool, UseFlipH, UseFlipV);
  COLUMNS(eFixWallType, FixWallType);
  COLUMNS(Text, SCName);
  COLUMNS(Int, AddOrder);
  COLUMNS(To<"figure">, Skeleton);
  COLUMNS(bool, DisableLow);
};

class MapItemInfoTable final : public DataParser<MapItemInfo> {};

class MAP_ITEM_INFO : public Accessor<MapItemInfoTable> {
 public:
  static bool IsAnim(const MapItemInfo& data) { return !data.Skeleton.Empty(); }
  static bool IsEff(const MapItemInfo& data) { return data.MapItemType == eMapItemType::Effect; }
  static bool IsDisableLow(std::string_view id);  // Such an item is left out on low graphics settings.
};
