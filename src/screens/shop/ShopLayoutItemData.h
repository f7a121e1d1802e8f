#pragma once

#include <string>
#include <string_view>

#include "save/items/UserShop.h"

// One offer in the list of the shop.
struct ShopLayoutItemData {
  std::string TypeID, ItemID;
  Saved<UserShopItem> UserData;  // In a tab that doesn't change there is none until the goods have been bought.

  static ShopLayoutItemData Create(std::string_view typeID, const Saved<UserShopItem>& record) {
    return {std::string(typeID), record->ID, record};
  }
  static ShopLayoutItemData Create(std::string_view typeID, std::string_view itemID) {
    return {std::string(typeID), std::string(itemID), nullptr};
  }
};
