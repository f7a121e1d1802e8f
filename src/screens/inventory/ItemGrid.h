#pragma once

#include <string>
#include <vector>

#include "engine/base/Enumeration.h"
#include "save/items/UserItemData.h"
#include "save/records/UserOption.h"

ENUMERATION(eInventoryTab, All, Gear, Etc)

// What the cells of the backpack or of a storage hold, and in which order.
struct ItemGrid {
  using Place = bool (ItemData::*)() const;

  Place IsHere;
  eInventoryTab Tab;
  eInventorySorting Sorting;
  bool LowestFirst;
  int FreeCells;

  std::vector<Saved<UserItemData>> Cells() const;  // The free cells come last, and hold null.

  static eInventorySorting Other(eInventorySorting sorting);
  static std::string NameOfSorting(eInventorySorting sorting);
};
