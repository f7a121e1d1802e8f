#pragma once

#include "data/Accessor.h"

// This table holds the pools from which items are drawn, with a row for each item and its chance.
struct RandItemInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, RandItemID);
  COLUMNS(float, Probability);
  COLUMNS(To<"ItemInfo">, ItemID);
  COLUMNS(Int, ItemCountMin, ItemCountMax);
};

class RandItemInfoTable final : public DataParser<RandItemInfo> {};

class RAND_ITEM_INFO : public Accessor<RandItemInfoTable> {
 public:
  static bool Valid(std::string_view id);
  // `Get` draws from a pool, and gives null if nothing is found. A bonus of 0.5 makes each chance half as high again;
  // the chances count out of `max`.
  static const RandItemInfo* Get(std::string_view id, float bonus, float max);
};
