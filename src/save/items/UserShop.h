#pragma once

#include <string>

#include "save/Records.h"

struct UserShopReceipt {
  int64_t Date = 0;  // ms since 1970
  FIELDS(Date)
};

struct UserShopItem {
  std::string ID;
  Records<UserShopReceipt> Receipts;
  FIELDS(ID, Receipts)
};

// What a part of the shop offers until a moment that is also the key of the offer.
struct UserShopType {
  std::string ShopTypeID;
  int64_t EndTime = 0;
  int TotalBuyCount = 0;
  Records<UserShopItem> ItemList;
  FIELDS(ShopTypeID, EndTime, TotalBuyCount, ItemList)
};

struct UserShop {
  Records<UserShopType> Types;
  Records<UserShopItem> BuyedItems;  // outside of any offer that changes
  FIELDS(Types, BuyedItems)

  void Update();
  void OnBuy(std::string_view shopTypeID, std::string_view shopItemID, int64_t key);
  bool HasBuyedShopItem(std::string_view shopItemID) const;
  bool IsDone(std::string_view typeID) const;
  bool IsDone(std::string_view typeID, std::string_view itemID) const;
};
