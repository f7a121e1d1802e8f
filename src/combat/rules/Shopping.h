#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

struct ShopItemInfo;

// How goods are paid for: with items, or by watching an ad.
namespace GameUtil {

// The id is empty for goods that no tab offers.
std::string GetShopTypeID(std::string_view shopItemID);

void BuyShop(const ShopItemInfo* data, std::function<void(bool bought)> callback);
// The key tells which of the tab's changing offers the goods belong to.
void BuyShop(const ShopItemInfo* data, std::string_view shopTypeID, int64_t key,
             std::function<void(bool bought)> callback);
void ShowRewardAds(std::function<void(bool watched)> callback);

}  // namespace GameUtil
