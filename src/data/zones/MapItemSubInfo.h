#pragma once

#include "data/Accessor.h"

// This table lists ground that hurts or slows whoever stands on it.
struct MapItemSubInfo : Row {
  KEY(To<"MapItemInfo">, ItemId);
  COLUMNS(float, Tick);
  COLUMNS(Int, Damage);
  COLUMNS(float, SlowRate);
};

class MapItemSubInfoTable final : public DataParser<MapItemSubInfo> {};
class MAP_ITEM_SUB_INFO : public Accessor<MapItemSubInfoTable> {};
