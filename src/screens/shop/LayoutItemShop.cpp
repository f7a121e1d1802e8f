/*
 * Runs one row of the shop, from its display to the purchase. Init and OnEnabled work out the
 * limit first and then the buttons, because UpdateBtn relies on IsSell and IsDone. A press on buy
 * goes through Confirm and a check for room before the purchase is sent, and its answer refreshes
 * the window. The network marks on the row are also state: CheckNetwork sets them, Confirm reads
 * them to decide what a press does, and UpdateBtn clears them.
 */
#include "screens/shop/LayoutItemShop.h"

#include "combat/rules/Basecamp.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Shopping.h"
#include "combat/rules/Squad.h"
#include "core/text/STRING.h"
#include "core/util/Machine.h"
#include "data/GameColor.h"
#include "data/trade/ShopItemInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "flow/services/Server.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UITimers.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/shop/Price.h"
#include "screens/shop/UIWindowShop.h"
#include "screens/shop/UIWindowShopItemInfo.h"
#include "screens/squad/UIWindowSkill.h"
#include "world/map/BgManager.h"

COMPONENT(LayoutItemShop);

namespace {

constexpr float SmallestIcon = 70, LargestIcon = 120;
// Once this step of the story is over, the crew waits in this zone as well as in the camp.
constexpr std::string_view LateCampStep = "M2005", LateCampZone = "CD_X03Y09";

bool CanJoinHere() {
  const ZoneInfo* const zone = BgManager::Inst().ZoneData;
  return GameUtil::IsBaseCamp() ||
         (zone && zone->ZoneID == LateCampZone && USER::ConfirmStoryStep(LateCampStep, eStoryStepState::End));
}

// Hours are told as minutes.
std::string TimeUntilRestock(std::string_view shopTypeID) {
  DateTime end;
  USER::Shop().TryGetTime(shopTypeID, end);
  // A time that has already passed counts as 0 seconds.
  const int left = static_cast<int>(std::max(end - SERVER::UtcNow(), 0.));
  const std::string seconds = STRING::GetFormat("TXT_TIME_S", left % 60);
  // 45 seconds are shown alone, and 3725 become 62 minutes and 5 seconds.
  return left < 60 ? seconds : Format("{0} {1}", STRING::GetFormat("TXT_TIME_M", left / 60), seconds);
}

}  // namespace

void LayoutItemShop::Init(UIWindow* parentWin, Object* parent, int index, const ShopLayoutItemData& data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  Util::FindComponent(this, Btn);
  ShopWin = static_cast<UIWindowShop*>(parentWin);
  ShopTypeID = data.TypeID;
  ItemData = SHOP_ITEM_INFO::Get(data.ItemID);
  UserData = data.UserData;
  UpdateInfo();
  UpdateLimit();
  UpdateBtn();
}

void LayoutItemShop::OnEnabled() {
  UpdateLimit();
  UpdateBtn();
}

void LayoutItemShop::UpdateInfo() {
  Util::SetActive(Desc, false);
  if (!ItemData) return;
  Title->Text = SHOP_ITEM_INFO::GetName(*ItemData, true);
  SPRITE_INFO::SetSprite(ItemIcon, ItemData->Icon(), true, SmallestIcon, LargestIcon);
  ItemCount->Text = SHOP_ITEM_INFO::GetCountStr(*ItemData);
}

void LayoutItemShop::UpdateLimit() {
  IsSell = !ItemData || ItemData->IsSell;
  IsDone = ItemData && SHOP_ITEM_INFO::ConfirmLimit(*ItemData, ShopTypeID);
  const bool isLimited = ItemData && ItemData->IsLimited;
  Util::SetActive(Limit, isLimited);
  // Without a record of purchases the count starts at 0, so a limit of 3 reads 0/3.
  if (isLimited) LimitText->Text = Format("{0}/{1}", UserData ? UserData->BuyCount() : 0, ItemData->LimitedValue());
}

void LayoutItemShop::UpdateBtn() {
  // Everything is hidden first, so each branch below only has to switch on what it needs and
  // nothing is left from the state before.
  Util::SetActive(std::array{BtnAds, BtnItem, BtnAddMember}, false);
  Util::SetActive(std::array{Member, BaseCamp, Purchased, CommingSoon, FaultNetwork, Fault, Sale, New, Hot}, false);
  Util::SetActive(Loading, false);
  NotEnought = false;
  if (!ItemData) return;
  // An offer that isn't on sale yet is marked as coming, even if its limit is used up. The price
  // is worked out only when neither case holds.
  if (!IsSell)
    Util::SetActive(CommingSoon, true);
  else if (IsDone)
    ShowSoldOut();
  else
    ShowPrice();
  Util::SetActive(Hot, ItemData->ShopState == eShopState::HOT);
  Util::SetActive(New, ItemData->ShopState == eShopState::NEW);
}

void LayoutItemShop::ShowSoldOut() {
  // An ordinary item is marked as purchased. An unlocked character is either in the team, able to
  // join here, or waiting at the camp, and each of these has its own mark or button.
  if (!ItemData->IsCharUnlock) return Util::SetActive(Purchased, true);
  if (USER::IsTeam(ItemData->CharUnlockID())) return Util::SetActive(Member, true);
  Util::SetActive(CanJoinHere() ? &BtnAddMember->Host() : BaseCamp.Get(), true);
}

void LayoutItemShop::ShowPrice() {
  Util::SetActive(Sale, ItemData->IsSale);
  // Rounding matters, since a product such as 28.9999 would be cut to 28% instead of 29%.
  SaleText->Text = Format("{0}%", static_cast<int>(std::lrint(ItemData->SaleRatio * 100)));
  // An offer paid by watching an ad has no price to compare, so NotEnought keeps the false that
  // UpdateBtn gave it.
  if (ItemData->PriceType == ePriceType::AD) return Util::SetActive(BtnAds, true);
  Util::SetActive(BtnItem, true);
  // Having exactly the price is enough: 100 against 100 passes, 99 doesn't.
  NotEnought = USER::Inventory().GetTotalCount(ItemData->PayItemID(), eStorageType::All) < ItemData->PayItemCount();
  SPRITE_INFO::SetSprite(BtnItemIcon, PriceIcon(*ItemData));
  BtnItemText->Text = std::to_string(ItemData->PayItemCount());
  BtnItemText->Tint = NotEnought ? GameColor::NotEnoughItem : Color();
}

bool LayoutItemShop::Confirm() {
  // This concerns the whole shop type and comes before the checks of the single row. The notice
  // tells how long the wait will be.
  if (USER::Shop().IsDone(ShopTypeID)) {
    NOTICE::Show(STRING::GetFormat("TXT_E_SHOP_01", TimeUntilRestock(ShopTypeID)));
    return false;
  }
  // There is no message here, since the row already shows that it is coming or sold out.
  if (!IsSell || IsDone) return false;
  if (NotEnought) return GameUtil::Refuse("TXT_E_SHOP_02");
  if (Util::IsActive(FaultNetwork)) return GameUtil::Refuse("TXT_WARNING_NETWORK");
  // While the server fault is shown, a press loads the data again instead of buying.
  if (!Util::IsActive(Fault)) return true;
  AskServerAgain();
  return false;
}

void LayoutItemShop::AskServerAgain() {
  GameUtil::Notice("TXT_LOAD_SERVERDATA");
  ShopWin->PlayLoading();
  // The answer goes to the window and not to this row, which may be gone by the time it comes.
  Server::Inst().LoadData(Bind(ShopWin.Get(), [](UIWindowShop& shop, bool) { shop.UpdateItemAll(); }));
}

bool LayoutItemShop::CheckNetwork() {
  const bool isOnline = Util::IsNetworkAble(false);
  if (isOnline && SERVER::Valid()) return true;
  // Being online without valid server data is a fault that a press can retry. Being offline only
  // leads to a refusal in Confirm.
  Util::SetActive(isOnline ? Fault : FaultNetwork, true);
  return false;
}

void LayoutItemShop::PlayLoading() {
  // Rows without the fault mark keep their look while the data loads.
  if (!Util::IsActive(Fault)) return;
  Util::SetActive(Fault, false);
  Util::SetActive(Loading, true);
  Loading->Set(true);
}

void LayoutItemShop::OnBuy() {
  if (!Confirm()) return;
  // Room for the rewards is checked before anything is paid.
  if (!GameUtil::ConfirmInventory(SHOP_ITEM_INFO::GetRewards(*ItemData))) return GameUtil::Notice("TXT_E_SHOP_03");
  // If the offers change meanwhile this row is gone, but the new ones must still learn what the player has left.
  const auto answer = [row = LifeRef<LayoutItemShop>(this), shop = ShopWin](bool bought) {
    if (!bought || !shop) return;
    // The row takes up its new purchase record before the window redraws all items.
    if (row) row->OnBought();
    shop->UpdateTitle();
    shop->UpdateItemAll();
  };
  GameUtil::BuyShop(ItemData, ShopTypeID, USER::Shop().GetKey(ShopTypeID), answer);
}

void LayoutItemShop::OnBought() {
  // Before the first purchase there may be no record, so it is fetched now. Otherwise the count
  // would stay at 0.
  if (!UserData) UserData = USER::Shop().GetItem(ShopTypeID, ItemData->ShopItemID(), false);
  UpdateLimit();
}

void LayoutItemShop::OnInfo() {
  if (!ItemData) return;
  const RewardList contents = SHOP_ITEM_INFO::GetRewards(*ItemData);
  // Several rewards open the pack window and a single one its item details. With no rewards, a
  // character offer shows his skills, and anything else is described by the offer itself.
  if (contents.size() > 1) {
    if (auto* const pack = UIWindowManager::Find<UIWindowShopItemInfo>()) pack->Show(*ItemData);
  } else if (!contents.empty()) {
    GameUtil::ShowItemInfo(contents[0].ID, contents[0].Count, contents[0].Quality, contents[0].Upgrade);
  } else if (ItemData->IsCharUnlock) {
    if (auto* const skills = UIWindowManager::Find<UIWindowSkill>()) skills->ShowShop(*ShopWin, Index);
  } else {
    GameUtil::ShowItemInfo(ItemData);
  }
}

void LayoutItemShop::OnAddMemeber() {
  // The button for this is shown only by ShowSoldOut, for a character offer, so ItemData is set
  // and names a character.
  GameUtil::AddTeam(USER::GetChar(ItemData->CharUnlockID()), Bind(ShopWin.Get(), [](UIWindowShop& shop, bool joined) {
                      if (joined) shop.UpdateItemAll();
                    }));
}

void LayoutItemShop::OnDone() { GameUtil::Notice("TXT_SHOP_DONE"); }
void LayoutItemShop::OnBaseCamp() { GameUtil::Notice("TXT_SYSMSG_ADDMEMBER_FAIL_01"); }
