#pragma once

#include "data/Accessor.h"
#include "data/items/ItemCounts.h"

// This table lists what the campfire cooks. The conditions are the grades that the facility needs to cook a dish at
// all, and to cook it better.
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
  static std::vector<const CookingInfo*> GetList();  // The list is in the order of display.
  static ItemCounts GetMaterials(const CookingInfo& data, int multiplier);
  static int GetMakeCount(const CookingInfo& data);  // The player's items suffice to cook the dish this often.
  static int GetMakeCount(int grade);                // This overload counts the dishes that can be cooked now.
  static int GetQuality(const CookingInfo& data, int grade);
};
