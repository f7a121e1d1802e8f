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
  const auto isHeld = [&](const auto& data) {
    int64_t held = 0;
    for (const auto& item : Inventory().FindAll(data.first, 0, storageType)) held += item->Count();
    return held >= data.second;
  };
  if (!std::ranges::all_of(datas, isHeld)) return false;
  for (const auto& [itemID, count] : datas) UseStack(itemID, count, 0, storageType);
  return true;
}

bool USER::UseBullet(std::string_view itemID, int num) { return Inventory().UseBullet(itemID, num); }

void USER::OnBuy(std::string_view shopTypeID, std::string_view shopItemID, int64_t key) {
  Shop().OnBuy(shopTypeID, shopItemID, key);
  SAVE(true);
}

void USER::PlayAdsCooltime() { Data().AdsEndTime = Hooks::ServerMs() + UserData::AdsCoolTime; }
