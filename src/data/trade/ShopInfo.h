#pragma once

#include "data/DataParser.h"

// Goods as they were before `ShopItemInfo`. The table isn't among those that are loaded.
struct ShopInfo : Row {
  KEY(Text, ShopID);
};

class ShopInfoTable final : public DataParser<ShopInfo> {};
