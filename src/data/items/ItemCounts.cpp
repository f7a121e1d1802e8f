/*
 * Sets an item's count in a list without listing the id twice.
 */
#include "data/items/ItemCounts.h"

#include <algorithm>

#include "data/items/ItemInfo.h"

// A known id keeps its place: setting A to 2, B to 1 and then A to 5 leaves A 5, B 1.
void SetCount(ItemCounts& items, const std::string& id, int count) {
  if (!ITEM_INFO::Valid(id)) return;
  const auto known = std::ranges::find(items, id, &std::pair<std::string, int>::first);
  if (known == items.end())
    items.emplace_back(id, count);
  else
    known->second = count;
}
