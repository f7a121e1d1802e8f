/*
 * Passes changes of items on to the inventory and the shop. It adds what goes beyond a single call
 * there, such as a price of several items or saving after a purchase.
 */
#include "data/items/ItemInfo.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"
#include "save/items/UserItemData.h"

Saved<UserItemData> USER::AddItem(std::string_view itemID, int quality, int upgrade) {
  return Inventory().AddItem(itemID, quality, upgrade);
}

UserInventory::ItemList USER::AddItem(std::string_view itemID, int num, int quality, int upgrade) {
  return ITEM_INFO::Valid(itemID) ? Inventory().AddItem(itemID, num, quality, upgrade) : UserInventory::ItemList();
}

bool USER::UseStack(std::string_view itemID, int num, int quality, eStorageType storageType) {
  return Inventory().UseStack(itemID, num, quality, storageType);
}

bool USER::UseStack(const ItemCounts& datas, eStorageType storageType) {
  constexpr int bestQuality = 2;
  // The whole price is checked before anything is taken; otherwise the first item could be gone
  // when the second turns out to be short.
  if (!Inventory().Confirm(datas, storageType)) return false;
  for (auto [itemID, left] : datas)
    for (int quality = 0; left > 0 && quality <= bestQuality; ++quality) {
      // If 5 are wanted and there are 3 of quality 0 and 4 of quality 1, this takes 3 and then 2.
      const int taken = std::min(left, Inventory().GetTotalCount(itemID, quality, storageType));
      UseStack(itemID, taken, quality, storageType);
      left -= taken;
    }
  return true;
}

bool USER::UseBullet(std::string_view itemID, int num) { return Inventory().UseBullet(itemID, num); }

void USER::OnBuy(std::string_view shopTypeID, std::string_view shopItemID, int64_t key) {
  Shop().OnBuy(shopTypeID, shopItemID, key);
  SAVE(true);
}

void USER::PlayAdsCooltime() { Data().AdsEndTime = Hooks::ServerMs() + UserData::AdsCoolTime; }
