#pragma once

#include <string>

#include "data/items/ItemInfo.h"

// The answer is the sprite of the item that goods, or the restocking of a tab, are paid with.
std::string PriceIcon(const auto& priced) {
  const ItemInfo* const item = ITEM_INFO::Get(priced.PayItemID());
  return item ? item->Icon() : "";
}
