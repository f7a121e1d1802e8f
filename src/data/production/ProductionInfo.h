#pragma once

#include "data/Accessor.h"
#include "data/enums/Trade.h"
#include "data/items/ItemCounts.h"

// This table says what the workbench makes of which materials, and what it gets back from taking the product apart.
struct ProductionInfo : Row {
  struct MaterialColumns : Row {
    COLUMNS(To<"ItemInfo">, ItemID);
    COLUMNS(Int, ItemCount);
    COLUMN(Int, DisassembleCount, "M#DisassembleCount");
  };

  KEY(Text, ProductID);
  COLUMNS(To<"ProductionTypeInfo">, ProductTypeID);
  COLUMNS(Int, DisplayOrder, DisplayQuality);
  COLUMNS(bool, IsOnlyDisassemble);
  COLUMNS(To<"ItemInfo">, ProductItemID);
  COLUMNS(Int, ProductItemCount);
  COLUMNS(To<"QualityRandInfo">, QuailtyRandID);
  COLUMNS(eProductCondition, ProductCondition);
  NUMBERED(1, 5, MaterialColumns, Material);
};

class ProductionInfoTable final : public DataParser<ProductionInfo> {};

class PRODUCTION_INFO : public Accessor<ProductionInfoTable> {
 public:
  using List = std::vector<const ProductionInfo*>;

  static List GetByType(std::string_view productTypeID);  // The list is in the order of display.
  static const ProductionInfo* GetDisassemble(std::string_view itemID);
  static ItemCounts GetMaterials(const ProductionInfo& data, bool isDisassemble, int multiplier);
  static int GetMakeCount(const ProductionInfo& data);  // The player's items suffice to make the product this often.
  static List GetMakeProductList();                     // The list has what can be made now, without consumables.
  static bool IsConsumables(const ProductionInfo* data) { return data && data->ProductTypeID == "Consumables"; }
};

namespace GameUtil {
eProductCondition GetProductCondition();  // The condition tells how far production has been unlocked.
}
