/*
 * Shows one squad member's level, worn items and avatar from his saved record. Set builds the map
 * from item kind to slot once, stores the record, then redraws the three parts, each of which does
 * nothing without a record. Worn items find their slot through that map, and GetUserItem reads
 * them back from it.
 */
#include "screens/inventory/panels/UIItemInventoryChar.h"

#include "core/text/STRING.h"
#include "data/squad/CharLvInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/facade/USER.h"
#include "screens/widgets/Shares.h"
#include "screens/widgets/UIChar.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIItemInventoryChar);

void UIItemInventoryChar::Set(TeamChar& member) {
  InitSlot();
  MyChar = &member;
  Data = member.UserCharData;
  UpdateLevel();
  UpdateSlots();
  UpdateAvatar();
}

void UIItemInventoryChar::InitSlot() {
  using enum eItemSubType;
  // Set runs again for each member chosen, but the slots stay the same, so the map is filled once.
  if (!DicSlot.empty()) return;
  DicSlot = {{Head, SlotHead},   {Body, SlotBody}, {Armor, SlotArmor},   {Backpack, SlotBackpack}, {Gloves, SlotGloves},
             {Shoes, SlotShoes}, {Skin, SlotSkin}, {Shield, SlotShield}, {CharSkin, SlotCharSkin}};
}

void UIItemInventoryChar::UpdateLevel() {
  if (!Data) return;
  const bool isHighest = Data->Level >= CHAR_LV_INFO::MAX_LEVEL();
  const int span = CHAR_LV_INFO::GetMaxExp(Data->Level);
  Level->Text = Format("Lv. {0}", Data->Level);
  // At the highest level the bar is simply full, and the experience and its span are left out.
  Exp->FillAmount = isHighest ? 1 : Shares::Of(Data->Exp, span);
  ExpText->Text = isHighest ? STRING::Get("TXT_MAX") : Format("{0} / {1}", Data->Exp, span);
}

void UIItemInventoryChar::UpdateSlots() {
  if (!Data) return;
  // Each slot is set without an item first. Doing this after the loop below would wipe what is
  // worn.
  for (const auto& [subType, slot] : DicSlot) slot->Set(IsUsable(subType));
  for (const auto& item : USER::Inventory().GetItems(Data->CharID)) UpdateSlot(item);
}

void UIItemInventoryChar::UpdateSlot(const Saved<UserItemData>& item) {
  if (!Data || !item || item->OwnerChar() != Data->CharID) return;
  const auto found = DicSlot.find(item->SubType());
  if (found != DicSlot.end()) found->second->Set(IsUsable(item->SubType()), item);
}

void UIItemInventoryChar::UpdateAvatar() {
  if (!Data) return;
  Char->SetPublic(Data->CharID, true);
  SlotShield->SetUse(IsUsable(eItemSubType::Shield));
}

// A shield goes with the main weapon only.
bool UIItemInventoryChar::IsUsable(eItemSubType subType) const {
  // Data is read unchecked here, so callers test it first.
  return subType != eItemSubType::Shield || Data->WeaponSlot == 0;
}

Saved<UserItemData> UIItemInventoryChar::GetUserItem(eItemSubType subType) const {
  const auto found = DicSlot.find(subType);
  return found == DicSlot.end() ? nullptr : found->second->Item;
}
