/*
 * Builds the content of a box from an item id. The order matters: Init finds the row in the
 * tables, and only then can SetDurability read the full durability from it.
 */
#include "save/items/DropItemBoxData.h"

#include <algorithm>

#include "data/items/ItemInfo.h"

std::optional<DropItemBoxData> DropItemBoxData::Create(std::string_view itemID) {
  if (!ITEM_INFO::Valid(itemID)) return {};
  DropItemBoxData made;
  made.ItemID = itemID;
  made.Count = 1;
  made.Init();
  made.SetDurability(-1);
  return made;
}

void DropItemBoxData::Init() {
  itemData_ = ITEM_INFO::Get(ItemID);
  // A negative count from loaded data becomes 0.
  Count = std::max(Count, 0);
}

eItemType DropItemBoxData::ItemType() const { return itemData_ ? itemData_->ItemType : eItemType::None; }
eItemSubType DropItemBoxData::ItemSubType() const { return itemData_ ? itemData_->ItemSubType : eItemSubType::None; }

void DropItemBoxData::SetDurability(float durability) {
  Durability = durability == -1 && itemData_ ? static_cast<float>(itemData_->Durability()) : durability;
}
