/*
 * Shows a weapon with its parts, taken either from an owned item or from a weapon's row and a list
 * of part ids. Both forms of `Set` prepare the slot map, store the weapon, put the parts in their
 * slots, fill the slot for rounds and then refresh the picture. `TuningPartIDs` carries the parts
 * from the slots to the picture. `Clear` puts the slots out of use and hides the picture.
 */
#include "screens/widgets/UIItemWeapon.h"

#include <algorithm>

#include "core/object/SceneObjects.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/texts/SpriteInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/UiImage.h"
#include "save/facade/USER.h"
#include "screens/widgets/UIGun.h"

COMPONENT(UIItemWeapon);

int UIItemWeapon::Quality() const { return Item ? Item->Quality() : 0; }

void UIItemWeapon::InitSlots() {
  using enum eTuningPartSlot;
  // The map copies the slot fields on first use and keeps them, so a field that changes later
  // isn't noticed here.
  if (!DicSlot.empty()) return;
  DicSlot = {{Mag, Slot_Mag},     {Stock, Slot_Stock}, {Grip, Slot_Grip},    {Sight, Slot_Sight},
             {Laser, Slot_Laser}, {Light, Slot_Light}, {Muzzle, Slot_Muzzle}};
}

void UIItemWeapon::Set(Saved<UserItemData> item) {
  InitSlots();
  Util::SetEnable(Btn, true);
  Item = std::move(item);
  // The item must not be null; `Clear` is there for showing nothing. The weapon has to be known
  // before the loop, since `Belongs` and `IsPossible` answer false without it.
  WeaponData = WEAPON_INFO::Get(Item->ID);
  const UserInventory::ItemList parts = USER::Inventory().GetItems(Item->Key());
  TuningPartIDs.clear();
  for (const auto& [place, slot] : DicSlot) {
    // The first part that fits a place wins, and a second one for the same place is not shown.
    const auto part = std::ranges::find_if(parts, [&](const auto& one) { return Belongs(one->Data(), place); });
    slot->Set(IsPossible(place), part == parts.end() ? nullptr : *part);
    if (slot->Data) TuningPartIDs.push_back(slot->Data->ItemID());
  }
  UpdateSlot(Item->BulletID(), true);
  UpdateTexture();
}

void UIItemWeapon::Set(const WeaponInfo* data, const std::vector<std::string>& partIDs) {
  InitSlots();
  WeaponData = data;
  TuningPartIDs.clear();
  for (const auto& [place, slot] : DicSlot) {
    // An id without a row yields null, which `Belongs` turns down, so it is passed over.
    const auto id = std::ranges::find_if(partIDs, [&](const auto& one) { return Belongs(ITEM_INFO::Get(one), place); });
    slot->SetData(IsPossible(place), id == partIDs.end() ? nullptr : ITEM_INFO::Get(*id), false);
  }
  UpdateSlot(GameType::DefaultBulletID, false);
  UpdateTexture();
}

void UIItemWeapon::Clear() {
  InitSlots();
  Util::SetEnable(Btn, false);
  Item = nullptr;
  WeaponData = nullptr;
  TuningParts.clear();
  Util::SetActive(Gun, false);
  // The item defaults to null, so this also empties the slot.
  for (const auto& [place, slot] : DicSlot) slot->Set(false);
  Slot_Bullet->Set(false);
}

bool UIItemWeapon::Belongs(const ItemInfo* part, eTuningPartSlot slot) const {
  // The place depends on the weapon's type as well as on the kind of part, so a part can't be
  // sorted without its weapon.
  return part && WeaponData && GameUtil::GetSlot(part->ItemSubType, WeaponData->WeaponType) == slot;
}

bool UIItemWeapon::IsPossible(eTuningPartSlot slot) const {
  return WeaponData && WEAPON_INFO::IsPossibleTuning(*WeaponData, slot);
}

void UIItemWeapon::UpdateSlot(std::string_view bulletID, bool isEquipBullet) {
  // This has to follow the loops that fill the slots, because it may put the light's slot out of
  // use again, and they would undo that.
  if (WeaponData) ShowWhatFits();
  Slot_Bullet->SetData(IsPossible(eTuningPartSlot::Bullet), ITEM_INFO::Get(bulletID), isEquipBullet);
}

// Some slots take parts of two kinds, and their signs say which of them this weapon accepts.
void UIItemWeapon::ShowWhatFits() {
  const WeaponInfo& weapon = *WeaponData;
  const bool isHandgun = weapon.WeaponType == eWeaponType::HG;
  // The signs are the slots' `Empty` pictures, so they are seen only where a usable slot holds
  // nothing. A handgun's laser slot stands for lights too, which is why its light slot is closed.
  SPRITE_INFO::SetSprite(Slot_Laser->Empty, isHandgun ? "UI_Icon_W_Slot_Light&Pointer" : "UI_Icon_W_Slot_Pointer");
  if (isHandgun) Slot_Light->SetUse(false);

  SPRITE_INFO::SetSprite(Slot_Grip->Empty,
                         weapon.TuningGrip && weapon.TuningGL ? "UI_Icon_W_Slot_Grip&GL" : "UI_Icon_W_Slot_Grip");

  // With both flags set the sign names both kinds; with neither, it stays as it was.
  if (weapon.TuningSuppressor)
    SPRITE_INFO::SetSprite(Slot_Muzzle->Empty,
                           weapon.TuningFlashHider ? "UI_Icon_W_Slot_Muzzle&Suppressor" : "UI_Icon_W_Slot_Suppressor");
  else if (weapon.TuningFlashHider)
    SPRITE_INFO::SetSprite(Slot_Muzzle->Empty, "UI_Icon_W_Slot_Muzzle");
}

void UIItemWeapon::UpdateTexture() {
  if (!Gun || !WeaponData) return;
  Gun->Set(WeaponData->WeaponID(), TuningPartIDs);
  Util::SetActive(Gun, true);
}

Saved<UserItemData> UIItemWeapon::GetUserItem(eTuningPartSlot slot) const {
  // The answer is null before the first `Set` or `Clear`, for the slot of rounds, and where a slot
  // shows a mere kind.
  const auto found = DicSlot.find(slot);
  return found == DicSlot.end() ? nullptr : found->second->Item;
}

float UIItemWeapon::MagazineBonus() const {
  float sum = 0;
  // A part that is shown without an owned item counts with a quality of 0.
  for (const auto& [place, slot] : DicSlot)
    sum += ITEM_INFO::GetValue(slot->Data, eOptionType::Magazine, slot->Quality());
  return sum;
}
