#pragma once

#include "data/DataParser.h"

// This table lists items drawn for a price. The game doesn't sell them, so the table is never loaded.
struct GachaInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, GachaID, GachaName, ItemID);
  COLUMNS(float, ItemProbability);
  COLUMNS(Int, ItemNum);
};

class GachaInfoTable final : public DataParser<GachaInfo> {};
