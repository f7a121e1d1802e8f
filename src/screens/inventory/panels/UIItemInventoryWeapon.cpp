/*
 * Shows a member's weapons on tabs and swaps the one in hand when another filled tab is chosen.
 * Set sorts the weapons by slot and selects the tab of the weapon in hand. Both ways of choosing a
 * tab end in OnTab(int), which swaps if needed, redraws the details or clears them, and then runs
 * the callback. CurItem depends on the selected tab, so the details follow the toggles and not a
 * stored index.
 */
#include "screens/inventory/panels/UIItemInventoryWeapon.h"

#include <algorithm>

#include "combat/rules/Inventory.h"
#include "core/text/STRING.h"
#include "core/view/Layout.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "data/weapons/WeaponLvInfo.h"
#include "engine/ui/Label.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sprites/FontManager.h"
#include "save/items/UserItemData.h"
#include "save/records/UserChar.h"
#include "screens/widgets/Shares.h"
#include "screens/widgets/UIItemWeapon.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIItemInventoryWeapon);

namespace {

// The benefits of practice come with empty lines between them, so they are set close. A font that is made for Korean
// alone does that by itself.
float LineSpacing(const Label& label) {
  const FontManager& fonts = FontManager::Inst();
  return label.Style.Font == fonts.Font_Kor && fonts.Font_Kor != fonts.Font_Def ? 1 : 0.7f;
}

}  // namespace

int UIItemInventoryWeapon::CurTab() const { return Extension::SelectedIndex(Tabs); }

void UIItemInventoryWeapon::Set(TeamChar& member, const std::vector<Saved<UserItemData>>& weapons,
                                std::function<void()> callback) {
  MyChar = &member;
  for (size_t slot = 0; slot < Items.size(); ++slot) {
    // The list may come in any order and may lack a slot. A lone weapon of slot 1 leaves Items[0]
    // null and fills Items[1]. Of two weapons with the same slot the first is taken.
    const auto weapon = std::ranges::find(weapons, static_cast<int>(slot), [](const auto& one) { return one->Slot(); });
    Items[slot] = weapon == weapons.end() ? nullptr : *weapon;
  }
  // This must be stored before a tab is chosen below, since OnTab calls it at its end.
  UpdateCallback = std::move(callback);
  const int inHand = member.UserCharData->WeaponSlot;
  // If the right tab is on already, no toggle would change, so the display is refreshed directly.
  // Otherwise switching the toggle brings about the call.
  if (inHand == CurTab())
    OnTab(inHand);
  else
    Extension::SetOn(Tabs, inHand);
}

void UIItemInventoryWeapon::OnTab(Toggle& toggle) {
  // A toggle that goes off is passed over, so moving from one tab to another is handled once.
  if (toggle.On()) OnTab(CurTab());
}

void UIItemInventoryWeapon::OnTab(int index) {
  if (!MyChar) return;
  if (const Saved<UserItemData> weapon = CurItem()) {
    // Set arrives here with the weapon that is already in hand, and that must not cause a swap. An
    // empty tab never gets this far, so the weapon in hand stays.
    if (index != MyChar->UserCharData->WeaponSlot) {
      MyChar->SwapWeapon(0);
      CharRTManager::Inst().UpdateRT(MyChar->CharID());
    }
    UpdateInfo(*weapon);
    UpdateWeapon(weapon);
    UpdateDurability();
  } else {
    Clear();
  }
  if (UpdateCallback) UpdateCallback();
}

void UIItemInventoryWeapon::OnTabMainWeapon() { Extension::SetOn(Tabs, 0); }

void UIItemInventoryWeapon::OnWeaponClick() { GameUtil::ShowItemInfo(CurItem()); }

void UIItemInventoryWeapon::UpdateInfo(const UserItemData& weapon) {
  const auto known = MyChar->UserCharData->GetWM(WEAPON_INFO::GetMasteryID(weapon.ID), false);
  // A member without a record for this kind of weapon is shown with the values of a fresh one.
  const UserWeaponMastery mastery = known ? *known : UserWeaponMastery();
  Name->Text =
      Format("{0} Lv {1}", ITEM_INFO::GetName(weapon.Data(), weapon.Quality(), weapon.Upgrade(), true), mastery.Level);
  Desc->Text = WEAPON_LV_INFO::GetOptionString(WEAPON_LV_INFO::Get(mastery.Level, true));
  Desc->Style.LineSpacing = LineSpacing(*Desc);

  const bool isHighest = mastery.Level >= WEAPON_LV_INFO::MAX_LEVEL();
  Lv->FillAmount = isHighest ? 1 : Shares::Of(mastery.Exp, WEAPON_LV_INFO::GetMaxExp(mastery.Level));
  // The percentage is taken from the bar, so the bar has to be set first.
  ExpRate->Text = isHighest ? STRING::Get("TXT_MAX") : Format("{0}%", Shares::PercentDown(Lv->FillAmount));
}

void UIItemInventoryWeapon::UpdateWeapon(const Saved<UserItemData>& weapon) {
  CurWeaponData = WEAPON_INFO::Get(weapon->ID);
  Weapon->Set(weapon);
}

void UIItemInventoryWeapon::UpdateDurability() {
  // The weapon is looked up again, so this can be called alone when only the wear has changed.
  const Saved<UserItemData> weapon = CurItem();
  if (!weapon) return;
  Durability->Text = " " + STRING::GetFormat("TXT_DURABILITY_PER", Shares::PercentUp(weapon->DurabilityRate()));
  Durability->Tint = GameColor::GetDurability(weapon->DurabilityRate());
}

void UIItemInventoryWeapon::Refresh() {
  if (MyChar && CurItem()) UpdateInfo(*CurItem());
}

void UIItemInventoryWeapon::Clear() {
  Name->Text = "-";
  Lv->FillAmount = 0;
  ExpRate->Text.clear();
  Desc->Text = "-";
  Durability->Text.clear();
  Weapon->Clear();
}
