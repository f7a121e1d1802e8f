#pragma once

#include "data/Accessor.h"

// What a tab offers: one kind of goods each, fixed or drawn from a pool, for squads of certain levels.
struct ShopItemListInfo : Row {
  KEY(int, Index);
  COLUMNS(To<"ShopTypeInfo">, ShopTypeID);
  COLUMNS(Int, DisplayNum, MinLv, MaxLv);
  COLUMNS(bool, IsSPShow);  // only to those who bought `ShowPurchaseID`
  COLUMNS(To<"ShopItemInfo">, ShowPurchaseID);
  COLUMNS(bool, IsRandom);
  COLUMNS(To<"RandShopItemInfo.RandShopItemID">, RandShopItemID);
  COLUMNS(To<"ShopItemInfo">, ShopItemID);
};

class ShopItemListInfoTable final : public DataParser<ShopItemListInfo> {};

class SHOP_ITEM_LIST_INFO : public Accessor<ShopItemListInfoTable> {
 public:
  static std::vector<std::string> GetShopItemIDList(std::string_view shopTypeID);  // drawn anew at each call
};
