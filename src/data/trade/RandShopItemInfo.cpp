/*
 * Draws goods from a pool of the shop by their chances, after taking out those that the caller
 * excludes.
 */
#include "data/trade/RandShopItemInfo.h"

#include "data/Pool.h"

TABLE(RandShopItemInfo);

static const RowIndex pools(&RandShopItemInfo::RandShopItemID);

bool RAND_SHOP_ITEM_INFO::Valid(std::string_view id) { return !id.empty() && !pools[id].empty(); }

std::string RAND_SHOP_ITEM_INFO::GetItemID(std::string_view id, float max, const std::vector<std::string>& except) {
  if (!Valid(id)) return {};
  // This is a copy, because the index is shared and has to keep the rows that are removed for this
  // draw.
  auto pool = pools[id];
  std::erase_if(pool, [&](const RandShopItemInfo* data) {
    return std::ranges::any_of(except, [&](const std::string& goods) { return data->ShopItemID == goods; });
  });
  const RandShopItemInfo* const data = DrawRow(pool, max);
  return data ? data->ShopItemID() : "";
}
