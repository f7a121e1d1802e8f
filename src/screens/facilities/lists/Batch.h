#pragma once

#include <string>

#include "data/items/ItemCounts.h"

class UIItemNpcInfo;
struct CookingInfo;
struct ProductionInfo;

// What comes of following a recipe a number of times, and what that takes.
struct Batch {
  std::string ItemID;
  int Count = 0, Quality = 0;
  ItemCounts Materials;

  static Batch Of(const ProductionInfo& recipe, int times = 1);  // It has the quality that the recipe is shown with.
  static Batch Of(const CookingInfo& recipe, int kitchenGrade, int times = 1);

  std::string Name() const;
  std::string CountedName() const;
  std::string Title() const;  // The count is only named for what stacks.

  void Show(UIItemNpcInfo& panel) const;
  void ShowItemInfo() const;
  // This trades the materials for the items. If these don't fit into the bag, the player is told and nothing changes.
  bool Make() const;
};
