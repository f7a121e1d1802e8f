#pragma once

#include "engine/scene/Event.h"
#include "save/Records.h"
#include "save/items/UserItemRows.h"

class UserItemData;

// Every item that the player owns: the squad's bag, the storages, and what is worn or fitted into something.
struct UserInventory {
  using ItemList = std::vector<Saved<UserItemData>>;

  Records<UserItem> Items;
  int64_t LastItemKey = 0;  // the next one to hand out
  Records<UserItemOwnerChar> OwnerChars;
  Records<UserItemOwnerItem> OwnerItems;
  Records<UserItemDurability> Durabilitys;
  Records<UserItemWeapon> Weapons;
  Records<UserItemCount> Counts;
  Records<UserItemQuality> Qualitys;
  Records<UserItemUpgrade> Upgrades;
  FIELDS(Items, LastItemKey, OwnerChars, OwnerItems, Durabilitys, Weapons, Counts, Qualitys, Upgrades)

  Event<std::string_view> UpdateEvent;  // with the id of the item

  void Init();

  Saved<UserItemData> AddItem(std::string_view id, int quality, int upgrade);
  ItemList AddItem(std::string_view id, int num, int quality, int upgrade);
  bool UseStack(std::string_view itemID, int num, int quality, eStorageType storageType);
  bool UseBullet(std::string_view itemID, int num);

  Saved<UserItemData> Equip(int64_t key, std::string_view owner, int slot);
  void Unequip(const Saved<UserItemData>& item);

  ItemList GetItems(std::string_view owner) const;  // what the character wears
  int GetTotalCount(std::string_view itemID, eStorageType storageType) const;
};
