#pragma once

#include <string>

#include "data/enums/Items.h"
#include "engine/base/FieldList.h"

struct ItemUpgradeInfo;

// What the save holds of an item: a row that says it is there, and one for each thing that only some items have. All of
// them carry the key of the item.

struct UserItem {
  int64_t Key = -1;
  std::string ID, Date;
  eStorageType StorageType = eStorageType::Inventory;
  bool IsStorage = false;
  FIELDS(Key, ID, Date, StorageType, IsStorage)
};

struct UserItemOwnerChar {
  int64_t Key = -1;
  std::string Value;
  FIELDS(Key, Value)
};

struct UserItemOwnerItem {
  int64_t Key = -1, Value = -1;
  FIELDS(Key, Value)
};

struct UserItemDurability {
  int64_t Key = -1;
  float Value = 0;
  FIELDS(Key, Value)
};

struct UserItemWeapon {
  int64_t Key = -1;
  int Slot = 0, Level = 0, Exp = 0, Ammo = 0;
  std::string BulletID;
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
};
