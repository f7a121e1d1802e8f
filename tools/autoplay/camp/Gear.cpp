/*
 * Puts a number on how much an item would help each member of the squad, and sorts the inventory
 * by it. Weapons are compared by damage over time, parts by grade and worn gear by its options,
 * all as rough shares of strength, so that the results can be weighed against each other.
 * Everything is worked out anew from the save data on each call.
 */
#include "tools/autoplay/camp/Gear.h"

#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/weapons/WeaponInfo.h"
#include "save/facade/USER.h"
#include "tools/autoplay/body/See.h"
#include "units/squad/TeamChar.h"

namespace Autoplay {

namespace {

constexpr float UpgradeWorth = 0.03f, LeastGain = 0.004f;

// The options of an item are summed as shares of a member's strength.
float WorthOfOptions(const ItemInfo& item, int quality, int upgrade) {
  // Values below 1 are taken as shares and halved, so 0.1 gives 0.05. Larger ones are flat
  // amounts: 5 more bag places give 5 / 100 = 0.05, and 50 of anything else 50 / 1000 = 0.05.
  float worth = 0;
  for (const OptionData& option : ITEM_INFO::GetOptions(item, quality, upgrade)) {
    const float size = std::abs(option.Value);
    worth += size < 1 ? size / 2 : option.OptionType == eOptionType::InvenSlotMax ? size / 100 : size / 1000;
  }
  return worth;
}

// Each upgrade adds 3 percent. Damage 100 at upgrade 2 with a `FireRate` of 0.5 comes to 100 *
// 1.06 / 0.5 = 212, so a smaller `FireRate` is better.
float DamageOf(const ItemInfo& gun, int quality, int upgrade) {
  const WeaponInfo& row = *WEAPON_INFO::Get(gun.ItemID());
  return static_cast<float>(row.DamageQ(quality)) * (1 + UpgradeWorth * static_cast<float>(upgrade)) / row.FireRate;
}

// A result of 212 against 200 is a gain of 0.06. A worse weapon gives a negative one.
float GainOfWeapon(const UserItemData& held, const ItemInfo& item, int quality, int upgrade) {
  if (item.ItemSubType != held.SubType()) return 0;
  return DamageOf(item, quality, upgrade) / DamageOf(*held.Data(), held.Quality(), held.Upgrade()) - 1;
}

// Each grade above the fitted part is worth 0.01, and an empty slot counts as grade 0.
float GainOfPart(const UserItemData& gun, const ItemInfo& item) {
  const WeaponInfo& row = *WEAPON_INFO::Get(gun.ID);
  const bool isLamp = item.ItemSubType == eItemSubType::Light;
  if (ITEM_INFO::IsBullet(item) || !WEAPON_INFO::IsPossibleTuning(row, item.ItemSubType) ||
      (isLamp && row.WeaponType == eWeaponType::HG))
    return 0;
  const auto fitted = USER::Inventory().GetPart(gun.Key(), GameUtil::GetSlot(item.ItemSubType, row.WeaponType));
  return 0.01f * static_cast<float>(item.ItemGrade() - (fitted ? fitted->Data()->ItemGrade() : 0));
}

// The range check relies on the order of `eItemType`, with all worn gear between `Shield` and
// `Backpack`. Each member must hold a weapon in the first slot, since it is dereferenced for every
// kind of item.
float Gain(const TeamChar& member, const ItemInfo& item, int quality, int upgrade) {
  const auto gun = Gear::WeaponOf(member);
  if (ITEM_INFO::IsWeapon(item)) return GainOfWeapon(*gun, item, quality, upgrade);
  if (ITEM_INFO::IsTuningParts(item)) return GainOfPart(*gun, item);
  if (item.ItemType < eItemType::Shield || item.ItemType > eItemType::Backpack) return 0;
  if (item.ItemType == eItemType::Shield && gun->SubType() != eItemSubType::HG) return 0;
  const auto worn = USER::Inventory().GetPart(member.CharID(), item.ItemSubType);
  return WorthOfOptions(item, quality, upgrade) -
         (worn ? WorthOfOptions(*worn->Data(), worn->Quality(), worn->Upgrade()) : 0);
}

}  // namespace

// If nobody gains more than 0.004, `Member` is null but `Gain` still says 0.004, so ask `Member`
// whether the item is of use. On a tie the earlier member gets it.
Gear::Use Gear::BestUse(const ItemInfo& item, int quality, int upgrade) {
  Use best{nullptr, LeastGain};
  for (TeamChar* const member : See::Squad())
    if (const float gain = Gain(*member, item, quality, upgrade); gain > best.Gain) best = {member, gain};
  return best;
}

Gear::Use Gear::BestUse(const UserItemData& item) { return BestUse(*item.Data(), item.Quality(), item.Upgrade()); }

Saved<UserItemData> Gear::WeaponOf(const TeamChar& member) { return USER::Inventory().GetWeapon(member.CharID(), 0); }

std::vector<Saved<UserItemData>> Gear::Worn() {
  std::vector<Saved<UserItemData>> items;
  for (const TeamChar* const member : See::Squad())
    std::ranges::copy(USER::Inventory().GetItems(member->CharID()), std::back_inserter(items));
  return items;
}

// This edits a copy of the list, and the inventory itself stays as it is.
std::vector<Saved<UserItemData>> Gear::InBag() {
  auto items = USER::Inventory().Datas;
  std::erase_if(items, [](const auto& item) { return !item->IsShowInventory(); });
  return items;
}

std::vector<Saved<UserItemData>> Gear::Spare() {
  auto items = InBag();
  std::erase_if(items, [](const auto& item) { return !GameUtil::IsGear(item->Type()) || BestUse(*item).Member; });
  return items;
}

}  // namespace Autoplay
