#pragma once

#include "data/Accessor.h"

// Each row is one offer of a tab: fixed goods or a draw from a pool, for squads of certain levels.
struct ShopItemListInfo : Row {
  KEY(int, Index);
  COLUMNS(To<"ShopTypeInfo">, ShopTypeID);
  COLUMNS(Int, DisplayNum, MinLv, MaxLv);
  COLUMNS(bool, IsSPShow);  // The offer is shown only after `ShowPurchaseID` was bought.
  COLUMNS(To<"ShopItemInfo">, ShowPurchaseID);
  COLUMNS(bool, IsRandom);
  COLUMNS(To<"RandShopItemInfo.RandShopItemID">, RandShopItemID);
  COLUMNS(To<"ShopItemInfo">, ShopItemID);
};

class ShopItemListInfoTable final : public DataParser<ShopItemListInfo> {};

class SHOP_ITEM_LIST_INFO : public Accessor<ShopItemListInfoTable> {
 public:
  // Random goods are drawn anew at each call.
  static std::vector<std::string> GetShopItemIDList(std::string_view shopTypeID);
};
