/*
 * Carries what the save's inventory assigns to a member over to his body, and keeps the two in
 * step as gear is equipped, swapped, dropped or worn down. Loading reads from the save; later
 * changes go to the save and, on foot, to BaseChar as well. While riding, the rider's gear still
 * changes in the save, but the body carries the walker's. The slot in hand lives in
 * UserCharData->WeaponSlot, and CurWeaponSlot reads it to decide which weapon and shield count.
 */
#include "combat/rules/Inventory.h"
#include "combat/rules/Salvage.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "engine/scene/Time.h"
#include "hud/dialogs/TeamDialog.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/combat/FireData.h"
#include "save/facade/USER.h"
#include "units/MonsterBody.h"
#include "units/squad/TeamChar.h"

namespace {

constexpr double WearInterval = 10;
constexpr float WearPerInterval = 0.21f;
constexpr float MemberShotVolume = 0.5f;  // The player should hear his own gun over those of the others.

// At a DurabilityRate of 1 and an extraRate of 0.5 an interval costs 1 * 1.5 * 0.21 = 0.315, or
// half of that while more than 99% is left. The loss stops at zero, and an item at zero is left
// alone from then on.
void Wear(ItemData& item, float extraRate) {
  if (!ITEM_INFO::UseDurability(*item.Data()) || item.Durability() <= 0) return;
  float loss = item.Data()->DurabilityRate * (1 + extraRate) * WearPerInterval;
  if (item.DurabilityRate() > 0.99f) loss /= 2;  // What has just been repaired looks new a little longer.
  item.Durability(std::max(0.f, item.Durability() - loss));
}

}  // namespace

int TeamChar::CurWeaponSlot() const { return IsRidingGoliath() || !UserCharData ? 0 : UserCharData->WeaponSlot; }

// Ignored while riding, so the rider finds his own choice of slot again when he gets off.
void TeamChar::CurWeaponSlot(int slot) {
  if (!IsRidingGoliath()) UserCharData->WeaponSlot = slot;
}

void TeamChar::LoadItemData() {
  // Cleared on foot as well, or what the gear passed on to a walker would outlast the ride.
  GoliathOptions.clear();
  if (IsRidingGoliath()) {
    UpdateGoliathOption(false);
    AddMonsterGear(*this, *UserGoliathData->MonsterData());
  } else {
    const UserInventory& inventory = USER::Inventory();
    for (const auto& item : inventory.GetItems(CharID())) {
      AddItem(item);
      if (item->Type() == eItemType::Weapon)
        for (const auto& part : inventory.GetItems(item->Key())) AddPart(part, item->Slot());
    }
  }
  DurabilityUpdateTime = Time::Now() + WearInterval;
  BaseChar::LoadItemData();
}

void TeamChar::UpdateItemData() {
  BaseChar::UpdateItemData();
  ShowBareHandsAndFeet();
}

void TeamChar::ShowBareHandsAndFeet() {
  if (!IsEquiped(eItemType::Gloves)) UpdateGloves();
  if (!IsEquiped(eItemType::Shoes)) UpdateShoes();
}

void TeamChar::ReloadItemSprite() {
  using enum eItemType;
  constexpr std::array ShownAsSprites{Weapon, Shield, Gloves, Shoes, TuningParts, Bullet};
  for (const SharedItem& item : EquipedItems)
    if (std::ranges::count(ShownAsSprites, item->Type())) UpdateItem(item);
  UpdateLaserPoint();
  UpdateLightPoint();
  ShowBareHandsAndFeet();
  if (!IsEquiped(CharSkin)) UpdateSkinSlot();
}

void TeamChar::SetWeapon(const SharedItem& item) {
  if (IsRidingGoliath()) {
    // The walker's weapon is set once: exchange returns the old flag, so later calls change
    // nothing but the volume.
    if (!std::exchange(IsInitGoliathWeapon, true)) MainFireData->Set(item, GetMagazine());
  } else if (item && item->Slot() == CurWeaponSlot()) {
    if (MainFireData->Item != item) CancelReloadAI();
    FindWeaponParts(item);
    BaseChar::SetWeapon(item);
  }
  UpdateShotVolume();
}

void TeamChar::UpdateShotVolume() { MainFireData->SoundVolume = IsLeader() ? 1 : MemberShotVolume; }

void TeamChar::FindWeaponParts(const SharedItem& weapon) {
  const UserInventory::ItemList parts = USER::Inventory().GetItems(weapon->Key());
  // Assigning replaces the old list, so setting the same weapon twice doesn't double its parts.
  EquipedParts[weapon->Slot()].assign(parts.begin(), parts.end());
}

void TeamChar::SwapWeapon(float coolTime) {
  // The two slots are 0 and 1, so 1 - slot is the other one. The save has to change before
  // SetWeapon runs, which turns away a weapon that isn't in the current slot.
  const int before = std::exchange(UserCharData->WeaponSlot, 1 - UserCharData->WeaponSlot);
  const SharedItem oldWeapon = USER::Inventory().GetWeapon(CharID(), before);
  const SharedItem newWeapon = USER::Inventory().GetWeapon(CharID(), UserCharData->WeaponSlot);
  // Skill fire outlives the swap only between two weapons of the same subtype; an empty slot on
  // either side ends it.
  const bool isSameKind = oldWeapon && newWeapon && oldWeapon->SubType() == newWeapon->SubType();
  if (IsValidASFire() && !isSameKind) ResetASFire();

  SetWeapon(newWeapon);
  SetShield(GetItem(eItemType::Shield, CurWeaponSlot()));
  UpdateStat(false, true);
  UpdateLaserPoint();
  UpdateLightPoint();
  UpdateAnimClip();
  if (coolTime > 0) ChangeWeaponEndTime = Time::Now() + coolTime;
}

// While the leader rides, his own gear changes only in the save. The walker keeps what it has.
void TeamChar::EquipItem(SharedItem item, int slot) {
  if (!item) return;
  if (!IsRidingGoliath()) BaseChar::EquipItem(item, slot);
  USER::Inventory().Equip(item->Key(), CharID(), item->Type() == eItemType::Weapon ? slot : 0);
}

void TeamChar::UnequipItem(SharedItem item, bool update) {
  if (!item) return;
  const int slot = item->Slot();
  if (const auto owned = std::dynamic_pointer_cast<UserItemData>(item)) USER::Inventory().Unequip(owned);
  if (IsRidingGoliath()) return;
  // The save has forgotten the slot, and a second weapon would be taken for the first, with its parts and picture.
  item->Slot(slot);
  BaseChar::UnequipItem(item, update);
  item->Slot(0);
}

// Parts follow the same rule as what carries them.
void TeamChar::EquipPart(SharedItem item, int weaponSlot) {
  const auto weapon = USER::Inventory().GetWeapon(CharID(), weaponSlot);
  if (!item || !weapon) return;
  // The weapon's key stands as the owner here, and LoadItemData and FindWeaponParts look the parts
  // up by it.
  USER::Inventory().Equip(item->Key(), weapon->Key());
  if (!IsRidingGoliath()) BaseChar::EquipPart(item, weaponSlot);
}

void TeamChar::UnequipPart(SharedItem item, int weaponSlot, bool update) {
  if (const auto owned = std::dynamic_pointer_cast<UserItemData>(item)) USER::Inventory().Unequip(owned);
  if (!IsRidingGoliath()) BaseChar::UnequipPart(item, weaponSlot, update);
}

void TeamChar::UpdateShield() {
  BaseChar::UpdateShield();
  if (TeamDialog) TeamDialog->UpdateShield();
}

float TeamChar::GetBlockPoint() const { return UserCharData ? UserCharData->BlockPoint : 0; }

void TeamChar::SetBlockPoint(float value) { UserCharData->BlockPoint = value; }

void TeamChar::StartBreakShield() { NOTICE::Show(STRING::Get("TXT_DROP_SHIELD")); }

void TeamChar::DropBrokenShield(const SharedItem& shieldItem) {
  const auto owned = std::dynamic_pointer_cast<UserItemData>(shieldItem);
  UnequipItem(shieldItem, true);
  CharRTManager::Inst().UpdateRT(CharID());
  if (owned) GameUtil::DropItem(owned, Trans().Position(), true);
}

// With 0.1 for everything and 0.2 for weapons, DurabilityRateW comes to 0.3. Gear other than
// weapons wears by DurabilityRateA.
void TeamChar::UpdateDurabilityStat() {
  const float forAll = GetValue(eOptionType::DurabilityRate);
  DurabilityRateA = GetValue(eOptionType::DurabilityRateA) + forAll;
  DurabilityRateW = GetValue(eOptionType::DurabilityRateW) + forAll;
}

void TeamChar::UpdateItemDurability() {
  // A negative time turns wear off.
  if (DurabilityUpdateTime < 0 || Time::Now() < DurabilityUpdateTime) return;
  // The due time stays as it is here, so a long pause costs one interval's wear when spending
  // resumes, not one for each interval missed.
  if (IsRidingGoliath() || !GameUtil::IsSpendDurability()) return;
  DurabilityUpdateTime = Time::Now() + WearInterval;
  for (const SharedItem& item : EquipedItems) {
    const bool isWeapon = item->Type() == eItemType::Weapon;
    // A weapon or shield in the other slot is spared; gloves and shoes wear whichever slot is in
    // hand.
    const bool isStowed = (isWeapon || item->Type() == eItemType::Shield) && item->Slot() != CurWeaponSlot();
    if (!isStowed) Wear(*item, isWeapon ? DurabilityRateW : DurabilityRateA);
  }
}
