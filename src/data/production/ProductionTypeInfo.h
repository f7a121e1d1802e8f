#pragma once

#include "data/Accessor.h"

// This table lists the categories of the workbench.
struct ProductionTypeInfo : Row {
  KEY(Text, ProductTypeID);
  COLUMNS(Int, DisplayOrder, UnlockUpgrade);
  COLUMNS(To<"sprite">, Icon);
  COLUMNS(To<"text">, Name);
};

class ProductionTypeInfoTable final : public DataParser<ProductionTypeInfo> {};

class PRODUCTION_TYPE_INFO : public Accessor<ProductionTypeInfoTable> {
 public:
  static std::vector<const ProductionTypeInfo*> GetList();  // The list is in the order of display.
};
