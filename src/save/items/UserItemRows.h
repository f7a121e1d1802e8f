#pragma once

#include <string>
#include <string_view>

#include "data/OptionData.h"
#include "data/enums/Items.h"

struct ItemUpgradeInfo;

// The save holds a `UserItem` for each item, and a further row for each property that only some items have. All of
// these rows carry the item's key.

struct UserItem {
  int64_t Key = -1;
  std::string ID, Date;  // `Date` is when the item was made, in ms since 1970.
  eStorageType StorageType = eStorageType::Inventory;
  bool IsStorage = false;  // Old saves marked an item in the storage with this flag.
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
  std::string BulletID;  // An empty id means the usual ammunition.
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

  // These two aren't saved. They give the upgrades that the item can have, and the row of its present upgrade.
  std::string ID;
  const ItemUpgradeInfo* Data = nullptr;

  void Init(std::string_view id);
  void Set(int value);
  void Update();
  float GetValue(eOptionType optionType, int quality) const;
};
