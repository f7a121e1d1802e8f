/*
 * Turns a shop tab into the item ids it offers now: rows outside the character level or still
 * waiting for a purchase drop out, and the rest give a fixed id or a draw.
 */
#include "data/trade/ShopItemListInfo.h"

#include "data/Hooks.h"
#include "data/trade/RandShopItemInfo.h"

TABLE(ShopItemListInfo);

static const RowIndex byType(&ShopItemListInfo::ShopTypeID);

std::vector<std::string> SHOP_ITEM_LIST_INFO::GetShopItemIDList(std::string_view shopTypeID) {
  const int level = Hooks::MaxCharLv();
  std::vector<std::string> goods;
  for (const ShopItemListInfo* const data : byType[shopTypeID]) {
    // Both bounds are inclusive: with 10 and 20, levels 10 and 20 pass and 21 is skipped.
    if (level < data->MinLv() || level > data->MaxLv()) continue;
    if (data->IsSPShow && !Hooks::HasBuyedShopItem(data->ShowPurchaseID())) continue;
    // A pool that has nothing new to offer leaves its place empty.
    const std::string id =
        data->IsRandom ? RAND_SHOP_ITEM_INFO::GetItemID(data->RandShopItemID(), 0, goods) : data->ShopItemID();
    // Later draws receive this list, so the ids must be added as the loop runs.
    if (!id.empty()) goods.push_back(id);
  }
  return goods;
}
