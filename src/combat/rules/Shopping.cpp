/*
 * Takes a purchase from the checks through the payment to the delivery. BuyShop turns down what
 * can't be bought, then collects either an ad view or items, and both ways of paying end in one
 * closure. That closure has OnPurchaser hand over the goods before it tells the caller, so a
 * caller that hears true can already read the changed save. OnPurchaser looks the goods up by id,
 * grants the rewards and only then records the purchase under its tab and key.
 */
#include "combat/rules/Shopping.h"

#include "combat/rules/Inventory.h"
#include "combat/rules/Squad.h"
#include "core/text/STRING.h"
#include "data/trade/RandShopItemInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "data/trade/ShopItemListInfo.h"
#include "flow/services/AdsHelper.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/shop/UIWindowShopConfirm.h"

namespace {

constexpr std::string_view FixedOffer = "NONE";  // Goods that are sold outside of any tab count under this one.

}  // namespace

std::string GameUtil::GetShopTypeID(std::string_view shopItemID) {
  // An offer that names the item itself goes first. Failing that, the item is looked up in the
  // random pools, and the first offer that draws on its pool gives the tab.
  for (const ShopItemListInfo& offer : SHOP_ITEM_LIST_INFO::Rows())
    if (offer.ShopItemID == shopItemID) return offer.ShopTypeID();
  const auto& pools = RAND_SHOP_ITEM_INFO::Rows();
  const auto pooled = std::ranges::find_if(pools, [&](const auto& row) { return row.ShopItemID == shopItemID; });
  if (pooled == pools.end()) return {};
  for (const ShopItemListInfo& offer : SHOP_ITEM_LIST_INFO::Rows())
    if (offer.RandShopItemID == pooled->RandShopItemID()) return offer.ShopTypeID();
  return {};
}

void GameUtil::BuyShop(const ShopItemInfo* data, std::function<void(bool)> callback) {
  BuyShop(data, FixedOffer, USER::Shop().GetKey(FixedOffer), std::move(callback));
}

void GameUtil::BuyShop(const ShopItemInfo* data, std::string_view shopTypeID, int64_t key,
                       std::function<void(bool)> callback) {
  // Calling an empty std::function throws, so a function that does nothing takes its place and the
  // paths below need no check.
  if (!callback) callback = [](bool) {};
  if (!data || USER::Shop().IsDone(shopTypeID) || SHOP_ITEM_INFO::ConfirmLimit(*data, shopTypeID))
    return callback(false);

  // The answer to the payment can come after this call has returned. The tab is therefore copied
  // into a string, as a view could dangle by then.
  const auto finish = [data, tab = std::string(shopTypeID), key, callback](bool paid) {
    if (paid) SHOP_ITEM_INFO::OnPurchaser(data->ShopItemID(), tab, key);
    callback(paid);
  };
  if (data->PriceType == ePriceType::AD) return ShowRewardAds(finish);
  auto* const window = UIWindowManager::Find<UIWindowShopConfirm>();
  if (!window) return callback(false);
  window->Show(*data, [data, finish](bool confirmed) {
    // The items are taken only after a yes, because && stops at a no. A failed UseStack counts as
    // unpaid, just like a cancelled window.
    finish(confirmed && USER::Inventory().UseStack(data->PayItemID(), data->PayItemCount(), 0, eStorageType::All));
  });
}

void GameUtil::ShowRewardAds(std::function<void(bool)> callback) { AdsHelper::ShowReward(std::move(callback)); }

void SHOP_ITEM_INFO::OnPurchaser(std::string_view id, std::string_view shopTypeID, int64_t key) {
  const ShopItemInfo* const data = Get(id);
  if (!data || IsGone(*data)) return;
  OnComplete(data, true);
  USER::OnBuy(shopTypeID, id, key);
  OnAfterBuy(data);
}

void SHOP_ITEM_INFO::OnComplete(const ShopItemInfo* data, bool showNotice) {
  if (!data) return;
  for (const RewardItemData& reward : GetRewards(*data))
    GameUtil::AddItem(reward.ID, reward.Count, reward.Quality, reward.Upgrade);
  if (data->IsCharUnlock)
    if (const auto unlocked = GameUtil::UnlockChar(data->CharUnlockID()))
      unlocked->SetLevel(USER::Data().GetCharMinLevel());
  if (showNotice) NOTICE::Show(STRING::GetFormat("TXT_COMPLETE_PURCHASE", GetName(*data, true)));
}

void SHOP_ITEM_INFO::OnAfterBuy(const ShopItemInfo* data) {
  if (data) SoundManager::Inst().PlaySound("S_UI_TAKE_ITEM");
}
