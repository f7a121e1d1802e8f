#pragma once

#include "data/DataParser.h"

// This table is the older form of `ShopItemInfo`, and is never loaded.
struct ShopInfo : Row {
  KEY(Text, ShopID);
};

class ShopInfoTable final : public DataParser<ShopInfo> {};
