/*
 * Answers questions about what the player owns without changing anything. Lookups by key go
 * through entries_, while searches by id run over Datas, or over Bullets for ammunition and
 * grenades, and narrow the list with Filter. Whatever looks for a single item returns the first
 * match, or null if there is none.
 */
#include <algorithm>
#include <limits>

#include "save/items/UserInventory.h"

namespace {

// The storage type decides here, not the IsStorage flag that Find goes by.
bool IsIn(const ItemData& item, eStorageType storageType) {
  return storageType == eStorageType::All || item.StorageType() == storageType;
}

int CountOf(const UserInventory::ItemList& items) {
  // The sum is kept in 64 bits and then capped, so two stacks of 2000000000 give 2147483647 and
  // not a negative number.
  int64_t count = 0;
  for (const auto& item : items) count += item->Count();
  return static_cast<int>(std::min<int64_t>(count, std::numeric_limits<int>::max()));
}

template <class Fits>
UserInventory::ItemList Filter(const UserInventory::ItemList& items, const Fits& fits) {
  UserInventory::ItemList found;
  std::ranges::copy_if(items, std::back_inserter(found), [&](const auto& item) { return fits(*item); });
  return found;
}

UserInventory::Item First(UserInventory::ItemList items) { return items.empty() ? nullptr : items.front(); }

}  // namespace

UserInventory::Item UserInventory::GetItem(int64_t key) const {
  const auto entry = entries_.find(key);
  // An entry can exist without a view, as AddRow creates one when needed, so the result can be
  // null in that case too.
  return entry == entries_.end() ? nullptr : entry->second.View;
}

UserInventory::Item UserInventory::GetItem(const Keys& keys, eItemSubType subType) const {
  return First(Filter(GetItems(keys), [&](const ItemData& item) { return item.SubType() == subType; }));
}

UserInventory::ItemList UserInventory::GetItems(const Keys& keys) const {
  ItemList items;
  for (const int64_t key : keys)
    if (Item item = GetItem(key)) items.push_back(std::move(item));
  return items;
}

std::vector<std::string> UserInventory::GetItemIDs(const Keys& keys) const {
  std::vector<std::string> ids;
  for (const Item& item : GetItems(keys)) ids.push_back(item->ID);
  return ids;
}

UserInventory::ItemList UserInventory::FindAll(std::string_view itemID, int quality, eStorageType storageType) const {
  return Filter(Datas, [&](const ItemData& item) {
    return item.ID == itemID && item.Quality() == quality && IsIn(item, storageType);
  });
}

UserInventory::Item UserInventory::Find(std::string_view itemID, int quality, bool isStorage) const {
  return First(Filter(FindAll(itemID, quality, eStorageType::All),
                      [&](const ItemData& item) { return item.IsStorage() == isStorage; }));
}

int UserInventory::GetTotalCount(std::string_view itemID, eStorageType storageType) const {
  return CountOf(Filter(Datas, [&](const ItemData& item) { return item.ID == itemID && IsIn(item, storageType); }));
}

int UserInventory::GetTotalCount(std::string_view itemID, int quality, eStorageType storageType) const {
  return CountOf(FindAll(itemID, quality, storageType));
}

UserInventory::Item UserInventory::GetBullet(std::string_view itemID, eStorageType storageType) const {
  return First(Filter(Bullets, [&](const ItemData& item) { return item.ID == itemID && IsIn(item, storageType); }));
}

int UserInventory::GetTotalBullet(std::string_view itemID, eStorageType storageType) const {
  const Item stack = GetBullet(itemID, storageType);
  return stack ? stack->Count() : 0;
}

int UserInventory::GetRemainStack(std::string_view itemID, int quality) const {
  int room = 0;
  // Only stacks that exist are counted: with room for 3 and 5 the result is 8, and without a stack
  // it is 0.
  for (const Item& stack : FindAll(itemID, quality, eStorageType::Inventory)) room += stack->Remain();
  return room;
}

bool UserInventory::Confirm(const ItemCounts& items, eStorageType storageType) const {
  // Each entry is checked on its own across all qualities: 3 of one quality and 2 of another meet
  // a need for 5. An empty list is always met.
  return std::ranges::all_of(items,
                             [&](const auto& item) { return GetTotalCount(item.first, storageType) >= item.second; });
}

int UserInventory::Count(bool (ItemData::*isShown)() const) const {
  return static_cast<int>(std::ranges::count_if(Datas, [&](const Item& item) { return (*item.*isShown)(); }));
}
