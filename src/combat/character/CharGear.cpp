/*
 * Keeps the lists of what a character wears and carries, and passes each change on to its looks,
 * stats and clips. Items are matched by key, and parts are listed under the slot of their weapon.
 * Equipping and unequipping change the lists first, because the redrawing and the sums that follow
 * read them. The weapon in hand is counted from `MainFireData`, not from the list, so that record
 * must be up to date before stats are asked for. The stat queries share `ForEachInUse` and so
 * agree on what is in use.
 */
#include "combat/character/CharGear.h"

#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "save/combat/FireData.h"

namespace {

SharedItem FindIn(const ItemDataList& items, const auto& fits) {
  const auto found = std::ranges::find_if(items, [&](const SharedItem& item) { return fits(*item); });
  return found == items.end() ? nullptr : *found;
}

SharedItem WithKey(const ItemDataList& items, int64_t key) {
  return FindIn(items, [key](const ItemData& item) { return item.Key() == key; });
}

void AddTo(ItemDataList& items, const SharedItem& item) {
  if (item && !WithKey(items, item->Key())) items.push_back(item);
}

void TakeFrom(ItemDataList& items, const SharedItem& item) {
  // The lookup by key lets the caller pass another object for the same item. If the key isn't
  // listed, the lookup gives null, which matches nothing because `AddTo` lets no null in.
  if (item) std::erase(items, WithKey(items, item->Key()));
}

eTuningPartSlot PlaceOf(const ItemData& part) { return GameUtil::GetSlot(part.SubType(), eWeaponType::None); }

bool IsWornOut(const ItemData& item) {
  // A durability of 0 matters only for kinds of items that use durability; an item without data
  // doesn't count as worn out.
  return item.Data() && ITEM_INFO::UseDurability(*item.Data()) && item.Durability() == 0;
}

// Stats are summed many times a frame, so this visits the items that count instead of listing them.
void ForEachInUse(const CharGear& c, const auto& visit) {
  const int slot = c.CurWeaponSlot();
  // This points into `EquipedItems`, so `visit` must not change the lists.
  const SharedItem* shield = nullptr;
  for (const SharedItem& item : c.EquipedItems) {
    const eItemType type = item->Type();
    if (type == eItemType::Shield && !shield && item->Slot() == slot) shield = &item;
    // Listed weapons are passed over, as the one in hand is visited below. With weapons in slots 0
    // and 1, the stowed one and its parts add nothing.
    if (type != eItemType::Weapon && type != eItemType::Shield) visit(item);
  }
  if (c.MainFireData->Item) visit(c.MainFireData->Item);
  for (const SharedItem& part : c.GetParts(slot)) visit(part);
  if (shield) visit(*shield);
}

}  // namespace

CharGear::CharGear() : MainFireData(std::make_shared<FireData>()) {}

// ---- The lists

void CharGear::InitItemData() {
  EquipedItems.clear();
  EquipedParts.clear();
  MainFireData->Reset();
  MuzzleOffset = 0;
}

void CharGear::AddItem(const SharedItem& item) { AddTo(EquipedItems, item); }
void CharGear::DelItem(const SharedItem& item) { TakeFrom(EquipedItems, item); }
void CharGear::AddPart(const SharedItem& item, int weaponSlot) { AddTo(EquipedParts[weaponSlot], item); }
void CharGear::DelPart(const SharedItem& item, int weaponSlot) { TakeFrom(EquipedParts[weaponSlot], item); }

void CharGear::AddParts(const ItemDataList& items, int weaponSlot) {
  for (const SharedItem& item : items) AddPart(item, weaponSlot);
}

SharedItem CharGear::GetItem(eItemType type, int slot) const {
  return FindIn(EquipedItems, [=](const ItemData& item) { return item.Type() == type && item.Slot() == slot; });
}

SharedItem CharGear::GetItem(int64_t key) const { return WithKey(EquipedItems, key); }

bool CharGear::TryGetItemResource(eItemType type, int slot, std::string& resource) const {
  const SharedItem item = GetItem(type, slot);
  // On a miss the text is emptied, so the caller doesn't go on with an old name.
  resource = item ? ITEM_INFO::GetResource(item->Data()) : "";
  return item != nullptr;
}

const ItemDataList& CharGear::GetParts(int weaponSlot) const {
  // One shared empty list lets this return a reference without adding an entry for a slot that has
  // no parts.
  static const ItemDataList none;
  const auto found = EquipedParts.find(weaponSlot);
  return found == EquipedParts.end() ? none : found->second;
}

SharedItem CharGear::GetPart(eTuningPartSlot partSlot, int weaponSlot) const {
  return FindIn(GetParts(weaponSlot), [partSlot](const ItemData& part) { return PlaceOf(part) == partSlot; });
}

SharedItem CharGear::GetPart(eItemSubType partType, int weaponSlot) const {
  return FindIn(GetParts(weaponSlot), [partType](const ItemData& part) { return part.SubType() == partType; });
}

bool CharGear::IsEquipedPart(int64_t key, int weaponSlot) const {
  return WithKey(GetParts(weaponSlot), key) != nullptr;
}

// ---- Putting on and taking off

void CharGear::EquipItem(SharedItem item, int slot) {
  if (!item) return;
  const SharedItem pre = GetItem(item->Type(), slot);
  // With `update` off, the old item goes without a change of stats or clips, since both follow
  // below once the new item is in place.
  if (pre) UnequipItem(pre, false);
  AddItem(item);
  // The slot has to be set before the item is shown and the stats are summed: `ForEachInUse` finds
  // the shield by comparing its slot with the weapon's.
  item->Slot(slot);
  UpdateItem(item);
  UpdateStat(false, true);
  CheckAnimClip(pre, item);
}

void CharGear::UnequipItem(SharedItem item, bool update) {
  if (!item) return;
  // The item leaves the list before its looks are reset, or clothes would be drawn again with it
  // still on.
  DelItem(item);
  ResetItemAnim(item, update);
  if (!update) return;
  CheckAnimClip(item, nullptr);
  UpdateStat(false, false);
}

void CharGear::EquipPart(SharedItem item, int weaponSlot) {
  if (!item) return;
  // What gets replaced is decided by the place of a part and not by its sub type, so two different
  // kinds that share a place push each other out.
  if (const SharedItem pre = GetPart(PlaceOf(*item), weaponSlot)) UnequipPart(pre, weaponSlot, false);
  AddPart(item, weaponSlot);
  UpdateItem(item);
  UpdateStat(false, true);
  UpdateLaserPoint();
  UpdateLightPoint();
}

void CharGear::UnequipPart(SharedItem item, int weaponSlot, bool update) {
  if (!item) return;
  DelPart(item, weaponSlot);
  // Even when another part is about to take its place: a grip and a launcher share that, but not their picture's slot.
  if (const SharedItem weapon = GetItem(eItemType::Weapon, weaponSlot)) SetBaseWeaponPart(*weapon, item->SubType());
  UpdateHand();
  if (update) UpdateStat(false, true);
  UpdateLaserPoint();
  UpdateLightPoint();
}

// ---- Showing it

void CharGear::UpdateItemData() {
  // The loop runs over a copy, so an override of `UpdateItem` may change the list meanwhile.
  for (const SharedItem& item : ItemDataList(EquipedItems)) UpdateItem(item);
  UpdateLaserPoint();
  UpdateLightPoint();
  UpdateHand();
}

void CharGear::UpdateItem(const SharedItem& item) {
  // The cases run into each other from wide to narrow: a Skin redraws all clothes, then skin and
  // head; Body and CharSkin redraw skin and head; Head redraws itself alone. A null item counts as
  // None and does nothing.
  switch (item ? item->Type() : eItemType::None) {
    case eItemType::Weapon:
      return SetWeapon(item);
    case eItemType::Shield:
      return SetShield(item);
    case eItemType::TuningParts:
      return SetPart(item);
    case eItemType::Armor:
      return UpdateArmor();
    case eItemType::Gloves:
      return UpdateGloves();
    case eItemType::Shoes:
      return UpdateShoes();
    case eItemType::Backpack:
      return UpdateBackpack();
    case eItemType::Skin:
      UpdateArmor();
      UpdateBackpack();
      UpdateGloves();
      UpdateShoes();
      [[fallthrough]];
    case eItemType::Body:
    case eItemType::CharSkin:
      UpdateSkin();
      [[fallthrough]];
    case eItemType::Head:
      return UpdateHead();
    default:
      return;
  }
}

void CharGear::ResetItemAnim(const SharedItem& item, bool update) {
  if (!item) return;
  // The range check below relies on the order of `eItemType`: the kinds that are worn have to stay
  // between Head and Skin.
  const eItemType type = item->Type();
  // What is worn is dressed anew from what remains.
  if (type >= eItemType::Head && type <= eItemType::Skin) return UpdateItem(item);
  // Parts go with their weapon, even when another replaces it, so the parts of the new weapon must
  // be added after the old one is off.
  if (type == eItemType::Weapon) DelParts(item->Slot());
  // In a swap the old weapon's pictures are left for the new weapon to deal with, but a shield's
  // are cleared either way.
  if (update || type == eItemType::Shield) ResetAnimSprite(*item, item->IsMain(CurWeaponSlot()));
}

// ---- What it adds to stats

ItemDataList CharGear::GetEquipedItems() const {
  ItemDataList items;
  ForEachInUse(*this, [&](const SharedItem& item) { items.push_back(item); });
  return items;
}

float CharGear::GetEquipedValue(eOptionType optionType) const {
  float sum = 0;
  ForEachInUse(*this, [&](const SharedItem& item) {
    // A worn-out item adds nothing here, though `GetEquipedItems` still lists it.
    if (!IsWornOut(*item)) sum += item->GetValue(optionType);
  });
  return sum;
}

OptionList CharGear::GetEquipedOptionDatas() const {
  OptionList options;
  ForEachInUse(*this, [&](const SharedItem& item) {
    if (item->Data() && !IsWornOut(*item))
      std::ranges::copy(ITEM_INFO::GetOptions(*item->Data(), item->Quality(), item->Upgrade()),
                        std::back_inserter(options));
  });
  return options;
}

bool CharGear::IsDurabilityPenalty(eItemType type) const {
  const SharedItem item = GetItem(type, type == eItemType::Weapon ? CurWeaponSlot() : 0);
  return item && IsWornOut(*item);
}

// ---- The weapon in hand

const WeaponInfo* CharGear::MainWeaponData() const { return MainFireData->Data; }
int CharGear::MaxAmmo() const { return MainFireData->MaxAmmo; }
int CharGear::CurAmmo() const { return MainFireData->CurAmmo(); }
void CharGear::CurAmmo(int ammo) { MainFireData->CurAmmo(ammo); }

// A weapon that isn't shot empty may keep a round in its chamber, on top of the new magazine.
int CharGear::RoundsToLoad() const {
  const bool chambered = CurAmmo() > 0 && MainWeaponData() && MainWeaponData()->IsChamber;
  // With a magazine of 30 and 10 rounds left, a chambered weapon loads 30 - 10 + 1 = 21 and ends
  // with 31. Shot empty, it loads 30. At 31 rounds the result is 0.
  return MaxAmmo() - CurAmmo() + (chambered ? 1 : 0);
}
