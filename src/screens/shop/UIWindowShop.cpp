/*
 * Fills the shop from the chosen tab. `ShowShop` deals the offered types out to the tabs, a tab's
 * click comes back through `OnType`, and `UpdateInfo` then redraws title, timer and offers from
 * the save. The static `open_` lets other code ask for that redraw through a hook. New offers are
 * paid for by way of a question and then `Restock`.
 */
#include "screens/shop/UIWindowShop.h"

#include "combat/rules/Notices.h"
#include "combat/rules/Story.h"
#include "core/text/STRING.h"
#include "data/trade/ShopItemListInfo.h"
#include "data/trade/ShopTypeInfo.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UIItemCountText.h"
#include "presentation/windows/UITimers.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"
#include "screens/shop/Price.h"
#include "screens/shop/UIItemShopType.h"

COMPONENT(UIWindowShop);

namespace {

// The constant serves only to run the assignment of the hook during static initialization.
const auto updateShop = Hooks::UpdateShop = &UIWindowShop::UpdateShop;

}  // namespace

const ShopTypeInfo* UIWindowShop::ShopTypeData() const { return CurType ? CurType->Data : nullptr; }
std::string UIWindowShop::ShopTypeID() const { return CurType ? CurType->ShopTypeID() : ""; }

void UIWindowShop::ShowShop(bool openUI) {
  if (Types.empty()) {
    for (UIItemShopType* const tab : Host().GetAllBelow<UIItemShopType>(true)) Types.emplace_back(tab);
    UpdateEvent = &UIItemCountText::Refresh;
  }
  // All tabs are hidden first, because `Set` shows a tab that has a type but never hides one that
  // has none.
  Util::SetActive(Types, false);
  const auto offered = SHOP_TYPE_INFO::Get(openUI);
  for (int i = 0; UIItemShopType* const tab : Types) tab->Set(*this, Extension::GetAt(offered, i++));

  Show();
  open_ = this;
  // `exchange` stores the new flag and yields the old one. The chosen tab is kept only if the flag
  // is the same, since another flag can deal other types to the tabs.
  if (std::exchange(CachedOpenUI, openUI) == openUI && CurType)
    UpdateInfo();
  else
    Types.front()->OnClick();
  GameUtil::CheckTutorial(eTutorialType::Show_Shop);
}

void UIWindowShop::OnClose() {
  open_ = nullptr;
  Base::OnClose();
}

void UIWindowShop::UpdateShop() {
  if (open_) open_->UpdateInfo();
}

void UIWindowShop::OnType(UIItemShopType& type) {
  if (CurType) CurType->OnSelect(false);
  CurType = &type;
  UpdateInfo();
}

void UIWindowShop::UpdateInfo() {
  UpdateTitle();
  UpdateTimer();
  UpdateItemList();
}

void UIWindowShop::UpdateTitle() {
  const ShopTypeInfo* const type = ShopTypeData();
  if (!type) return;
  const std::string name = STRING::Get(type->Name());
  const int bought = USER::Shop().GetTotalBuyCount(ShopTypeID());
  // With a limit of 5 and 2 bought, a type called "Daily" reads "Daily (2/5)".
  Title->Text = type->IsLimit ? Format("{0} ({1}/{2})", name, bought, type->LimitedValue()) : name;
  Desc->Text = type->DECS().empty() ? "" : STRING::Get(type->DECS());
  Util::SetActive(Desc, !Desc->Text.empty());
}

void UIWindowShop::UpdateTimer() {
  // Both countdowns are cleared before any return, so none runs on from the previous tab, and at
  // most one is set again.
  BtnPayReset->Clear();
  Timer->Clear();
  const ShopTypeInfo* const type = ShopTypeData();
  DateTime end;
  if (!type || !type->IsReset || !USER::Shop().TryGetTime(ShopTypeID(), end)) return;
  if (!type->IsPayReset) return Timer->Set(end, {});
  BtnPayReset->Set(end, {});
  SPRITE_INFO::SetSprite(RefreshItemIcon, PriceIcon(*type));
  RefreshItemCount->Text = Format("x{0}", type->PayItemCount());
}

void UIWindowShop::UpdateItemList() {
  const std::string typeID = ShopTypeID();
  DataList.clear();
  // A type with a saved rotation lists the records of that rotation. Any other type lists its
  // fixed goods, with a record just for those that have one.
  if (const Saved<UserShopType> rotation = USER::Shop().GetType(typeID)) {
    for (const Saved<UserShopItem>& record : rotation->ItemList.All())
      DataList.push_back(ShopLayoutItemData::Create(typeID, record));
  } else {
    for (const std::string& itemID : SHOP_ITEM_LIST_INFO::GetShopItemIDList(typeID)) {
      const Saved<UserShopItem> record = USER::Shop().GetBuyedItem(itemID, false);
      DataList.push_back(record ? ShopLayoutItemData::Create(typeID, record)
                                : ShopLayoutItemData::Create(typeID, itemID));
    }
  }
  Sort();
}

void UIWindowShop::Sort() {
  InitList(0, true, false);
  RebuildLayoutGroups();
}

void UIWindowShop::PlayLoading() {
  for (LayoutItemShop* const row : LayoutItemList) row->PlayLoading();
}

void UIWindowShop::OnPayReset() {
  const ShopTypeInfo* const type = ShopTypeData();
  if (!type) return;
  // Picture and count travel in one text: a sprite "Coin" and a count of 5 give "Coin|5". The type
  // is captured here, so a later change of tab doesn't alter what is paid for.
  MESSAGE::Show(eMessageType::UseItem, STRING::Get("TXT_SHOP_PAY_RESET"), STRING::Get("TXT_SHOP_PAY_RESET_MSG"),
                Format("{0}|{1}", PriceIcon(*type), type->PayItemCount()),
                Bind(this, [type](UIWindowShop& shop, eMessageResultType result) {
                  if (result == eMessageResultType::OK) shop.Restock(*type);
                }));
}

void UIWindowShop::Restock(const ShopTypeInfo& type) {
  // Payment comes first: if it fails, the offers stay as they are and nothing is saved.
  if (!USER::UseStack(type.PayItemID(), type.PayItemCount(), 0, eStorageType::All))
    return GameUtil::Notice("TXT_NOT_ENOUGHT_MAT");
  USER::Shop().OnPayReset(type.ShopTypeID());
  USER::SAVE(true);
  UpdateInfo();
  GameUtil::Notice("TXT_SHOP_PAY_RESET_COMPLETE");
}

void UIWindowShop::OnBuyResult(std::string_view itemID) {
  if (UpdateEvent) UpdateEvent(itemID);
}
