#pragma once

#include <string>
#include <string_view>

#include "data/OptionData.h"
#include "data/enums/Items.h"

struct ItemUpgradeInfo;

// What the save holds of an item: a row that says it is there, and one for each thing that only some items have. All of
// them carry the key of the item.

struct UserItem {
  int64_t Key = -1;
  std::string ID, Date;  // when it was made, ms since 1970
  eStorageType StorageType = eStorageType::Inventory;
  bool IsStorage = false;  // how saves once said that it lies in the storage
  FIELDS(Key, ID, Date, StorageType, IsStorage)
};

struct UserItemOwnerChar {
  int64_t Key = -1;
  std::string Value;
  FIELDS(Key, Value)

  bool Valid() const { return !Value.empty(); }
};

struct UserItemOwnerItem {
  int64_t Key = -1, Value = -1;
  FIELDS(Key, Value)

  bool Valid() const { return Value >= 0; }
};

struct UserItemDurability {
  int64_t Key = -1;
  float Value = 0;
  FIELDS(Key, Value)
};

struct UserItemWeapon {
  int64_t Key = -1;
  int Slot = 0, Level = 0, Exp = 0, Ammo = 0;
  std::string BulletID;  // none: the usual ammunition
  FIELDS(Key, Slot, Level, Exp, Ammo, BulletID)
};

struct UserItemCount {
  int64_t Key = -1;
  int Value = 0;
  FIELDS(Key, Value)
};

struct UserItemQuality {
  int64_t Key = -1;
  int Value = 0;
  FIELDS(Key, Value)
};

struct UserItemUpgrade {
  int64_t Key = -1;
  int Value = 0;
  FIELDS(Key, Value)

  // Not saved: which upgrades the item can have, and the one that it has.
  std::string ID;
  const ItemUpgradeInfo* Data = nullptr;

  void Init(std::string_view id);
  void Set(int value);
  void Update();
  float GetValue(eOptionType optionType, int quality) const;
};
