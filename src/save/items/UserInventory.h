#pragma once

#include <tuple>
#include <unordered_map>

#include "data/items/ItemCounts.h"
#include "engine/scene/Event.h"
#include "save/items/UserItemData.h"

struct ItemInfo;

// `UserInventory` holds every item that the player owns: the squad's bag, the storages, and what is worn or fitted into
// something.
struct UserInventory {
  using Item = Saved<UserItemData>;
  using ItemList = std::vector<Item>;
  using Keys = std::vector<int64_t>;

  Records<UserItem> Items;
  int64_t LastItemKey = 0;  // Despite the name, this is the next key to hand out.
  Records<UserItemOwnerChar> OwnerChars;
  Records<UserItemOwnerItem> OwnerItems;
  Records<UserItemDurability> Durabilitys;
  Records<UserItemWeapon> Weapons;
  Records<UserItemCount> Counts;
  Records<UserItemQuality> Qualitys;
  Records<UserItemUpgrade> Upgrades;
  FIELDS(Items, LastItemKey, OwnerChars, OwnerItems, Durabilitys, Weapons, Counts, Qualitys, Upgrades)

  ItemList Datas;                       // These are the items that the tables still know.
  ItemList Bullets;                     // These are the ammunition and grenades among `Datas`.
  Event<std::string_view> UpdateEvent;  // Listeners get the id of the item that changed.

  void Init();  // Call `Init` after the rows were read, and again whenever they were changed directly.

  // UserInventory.cpp adds, removes and moves items. Ammunition and grenades are one stack in each storage.
  Item AddItem(std::string_view id, int quality, int upgrade);
  // An id that is no item gives an empty list.
  ItemList AddItem(std::string_view id, int num, int quality, int upgrade);
  void DelItem(int64_t key);
  void DelItem(int64_t key, int count);  // Nothing is removed unless the stack has that many.
  bool UseStack(std::string_view itemID, int num, int quality, eStorageType storageType);
  bool UseBullet(std::string_view itemID, int num);  // If there are fewer than `num`, all that are left are used.
  // `remainSlot` is the number of free places in `to`. The result is false if the item stays behind, wholly or in part.
  bool MoveItem(Item item, eStorageType to, int remainSlot);
  bool StorageToInventory(const Item& item, int remain) { return MoveItem(item, eStorageType::Inventory, remain); }
  bool InventoryToStorage(eStorageType to, const Item& item, int remain) { return MoveItem(item, to, remain); }

  // UserInventoryGear.cpp handles what is worn by a character or fitted into an item.
  Item Equip(int64_t key, std::string_view owner, int slot);
  Item Equip(int64_t key, int64_t owner);
  void Unequip(const Item& item);
  void Unequip(std::string_view owner, eItemSubType subType) { Unequip(GetPart(owner, subType)); }
  void Unequip(int64_t owner, eItemSubType subType);  // This removes whatever a part of that kind would replace.
  void UnequipWeapon(std::string_view owner, int slot) { Unequip(GetWeapon(owner, slot)); }
  void SetBullet(int64_t weaponKey, std::string_view bulletID);
  bool OnUpgrade(const Item& item);
  Keys GetParts(std::string_view owner) const;
  Keys GetParts(int64_t owner) const;
  ItemList GetItems(std::string_view owner) const { return GetItems(GetParts(owner)); }
  ItemList GetItems(int64_t owner) const { return GetItems(GetParts(owner)); }
  ItemList GetEquipedAll(std::string_view owner) const;  // The list includes the parts fitted into the weapons.
  Item GetWeapon(std::string_view owner, int slot) const;
  Item GetPart(std::string_view owner, eItemSubType subType) const { return GetItem(GetParts(owner), subType); }
  Item GetPart(int64_t owner, eItemSubType subType) const { return GetItem(GetParts(owner), subType); }
  Item GetPart(int64_t owner, eTuningPartSlot slot) const;
  std::vector<std::string> GetPartIDs(int64_t owner) const { return GetItemIDs(GetParts(owner)); }
  Item GetParent(int64_t key) const;

  // UserInventoryQueries.cpp implements this section.
  Item GetItem(int64_t key) const;
  Item GetItem(const Keys& keys, eItemSubType subType) const;
  ItemList GetItems(const Keys& keys) const;
  std::vector<std::string> GetItemIDs(const Keys& keys) const;
  ItemList FindAll(std::string_view itemID, int quality, eStorageType storageType) const;
  Item Find(std::string_view itemID, int quality, bool isStorage) const;
  int GetTotalCount(std::string_view itemID, eStorageType storageType) const;  // Items of every quality count.
  int GetTotalCount(std::string_view itemID, int quality, eStorageType storageType = eStorageType::Inventory) const;
  Item GetBullet(std::string_view itemID, eStorageType storageType) const;
  int GetTotalBullet(std::string_view itemID, eStorageType storageType) const;
  int GetRemainStack(std::string_view itemID, int quality) const;  // This many more fit on the stacks in the bag.
  bool Confirm(const ItemCounts& items, eStorageType storageType) const;
  int ShowCount() const { return Count(&ItemData::IsShowInventory); }  // These count the places that are taken.
  int ShowStorageCount() const { return Count(&ItemData::IsShowStorage); }
  int ShowStorageSkinCount() const { return Count(&ItemData::IsShowStorageSkin); }
  int ShowStorageFoodCount() const { return Count(&ItemData::IsShowStorageFood); }

  Saved<UserItemOwnerChar> GetOwnerChar(int64_t key) const { return Row<UserItemOwnerChar>(key); }
  Saved<UserItemOwnerItem> GetOwnerItem(int64_t key) const { return Row<UserItemOwnerItem>(key); }
  Saved<UserItemDurability> GetDurability(int64_t key) const { return Row<UserItemDurability>(key); }
  Saved<UserItemWeapon> GetWeapon(int64_t key) const { return Row<UserItemWeapon>(key); }
  Saved<UserItemCount> GetCount(int64_t key) const { return Row<UserItemCount>(key); }
  Saved<UserItemQuality> GetQuality(int64_t key) const { return Row<UserItemQuality>(key); }
  Saved<UserItemUpgrade> GetUpgrade(int64_t key) const { return Row<UserItemUpgrade>(key); }

 private:
  // An `Entry` gathers the view and all rows of the item with one key.
  struct Entry {
    Item View;
    std::tuple<Saved<UserItem>, Saved<UserItemOwnerChar>, Saved<UserItemOwnerItem>, Saved<UserItemDurability>,
               Saved<UserItemWeapon>, Saved<UserItemCount>, Saved<UserItemQuality>, Saved<UserItemUpgrade>>
        Rows;
  };

  template <class T>
  Saved<T> Row(int64_t key) const {
    const auto entry = entries_.find(key);
    return entry == entries_.end() ? nullptr : std::get<Saved<T>>(entry->second.Rows);
  }
  template <class T>
  Saved<T> AddRow(Records<T>& rows, T row) {
    return std::get<Saved<T>>(entries_[row.Key].Rows) = rows.Add(std::move(row));
  }
  template <class T>
  void DelRow(Records<T>& rows, int64_t key) {
    rows.Remove([&](const T& row) { return row.Key == key; });
    const auto entry = entries_.find(key);
    if (entry != entries_.end()) std::get<Saved<T>>(entry->second.Rows) = nullptr;
  }
  void ForEachList(auto visit) {
    VisitFields(*this, [&]<class T>(std::string_view, T& field) {
      if constexpr (!std::is_same_v<T, int64_t>) visit(field);
    });
  }

  Item AddDic(const Saved<UserItem>& item, bool checkOverflow);
  Item AddNew(const ItemInfo& data, int num, int quality, int upgrade);
  void AddRows(int64_t key, const ItemInfo& data, int num, int quality, int upgrade);
  Item AddItem_Bullet(const ItemInfo& data, int num, bool create);
  ItemList AddItem_Stack(const ItemInfo& data, int num, int quality);
  ItemList AddItem_Defalt(const ItemInfo& data, int num, int quality, int upgrade);
  bool MoveBullet(const Item& item, eStorageType to, int remainSlot);
  bool MoveStack(const Item& item, eStorageType to);
  int Count(bool (ItemData::*isShown)() const) const;

  std::unordered_map<int64_t, Entry> entries_;
};
