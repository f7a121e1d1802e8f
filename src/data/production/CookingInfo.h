#pragma once

#include "data/Accessor.h"
#include "data/items/ItemCounts.h"

// What the campfire cooks. The conditions are grades of the facility: to cook it at all, and for a better dish.
struct CookingInfo : Row {
  struct MaterialColumns : Row {
    COLUMNS(To<"ItemInfo">, ItemID);
    COLUMNS(Int, ItemCount);
  };

  KEY(Text, CookingID);
  COLUMNS(Int, DisplayOrder);
  COLUMNS(To<"ItemInfo">, CookingItemID);
  COLUMNS(Int, CookingItemCount, CookingCondition, HighCondition, HighestCondition);
  NUMBERED(1, 4, MaterialColumns, Material);
};

class CookingInfoTable final : public DataParser<CookingInfo> {};

class COOKING_INFO : public Accessor<CookingInfoTable> {
 public:
  static std::vector<const CookingInfo*> GetList();  // as they are shown
  static ItemCounts GetMaterials(const CookingInfo& data, int multiplier);
  static int GetMakeCount(const CookingInfo& data);  // how often, with what the player has
  static int GetMakeCount(int grade);                // how many dishes can be cooked now
  static int GetQuality(const CookingInfo& data, int grade);
};
