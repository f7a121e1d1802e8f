/*
 * Sorts the dishes for display and works out their materials, how often the player's items cover
 * them, and the quality that a grade gives.
 */
#include "data/production/CookingInfo.h"

#include <algorithm>

#include "data/production/MakeCount.h"

TABLE(CookingInfo);

std::vector<const CookingInfo*> COOKING_INFO::GetList() { return SortedBy(&CookingInfo::DisplayOrder); }

ItemCounts COOKING_INFO::GetMaterials(const CookingInfo& data, int multiplier) {
  ItemCounts materials;
  for (const auto& material : data.Material) SetCount(materials, material.ItemID(), multiplier * material.ItemCount());
  return materials;
}

int COOKING_INFO::GetMakeCount(const CookingInfo& data) { return MakeCountOf(GetMaterials(data, 1)); }

int COOKING_INFO::GetMakeCount(int grade) {
  // A dish counts once, however often it could be cooked.
  return static_cast<int>(std::ranges::count_if(
      Rows(), [&](const CookingInfo& data) { return data.CookingCondition() <= grade && GetMakeCount(data) > 0; }));
}

int COOKING_INFO::GetQuality(const CookingInfo& data, int grade) {
  // The higher condition is tested first: with conditions 2 and 3, grade 2 gives 1 and grade 3
  // gives 2.
  return grade >= data.HighestCondition() ? 2 : grade >= data.HighCondition() ? 1 : 0;
}
