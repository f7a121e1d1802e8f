#pragma once

#include <string>
#include <string_view>

#include "core/text/DateTime.h"
#include "save/Records.h"

struct ShopItemInfo;
struct ShopTypeInfo;

struct UserShopReceipt {
  int64_t Date = 0;  // ms since 1970
  FIELDS(Date)
};

// A `UserShopItem` records how often some goods were bought.
struct UserShopItem {
  std::string ID;
  Records<UserShopReceipt> Receipts;
  FIELDS(ID, Receipts)

  static UserShopItem Create(std::string_view id);
  void Init();
  const ShopItemInfo* Data() const { return data_; }
  int BuyCount() const { return static_cast<int>(Receipts.size()); }
  bool IsDone() const;
  void Buy();

 private:
  const ShopItemInfo* data_ = nullptr;
};

// A `UserShopType` is what a tab of the shop offers until `EndTime`, which is also the key of the offer.
struct UserShopType {
  std::string ShopTypeID;
  int64_t EndTime = 0;  // ms since 1970
  int TotalBuyCount = 0;
  Records<UserShopItem> ItemList;
  FIELDS(ShopTypeID, EndTime, TotalBuyCount, ItemList)

  void Init();
  void InitData();
  const ShopTypeInfo* Data() const { return data_; }
  DateTime DT_EndTime() const;
  bool Update();  // `Update` draws a new offer if `EndTime` has passed, as it may while the game is off.
  float GetRemainTime();
  void StartPeriod();  // A full period begins now, with a new offer.
  void OnPayReset();
  Saved<UserShopItem> GetItem(std::string_view itemID) const { return ItemList.Find(&UserShopItem::ID, itemID); }
  bool IsDone() const;

 private:
  void InitEndTime();
  void SetEndTime(int64_t remainTime);  // in seconds
  int64_t Period() const;               // in seconds
  void OnResetItemList();

  const ShopTypeInfo* data_ = nullptr;
};

struct UserShop {
  Records<UserShopType> Types;       // These are the tabs whose offer changes.
  Records<UserShopItem> BuyedItems;  // These goods were bought from the other tabs.
  FIELDS(Types, BuyedItems)

  void Init();
  void Update();

  Saved<UserShopType> GetType(std::string_view shopTypeID) const {
    return Types.Find(&UserShopType::ShopTypeID, shopTypeID);
  }
  int64_t GetKey(std::string_view shopTypeID) const;  // The key is 0 for a tab whose offer never changes.
  bool TryGetTime(std::string_view shopTypeID, DateTime& end) const;
  int GetTotalBuyCount(std::string_view typeID) const;
  Saved<UserShopItem> GetItem(std::string_view typeID, std::string_view itemID, bool create);
  Saved<UserShopItem> GetBuyedItem(std::string_view shopItemID, bool create);
  bool HasBuyedShopItem(std::string_view shopItemID) const;
  bool IsDone(std::string_view typeID) const;
  bool IsDone(std::string_view typeID, std::string_view itemID);

  void OnPayReset(std::string_view shopTypeID);
  // `OnBuy` records a purchase, unless the offer that `key` names has changed since.
  void OnBuy(std::string_view shopTypeID, std::string_view shopItemID, int64_t key);
};
