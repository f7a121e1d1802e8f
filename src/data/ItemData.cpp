/*
 * Answers questions about one item by joining its own state with the table row found for its id.
 * Without a row, types are None and numbers fall back to 0.
 */
#include "data/ItemData.h"

#include "data/items/ItemInfo.h"

ItemData::ItemData(std::string_view itemID) : ID(itemID), data_(ITEM_INFO::Get(itemID)) {}

eItemType ItemData::Type() const { return data_ ? data_->ItemType : eItemType::None; }
eItemSubType ItemData::SubType() const { return data_ ? data_->ItemSubType : eItemSubType::None; }

// Worn items and bullets never appear in a storage list.
bool ItemData::IsShownIn(eStorageType storage) const {
  return !IsEquiped() && StorageType() == storage && SubType() != eItemSubType::Bullet;
}

// Grenades are left out here only, so the storage lists still show them.
bool ItemData::IsShowInventory() const {
  return IsShownIn(eStorageType::Inventory) && SubType() != eItemSubType::Grenade;
}

float ItemData::Sum(eOptionType optionType) const { return ITEM_INFO::GetValue(data_, optionType, Quality()); }

float ItemData::DurabilityRate() const {
  // A full durability of 0 would divide by zero, so it gives 0. With 50 left of 200 the rate is
  // 0.25.
  const int full = data_ ? data_->Durability() : 0;
  return full > 0 ? Durability() / static_cast<float>(full) : 0;
}

// A stack of 12 with a maximum of 30 has room for 18; an item that doesn't stack has room for 0.
int ItemData::Remain() const { return data_ && data_->IsStack ? data_->StackMax() - Count() : 0; }
