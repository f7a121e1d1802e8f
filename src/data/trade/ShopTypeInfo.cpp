/*
 * Collects pointers to the rows of the shop's tabs, on request only those with `IsShopBT`, and
 * sorts them by `DisplayNum`; tabs with equal numbers keep their row order.
 */
#include "data/trade/ShopTypeInfo.h"

#include <algorithm>

TABLE(ShopTypeInfo);

std::vector<const ShopTypeInfo*> SHOP_TYPE_INFO::Tabs(bool openUI) {
  std::vector<const ShopTypeInfo*> tabs;
  for (const ShopTypeInfo& data : Rows())
    if (data.IsShopBT || !openUI) tabs.push_back(&data);
  std::ranges::stable_sort(tabs, {}, [](const ShopTypeInfo* data) { return data->DisplayNum(); });
  return tabs;
}
