#pragma once

#include "data/Accessor.h"

// This table holds the pools from which a tab of the shop draws goods.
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
  // The id is empty if the pool is unknown, if the draw falls into the part of `max` that the chances leave free, or if
  // all goods are in `except`.
  static std::string GetItemID(std::string_view id, float max, const std::vector<std::string>& except = {});
};
