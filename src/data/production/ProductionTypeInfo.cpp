/*
 * Gives the categories of the workbench as row pointers sorted by display order.
 */
#include "data/production/ProductionTypeInfo.h"

TABLE(ProductionTypeInfo);

std::vector<const ProductionTypeInfo*> PRODUCTION_TYPE_INFO::GetList() {
  return SortedBy(&ProductionTypeInfo::DisplayOrder);
}
