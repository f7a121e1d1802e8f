#pragma once

#include <string>
#include <utility>
#include <vector>

#include "data/Row.h"

// `ItemCounts` lists items and how many of each, in the order in which they were named.
using ItemCounts = std::vector<std::pair<std::string, int>>;

// These are the columns Material1ID, Material1Count, Material2ID, ... that many tables have.
struct ItemColumns : Row {
  COLUMNS(To<"ItemInfo">, ID);
  COLUMNS(Int, Count);
};

// `SetCount` ignores an id that is no item. A later count replaces an earlier one.
void SetCount(ItemCounts& items, const std::string& id, int count);
