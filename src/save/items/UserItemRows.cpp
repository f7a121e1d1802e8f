/*
 * Looks up the table row for an item's upgrade when Init or Set changes its id or level, and reads
 * option values from it.
 */
#include "save/items/UserItemRows.h"

#include "data/items/ItemUpgradeInfo.h"

void UserItemUpgrade::Init(std::string_view id) {
  ID = id;
  Update();
}

void UserItemUpgrade::Set(int value) {
  Value = value;
  Update();
}

void UserItemUpgrade::Update() {
  const ItemUpgradeInfo* step = nullptr;
  if (ITEM_UPGRADE_INFO::TryGet(ID, Value, step)) Data = step;
}

float UserItemUpgrade::GetValue(eOptionType optionType, int quality) const {
  return ITEM_UPGRADE_INFO::GetValue(Data, optionType, quality);
}
