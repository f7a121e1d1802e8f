#pragma once

#include <string>
#include <vector>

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

  void Init();  // looks its row up
  const ItemInfo* ItemData() const { return itemData_; }

 private:
  const ItemInfo* itemData_ = nullptr;
};
