#pragma once

#include "data/Accessor.h"

// Pools from which a tab draws goods.
struct RandShopItemInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, RandShopItemID);
  COLUMNS(float, Probability);
  COLUMNS(To<"ShopItemInfo">, ShopItemID);
};

class RandShopItemInfoTable final : public DataParser<RandShopItemInfo> {};

class RAND_SHOP_ITEM_INFO : public Accessor<RandShopItemInfoTable> {
 public:
  static bool Valid(std::string_view id);
  // Empty for an unknown pool, where the chances leave a part of `max` free, and if all the goods are in `except`.
  static std::string GetItemID(std::string_view id, float max, const std::vector<std::string>& except = {});
};
