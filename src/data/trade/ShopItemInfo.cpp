/*
 * Describes the shop's goods, lists what is in them and tells whether they are sold out. The name
 * takes its quality and colour from the first item only, while the rewards go through all the item
 * columns.
 */
#include "data/trade/ShopItemInfo.h"

#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/GameColor.h"
#include "data/Hooks.h"
#include "data/items/ItemInfo.h"

TABLE(ShopItemInfo);

std::string SHOP_ITEM_INFO::GetName(const ShopItemInfo& data, bool enableGradeColor) {
  std::string name = STRING::Get(data.Name());
  // This is the count of the goods, not of the first item: 3 adds "x3", while 1 leaves the name
  // bare.
  if (data.Count() >= 2) name = Format("{0} x{1}", name, data.Count());
  name = ITEM_INFO::GetQualityName(name, data.Item[1].Quality());
  if (!enableGradeColor) return name;
  // The colour is applied last, so that it covers the number and the quality as well.
  return Extension::GetColorText(name, GameColor::GetGrade(ITEM_INFO::GetItemGrade(data.Item[1].ID()), false));
}

std::string SHOP_ITEM_INFO::GetCountStr(const ShopItemInfo& data) {
  return data.Count() >= 2 ? std::to_string(data.Count()) : "";
}

RewardList SHOP_ITEM_INFO::GetRewards(const ShopItemInfo& data) {
  RewardList rewards;
  for (const auto& item : data.Item)
    if (const auto reward = RewardItemData::Create(item.ID(), item.Count(), item.Quality(), 0))
      rewards.push_back(*reward);
  return rewards;
}

bool SHOP_ITEM_INFO::IsGone(const ShopItemInfo& data) {
  return data.Only && Hooks::HasBuyedShopItem(data.ShopItemID());
}

bool SHOP_ITEM_INFO::ConfirmLimit(const ShopItemInfo& data, std::string_view shopTypeID) {
  // The two limits differ in reach. `Only` goes by the goods' id alone, while a limited offer is
  // also checked by shop type, so it can be used up in one and still open in another.
  return IsGone(data) || (data.IsLimited && Hooks::IsShopItemDone(shopTypeID, data.ShopItemID()));
}
