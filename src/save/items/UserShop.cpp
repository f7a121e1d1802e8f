/*
 * Records the player's purchases and renews the shops that run in periods. A shop type with a
 * record holds its end time, item list and purchase count; when the period ends, the list is built
 * anew and the count starts from 0. Purchases from other shops go to BuyedItems, which these
 * resets don't touch. The end time also serves as the key of the period, which OnBuy compares.
 */
#include "save/items/UserShop.h"

#include <algorithm>

#include "core/text/Times.h"
#include "data/trade/ShopItemInfo.h"
#include "data/trade/ShopItemListInfo.h"
#include "data/trade/ShopTypeInfo.h"
#include "save/Hooks.h"

UserShopItem UserShopItem::Create(std::string_view id) {
  UserShopItem made;
  made.ID = id;
  made.Init();
  return made;
}

void UserShopItem::Init() { data_ = SHOP_ITEM_INFO::Get(ID); }

bool UserShopItem::IsDone() const { return data_ && data_->IsLimited && BuyCount() >= data_->LimitedValue(); }

void UserShopItem::Buy() {
  // An item with Only set keeps a single receipt, and a second purchase adds none.
  if (data_ && data_->Only && !Receipts.empty()) return;
  Receipts.Add({Hooks::ServerMs()});
}

void UserShopType::Init() {
  InitData();
  if (!data_) return;
  InitEndTime();
  // If the period ran out, Update has just built new items that have their data already. Otherwise
  // the saved ones still need it.
  if (Update()) return;
  for (UserShopItem& item : ItemList) item.Init();
}

void UserShopType::InitData() { data_ = SHOP_TYPE_INFO::Get(ShopTypeID); }

// The period may have become shorter.
void UserShopType::InitEndTime() { EndTime = std::clamp<int64_t>(EndTime, 0, Hooks::ServerMs() + Period() * 1000); }

void UserShopType::SetEndTime(int64_t remainTime) { EndTime = Hooks::ServerMs() + remainTime * 1000; }

// The result is in seconds and ResetTime() in minutes, so 30 gives 1800. The minimum of 1 keeps
// Update from dividing by zero.
int64_t UserShopType::Period() const { return std::max(1, data_->ResetTime()) * int64_t{60}; }

DateTime UserShopType::DT_EndTime() const { return Util::MsToDateTime(EndTime); }

bool UserShopType::Update() {
  const int64_t late = Hooks::ServerMs() - EndTime;
  if (!data_ || late <= 0) return false;
  // With a period of 3600 s and an end 4000 s ago, 400 s of the current period are gone and 3200 s
  // remain.
  SetEndTime(Period() - late / 1000 % Period());  // as if it had been running all along
  OnResetItemList();
  return true;
}

float UserShopType::GetRemainTime() {
  Update();
  return static_cast<float>(EndTime - Hooks::ServerMs()) / 1000;
}

void UserShopType::StartPeriod() {
  SetEndTime(Period());
  OnResetItemList();
}

void UserShopType::OnPayReset() {
  if (data_ && data_->IsReset && data_->IsPayReset) StartPeriod();
}

void UserShopType::OnResetItemList() {
  TotalBuyCount = 0;
  ItemList.clear();
  for (const std::string& id : SHOP_ITEM_LIST_INFO::GetShopItemIDList(ShopTypeID))
    ItemList.Add(UserShopItem::Create(id));
}

bool UserShopType::IsDone() const { return data_ && data_->IsLimit && TotalBuyCount >= data_->LimitedValue(); }

void UserShop::Init() {
  for (const ShopTypeInfo& data : SHOP_TYPE_INFO::Rows()) {
    if (!data.IsReset || GetType(data.ShopTypeID())) continue;
    const Saved<UserShopType> made = Types.Add();
    made->ShopTypeID = data.ShopTypeID();
    // StartPeriod needs the table data for the length of the period, so this comes first.
    made->InitData();
    made->StartPeriod();
  }
  for (UserShopType& type : Types) type.Init();
  for (UserShopItem& item : BuyedItems) item.Init();
}

void UserShop::Update() {
  for (UserShopType& type : Types) {
    if (!type.Data() || type.EndTime > Hooks::ServerMs()) continue;
    // Unlike UserShopType::Update, this gives a full period from now, however late it is.
    type.StartPeriod();
    Hooks::UpdateShop();
  }
}

int64_t UserShop::GetKey(std::string_view shopTypeID) const {
  const auto type = GetType(shopTypeID);
  return type ? type->EndTime : 0;
}

bool UserShop::TryGetTime(std::string_view shopTypeID, DateTime& end) const {
  const auto type = GetType(shopTypeID);
  end = type ? type->DT_EndTime() : DateTime();
  return type != nullptr;
}

int UserShop::GetTotalBuyCount(std::string_view typeID) const {
  const auto type = GetType(typeID);
  return type ? type->TotalBuyCount : 0;
}

Saved<UserShopItem> UserShop::GetItem(std::string_view typeID, std::string_view itemID, bool create) {
  const auto type = GetType(typeID);
  // The create flag only matters for a shop type without a record.
  return type ? type->GetItem(itemID) : GetBuyedItem(itemID, create);
}

Saved<UserShopItem> UserShop::GetBuyedItem(std::string_view shopItemID, bool create) {
  const auto item = BuyedItems.Find(&UserShopItem::ID, shopItemID);
  return item || !create ? item : BuyedItems.Add(UserShopItem::Create(shopItemID));
}

bool UserShop::HasBuyedShopItem(std::string_view shopItemID) const {
  return BuyedItems.Find(&UserShopItem::ID, shopItemID) != nullptr;
}

bool UserShop::IsDone(std::string_view typeID) const {
  const auto type = GetType(typeID);
  return type && type->IsDone();
}

bool UserShop::IsDone(std::string_view typeID, std::string_view itemID) {
  // Nothing is created here, since a mere question would otherwise leave a record that
  // HasBuyedShopItem takes for a purchase.
  const auto item = GetItem(typeID, itemID, false);
  return item && item->IsDone();
}

void UserShop::OnPayReset(std::string_view shopTypeID) {
  if (const auto type = GetType(shopTypeID)) type->OnPayReset();
}

void UserShop::OnBuy(std::string_view shopTypeID, std::string_view shopItemID, int64_t key) {
  // A key taken before a reset is the old end time, so that purchase is dropped and can't count in
  // the new period. A shop type without a record has the key 0.
  if (key != GetKey(shopTypeID)) return;
  if (const auto type = GetType(shopTypeID)) ++type->TotalBuyCount;
  if (const auto item = GetItem(shopTypeID, shopItemID, true)) item->Buy();
}
