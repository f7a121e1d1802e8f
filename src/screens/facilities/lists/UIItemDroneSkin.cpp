/*
 * Shows a drone look as worn, owned or for sale, and lets the player buy it, put it on or take it
 * off. UpdateItem works the state out afresh from the save, and the callbacks carry a choice or a
 * change to the rest of the list. Set must come first, with an EquipCallback, which is called
 * without a check.
 */
#include "screens/facilities/lists/UIItemDroneSkin.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Shopping.h"
#include "core/object/SceneObjects.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "data/supports/DroneSkinInfo.h"
#include "data/texts/SpriteInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/Offer.h"
#include "world/map/BgManager.h"

COMPONENT(UIItemDroneSkin);

namespace {
constexpr std::string_view OutsideTheShop = "NONE";  // What is bought under this tab is remembered for good.
}

void UIItemDroneSkin::Set(int index, const DroneSkinInfo& data, std::function<void(int)> callback,
                          std::function<void()> equipCallback) {
  Index = index;
  Data = &data;
  Callback = std::move(callback);
  EquipCallback = std::move(equipCallback);
  UserData = USER::GetDroneNPC(data.DroneID(), true);
  // The row may have shown a dearer look before, and ShowPrice only renews this for a look with a
  // price in items.
  NotEnought = false;
  SetSelect(false);
  UpdateItem();
}

void UIItemDroneSkin::SetSelect(bool selected) {
  Util::SetActive(SelectedBG, selected);
  Util::SetEnable(Btn, !selected);
}

void UIItemDroneSkin::UpdateItem() {
  SPRITE_INFO::SetSprite(Icon, Data->SkinIcon());
  const bool worn = Data->DroneSkinID == UserData->SkinID;
  // A look that isn't sold counts as owned from the start.
  const bool owned = !Data->IsSell || USER::Shop().HasBuyedShopItem(Data->ShopItemID());
  Util::SetActive(Using, worn);
  Util::SetActive(Own, owned && !worn);
  ShopItemData = worn || owned ? nullptr : SHOP_ITEM_INFO::Get(Data->ShopItemID());
  const bool priced = ShopItemData && ShopItemData->PriceType == ePriceType::Item;
  Util::SetActive(BtnItem, priced);
  if (priced) ShowPrice();
}

void UIItemDroneSkin::ShowPrice() {
  // Holding exactly the price is enough: 50 of 50 passes, 49 doesn't.
  NotEnought = Offer::Held(ShopItemData->PayItemID()) < ShopItemData->PayItemCount();
  SPRITE_INFO::SetSprite(BtnItemIcon, ITEM_INFO::GetIcon(ShopItemData->PayItemID()));
  BtnItemText->Text = std::to_string(ShopItemData->PayItemCount());
  BtnItemText->Tint = NotEnought ? GameColor::NotEnoughItem : Color::Hex(0xFFFFFF);
}

bool UIItemDroneSkin::Confirm() const { return !NotEnought || GameUtil::Refuse("TXT_E_SHOP_02"); }

void UIItemDroneSkin::OnClick() {
  if (!Selected() && Callback) Callback(Index);
}

// The closure copies EquipCallback instead of holding the row, so it works even if the row is gone
// when the purchase ends.
void UIItemDroneSkin::OnBuy() {
  OnClick();
  if (!Confirm()) return;
  // All rows are brought up to date, since there is now less to pay the others with.
  GameUtil::BuyShop(ShopItemData, OutsideTheShop, 0, [updateAll = EquipCallback](bool bought) {
    if (bought) updateAll();
  });
}

void UIItemDroneSkin::OnEquip() {
  OnClick();
  SetEquip(true);
}

void UIItemDroneSkin::OnUnequip() {
  OnClick();
  SetEquip(false);
}

void UIItemDroneSkin::SetEquip(bool equip) {
  // This is written before the callback, because the rows compare their look with it to tell which
  // is worn.
  UserData->SkinID = equip ? Data->DroneSkinID() : "";
  EquipCallback();
  CharManager::Inst().UpdateTeamOption();  // Some looks are good for something.
  BgManager::Inst().UpdateNPC(UserData->ID);
}
