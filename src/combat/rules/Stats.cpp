/*
 * Adds up one stat of a character from everything that can change it, afresh on each call.
 * SumOption starts with the fire type and the worn equipment, and the pass over the equipment also
 * finds the weapon in hand. The ammunition, the mastery and the skills depend on that weapon, so
 * it must be known before they are added.
 */
#include "combat/rules/Stats.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Surroundings.h"
#include "data/items/ItemInfo.h"
#include "data/squad/FormationInfo.h"
#include "data/weapons/FireTypeInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "data/weapons/WeaponLvInfo.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

namespace {

// Weapon is borrowed from the inventory, so it is meant for use at once and not for keeping.
struct InHand {
  const ItemData* Weapon = nullptr;
  bool HasShield = false;
};

// Adds what the character wears to the sum, and answers what of that he holds.
InHand AddEquipment(float& sum, const UserChar& c, eOptionType optionType) {
  InHand inHand;
  for (const auto& item : USER::Inventory().GetEquipedAll(c.CharID)) {
    // An item with no durability left adds nothing, but it still counts below as held. Items that
    // don't wear out are added without that check.
    if (!ITEM_INFO::UseDurability(*item->Data()) || item->Durability() > 0) sum += item->GetValue(optionType);
    // A weapon and a shield can both be in the slot in use, so the loop goes on after a match.
    if (item->Slot() != c.WeaponSlot) continue;
    if (item->Type() == eItemType::Weapon) inHand.Weapon = item.get();
    if (item->Type() == eItemType::Shield) inHand.HasShield = true;
  }
  return inHand;
}

void AddBuffs(float& sum, const UserChar& c, eOptionType optionType, bool realTime) {
  // The two sources exclude each other. With realTime a character who isn't on the map gets no
  // buffs at all, and the saved ones don't step in.
  if (!realTime) {
    for (const auto& buff : USER::GetBuffs(c.CharID)) sum += buff->GetValue(optionType);
  } else if (const TeamChar* const member =
                 CharManager::IsValid() ? CharManager::Inst().GetTeamChar(c.CharID) : nullptr) {
    sum += member->GetBuffValue(optionType);
  }
}

void AddSkills(float& sum, const UserChar& c, eOptionType optionType, const WeaponInfo& weapon, bool hasShield) {
  sum += c.GetSkillValue(optionType, WEAPON_INFO::GetActiveCondition(weapon), false, false);
  // These come on top of the weapon's skills: with a shield in hand at night the skills are asked
  // three times.
  if (hasShield) sum += c.GetSkillValue(optionType, eActiveCondition::Shield, true, false);
  if (GameUtil::IsNight()) sum += c.GetSkillValue(optionType, eActiveCondition::Night, true, false);
}

}  // namespace

float GameUtil::SumOption(const UserChar* c, eOptionType optionType, bool realTime) {
  if (!c) return 0;
  float sum = FIRE_TYPE_INFO::GetValue(FIRE_TYPE_INFO::Get(USER::Data().FireTypeID), optionType, c->Level, c->CharID);
  const InHand inHand = AddEquipment(sum, *c, optionType);
  const WeaponInfo* const weapon = inHand.Weapon ? WEAPON_INFO::Get(inHand.Weapon->ID) : nullptr;
  // What was added so far is dropped: armour worth 5 still gives 0 when no weapon is held.
  if (!weapon) return 0;

  sum += ITEM_INFO::GetValue(ITEM_INFO::Get(inHand.Weapon->BulletID()), optionType, 0);
  AddBuffs(sum, *c, optionType, realTime);
  // Slot 1 is the leader's, and the formation's value can depend on whether the character leads.
  sum += FORMATION_INFO::GetValue(CharManager::GetFormationData(true), optionType, c->TeamSlot == 1);
  sum += WEAPON_LV_INFO::GetValue(WEAPON_LV_INFO::Get(c->GetWMLevel(weapon->MasteryID()), true), optionType);
  sum += USER::GetNPCStatValue(optionType);
  AddSkills(sum, *c, optionType, *weapon, inHand.HasShield);
  sum += USER::Data().Goal.GetOptionValue(optionType);
  if (BgManager::IsValid()) sum += BgManager::Inst().GetWeatherValue(optionType);
  return sum;
}

bool GameUtil::HasDroneSkill(eDroneSkill skill) { return USER::Data().HasDroneSkill(skill); }
float GameUtil::SumDroneSkill(eDroneSkill skill) { return USER::Data().GetDroneSkillValue<float>(skill); }
