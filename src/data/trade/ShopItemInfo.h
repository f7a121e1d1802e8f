#pragma once

#include "data/Accessor.h"
#include "data/RewardItemData.h"
#include "data/enums/Trade.h"

// This table lists the shop's goods: what they cost, how often they can be bought and what is in them.
struct ShopItemInfo : Row {
  struct ItemColumns : Row {
    COLUMNS(To<"ItemInfo">, ID);
    COLUMNS(Int, Quality, Count);
  };

  KEY(Text, ShopItemID);
  COLUMNS(To<"text">, Name);
  COLUMNS(To<"sprite">, Icon);
  COLUMNS(Text, Note1, Note2);
  COLUMNS(bool, Only);  // Such goods can be bought only once.
  COLUMNS(Int, Count);
  COLUMNS(To<"text">, DECS);
  COLUMNS(bool, IsSell, IsLimited);
  COLUMNS(Int, LimitedValue);
  COLUMNS(eShopState, ShopState);
  COLUMNS(ePriceType, PriceType);
  COLUMNS(To<"ItemInfo">, PayItemID);
  COLUMNS(Int, PayItemCount);
  COLUMNS(bool, IsSale);
  COLUMNS(float, SaleRatio);
  COLUMNS(bool, IsCharUnlock);
  COLUMNS(To<"CharInfo">, CharUnlockID);
  NUMBERED(1, 7, ItemColumns, Item);
};

class ShopItemInfoTable final : public DataParser<ShopItemInfo> {};

class SHOP_ITEM_INFO : public Accessor<ShopItemInfoTable> {
 public:
  static std::string GetName(const ShopItemInfo& data, bool enableGradeColor);
  static std::string GetCountStr(const ShopItemInfo& data);  // The text is empty for a single item.
  static RewardList GetRewards(const ShopItemInfo& data);

  static bool IsGone(const ShopItemInfo& data);  // The goods are sold once, and this player has them.
  // `ConfirmLimit` tells whether the goods are sold out for this player.
  static bool ConfirmLimit(const ShopItemInfo& data, std::string_view shopTypeID);

  // Goods go to the squad and into the save, so `combat/rules/Shopping.cpp` has these three. `OnPurchaser` hands over
  // what was paid and records it; the key tells which of the tab's changing offers it belongs to.
  static void OnPurchaser(std::string_view id, std::string_view shopTypeID, int64_t key);
  static void OnComplete(const ShopItemInfo* data, bool showNotice);
  static void OnAfterBuy(const ShopItemInfo* data);
};
