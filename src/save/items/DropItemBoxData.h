#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "data/enums/Items.h"
#include "engine/base/FieldList.h"

struct ItemInfo;

// What lies in a box on a map: an item, as worn as it is and with what is fitted into it.
struct DropItemBoxData {
  std::string ItemID;
  int Count = 0, Quality = 0, Upgrade = 0;
  float Durability = 0;
  int Magazine = 0;
  std::string BulletID;
  std::vector<std::string> TuningParts;
  FIELDS(ItemID, Count, Quality, Upgrade, Durability, Magazine, BulletID, TuningParts)

  static std::optional<DropItemBoxData> Create(std::string_view itemID);  // a new one; nothing for what is no item
  void Init();                                                            // looks its row up

  const ItemInfo* ItemData() const { return itemData_; }
  eItemType ItemType() const;
  eItemSubType ItemSubType() const;

  void SetDurability(float durability);  // -1: as good as new

 private:
  const ItemInfo* itemData_ = nullptr;
};
