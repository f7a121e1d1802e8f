/*
 * Puts items on characters and into other items, takes them off, and finds what sits where. A row
 * in the owner tables pairs an item's key with its owner, and lookups scan these tables for the
 * owner. Equipping first frees the item and the place it goes to, then adds the row, and only then
 * writes the owner, because an item ignores writes to a row it doesn't have.
 */
#include <algorithm>

#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/items/ItemUpgradeInfo.h"
#include "save/items/UserInventory.h"

namespace {

eTuningPartSlot SlotOf(eItemSubType subType) { return GameUtil::GetSlot(subType, eWeaponType::None); }

// The items whose row names the owner.
template <class T, class Owner>
UserInventory::Keys KeysOf(const Records<T>& rows, const Owner& owner) {
  UserInventory::Keys keys;
  for (const T& row : rows)
    if (row.Value == owner) keys.push_back(row.Key);
  return keys;
}

}  // namespace

UserInventory::Item UserInventory::Equip(int64_t key, std::string_view owner, int slot) {
  const Item item = GetItem(key);
  if (!item) return nullptr;
  // This has to come before the new row is added, since it deletes the item's rows in both owner
  // tables.
  Unequip(item);
  item->Type() == eItemType::Weapon ? UnequipWeapon(owner, slot) : Unequip(owner, item->SubType());
  item->ItemOwnerChar = AddRow(OwnerChars, {key});
  item->Equip(owner, slot);
  return item;
}

UserInventory::Item UserInventory::Equip(int64_t key, int64_t owner) {
  const Item item = GetItem(key);
  if (!item) return nullptr;
  Unequip(item);
  Unequip(owner, item->SubType());
  item->ItemOwnerItem = AddRow(OwnerItems, {key});
  item->Equip(owner);
  return item;
}

void UserInventory::Unequip(const Item& item) {
  if (!item) return;
  item->Unequip();
  DelRow(OwnerChars, item->Key());
  DelRow(OwnerItems, item->Key());
}

void UserInventory::Unequip(int64_t owner, eItemSubType subType) {
  // Tuning parts are matched by slot, so a part also replaces one of another kind that uses the
  // same slot.
  Unequip(GameUtil::IsTuningParts(subType) ? GetPart(owner, SlotOf(subType)) : GetPart(owner, subType));
}

void UserInventory::SetBullet(int64_t weaponKey, std::string_view bulletID) {
  if (const Saved<UserItemWeapon> weapon = GetWeapon(weaponKey)) weapon->BulletID = bulletID;
}

bool UserInventory::OnUpgrade(const Item& item) {
  if (!item || !item->Data()->CanItemUpgrade) return false;
  const int level = item->Upgrade();
  if (level >= ITEM_UPGRADE_INFO::GetMax(item->Data()->ItemUpgradeID())) return false;
  // An item gets its row with the first upgrade. Without one the level reads as 0, and the 1
  // written next would be ignored.
  if (!item->ItemUpgrade) item->SetUpgrade(AddRow(Upgrades, {item->Key()}));
  item->Upgrade(level + 1);
  return true;
}

UserInventory::Keys UserInventory::GetParts(std::string_view owner) const { return KeysOf(OwnerChars, owner); }
UserInventory::Keys UserInventory::GetParts(int64_t owner) const { return KeysOf(OwnerItems, owner); }

UserInventory::ItemList UserInventory::GetEquipedAll(std::string_view owner) const {
  ItemList all = GetItems(owner);
  // The items are fetched again because the list in all grows inside the loop, which would upset a
  // loop over all itself.
  for (const Item& item : GetItems(owner))
    if (item->Type() == eItemType::Weapon) std::ranges::copy(GetItems(item->Key()), std::back_inserter(all));
  return all;
}

UserInventory::Item UserInventory::GetWeapon(std::string_view owner, int slot) const {
  for (const Item& item : GetItems(owner))
    if (item->Type() == eItemType::Weapon && item->Slot() == slot) return item;
  return nullptr;
}

UserInventory::Item UserInventory::GetPart(int64_t owner, eTuningPartSlot slot) const {
  for (const Item& part : GetItems(owner))
    if (SlotOf(part->SubType()) == slot) return part;
  return nullptr;
}

UserInventory::Item UserInventory::GetParent(int64_t key) const {
  const Saved<UserItemOwnerItem> row = GetOwnerItem(key);
  return row ? GetItem(row->Value) : nullptr;
}
