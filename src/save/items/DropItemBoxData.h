#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "data/enums/Items.h"
#include "engine/base/FieldList.h"

struct ItemInfo;

// `DropItemBoxData` is what lies in a box on a map: an item, with its wear and its fitted parts.
struct DropItemBoxData {
  std::string ItemID;
  int Count = 0, Quality = 0, Upgrade = 0;
  float Durability = 0;
  int Magazine = 0;
  std::string BulletID;
  std::vector<std::string> TuningParts;
  FIELDS(ItemID, Count, Quality, Upgrade, Durability, Magazine, BulletID, TuningParts)

  // The item is as new; an id that is no item gives no value.
  static std::optional<DropItemBoxData> Create(std::string_view itemID);
  void Init();  // `Init` looks up the item's row.

  const ItemInfo* ItemData() const { return itemData_; }
  eItemType ItemType() const;
  eItemSubType ItemSubType() const;

  void SetDurability(float durability);  // A durability of -1 means as good as new.

 private:
  const ItemInfo* itemData_ = nullptr;
};
