/*
 * Answers questions that need only an item's kind: which rig slots show it, where a tuning part is
 * fitted, which sub-types belong to a type, and which type-wide rules hold. Weapon slots come from
 * a switch on the hand type, tuning part slots from one of three tables, and the other types have
 * fixed lists. The functions share no changing state, so they can be called in any order. Several
 * answers treat enum values as ranges or match names between two enums, so the order and spelling
 * of the enumerators are part of these rules.
 */
#include "data/items/ItemRules.h"

#include <span>

#include "core/text/STRING.h"
#include "engine/base/Text.h"

namespace {

using enum eSlotType;

struct PartSlot {
  eItemSubType Part;
  eSlotType Main, Second;  // on the weapon in hand, and on the other one
};

// `Suppressor` and `MuzzleBrake` lead to the same muzzle slots. `GrenadeLauncher` has no row here,
// so on a one-handed weapon it ends up with `None`.
constexpr PartSlot OneHanded[] = {
    {eItemSubType::Mag, Gun_1H_Mag, Gun_1H_S_Mag},
    {eItemSubType::ForeGrip, Gun_1H_Grip, Gun_1H_S_Grip},
    {eItemSubType::Stock, Gun_1H_Stock, Gun_1H_S_Stock},
    {eItemSubType::LaserPointer, Gun_1H_Laser, Gun_1H_S_Laser},
    {eItemSubType::Light, Gun_1H_Light, Gun_1H_S_Light},
    {eItemSubType::Sight, Gun_1H_Sight, Gun_1H_S_Sight},
    {eItemSubType::Suppressor, Gun_1H_Muzzle, Gun_1H_S_Muzzle},
    {eItemSubType::MuzzleBrake, Gun_1H_Muzzle, Gun_1H_S_Muzzle},
};
constexpr PartSlot TwoHanded[] = {
    {eItemSubType::Mag, Gun_2H_Mag, Gun_2H_Mag},
    {eItemSubType::ForeGrip, Gun_2H_Grip, Gun_2H_S_Grip},
    {eItemSubType::Stock, Gun_2H_Stock, Gun_2H_S_Stock},
    {eItemSubType::LaserPointer, Gun_2H_Laser, Gun_2H_S_Laser},
    {eItemSubType::Light, Gun_2H_Light, Gun_2H_S_Light},
    {eItemSubType::Sight, Gun_2H_Sight, Gun_2H_S_Sight},
    {eItemSubType::GrenadeLauncher, Gun_2H_GL, Gun_2H_S_GL},
    {eItemSubType::Suppressor, Gun_2H_Muzzle, Gun_2H_S_Muzzle},
    {eItemSubType::MuzzleBrake, Gun_2H_Muzzle, Gun_2H_S_Muzzle},
};
// Both columns are equal because this kind of weapon has a single set of slots, just as
// `WeaponSlots` gives `Gun_UH` whatever `isMain` says.
constexpr PartSlot Underhand[] = {
    {eItemSubType::Mag, Gun_UH_Mag, Gun_UH_Mag},
    {eItemSubType::LaserPointer, Gun_UH_Laser, Gun_UH_Laser},
    {eItemSubType::Light, Gun_UH_Light, Gun_UH_Light},
    {eItemSubType::Suppressor, Gun_UH_Muzzle, Gun_UH_Muzzle},
    {eItemSubType::MuzzleBrake, Gun_UH_Muzzle, Gun_UH_Muzzle},
};

// The spans refer to constant arrays that live as long as the program, so they stay valid after
// the return. A hand type without a table gives an empty span, which leaves the caller's loop with
// nothing to match.
std::span<const PartSlot> PartsOf(eWeaponHandType handType) {
  switch (handType) {
    case eWeaponHandType::Gun_1H:
      return OneHanded;
    case eWeaponHandType::Gun_2H:
      return TwoHanded;
    case eWeaponHandType::Gun_UH:
      return Underhand;
    default:
      return {};
  }
}

// `isMain` counts only for one-handed and two-handed guns. A knife fills two slots at once.
std::vector<eSlotType> WeaponSlots(eWeaponHandType handType, bool isMain) {
  switch (handType) {
    case eWeaponHandType::Gun_1H:
      return {isMain ? Gun_1H : Gun_1H_S};
    case eWeaponHandType::Gun_2H:
      return {isMain ? Gun_2H : Gun_2H_S};
    case eWeaponHandType::Gun_UH:
      return {Gun_UH};
    case eWeaponHandType::Gun_RL:
      return {Gun_RL};
    case eWeaponHandType::Knife:
      return {Knife_L, Knife_R};
    default:
      return {};
  }
}

// The sub-types between two, both included.
std::vector<eItemSubType> Span(eItemSubType first, eItemSubType last) {
  std::vector<eItemSubType> types;
  // The loop steps through the underlying numbers, so each number between the bounds has to be a
  // real sub-type. One inserted between them in the enum joins the list by itself.
  for (int type = static_cast<int>(first); type <= static_cast<int>(last); ++type) types.push_back(eItemSubType{type});
  return types;
}

}  // namespace

std::vector<eSlotType> GameUtil::GetSlotType(eItemType type, eItemSubType subType, eWeaponHandType handType,
                                             bool isMain, eWeaponHandType ownerHandType) {
  switch (type) {
    case eItemType::Weapon:
      return WeaponSlots(handType, isMain);
    case eItemType::Shield:
      return {Shield};
    case eItemType::Head:
      return {Scope_On, Scope_Off, Helmet};
    case eItemType::Armor:
      return {Gear};
    case eItemType::Gloves:
      return {L_Hand, R_Hand, R_Finger, UH_Hand, GL_Hand, GL_Finger};
    case eItemType::Shoes:
      return {L_Foot, R_Foot};
    case eItemType::Backpack:
      return {Backpack};
    case eItemType::TuningParts: {
      eSlotType slot;
      // The result can be ignored, since the type is already known and `slot` is set on each path.
      // A part without a place gives a list that holds `None`, not an empty list: a
      // `GrenadeLauncher` for `Gun_1H` gives {None}.
      GetPartSlotType(type, subType, isMain, ownerHandType, slot);
      return {slot};
    }
    default:
      return {};
  }
}

bool GameUtil::GetPartSlotType(eItemType type, eItemSubType subType, bool isMain, eWeaponHandType ownerHandType,
                               eSlotType& slot) {
  // This comes before the type check so that the caller's variable has a defined value even when
  // the result is false.
  slot = None;
  if (type != eItemType::TuningParts) return false;
  // No break is needed, because a sub-type has at most one row in each table. A `ForeGrip` on a
  // `Gun_2H` that is not the main weapon gets `Gun_2H_S_Grip`.
  for (const PartSlot& part : PartsOf(ownerHandType))
    if (part.Part == subType) slot = isMain ? part.Main : part.Second;
  return true;
}

eTuningPartSlot GameUtil::GetSlot(eItemSubType subType, eWeaponType weaponType) {
  switch (subType) {
    case eItemSubType::Mag:
      return eTuningPartSlot::Mag;
    case eItemSubType::Stock:
      return eTuningPartSlot::Stock;
    // These two compete for one fitting place, although `GetPartSlotType` shows them in separate
    // slots on a two-handed weapon.
    case eItemSubType::ForeGrip:
    case eItemSubType::GrenadeLauncher:
      return eTuningPartSlot::Grip;
    case eItemSubType::Sight:
      return eTuningPartSlot::Sight;
    case eItemSubType::LaserPointer:
      return eTuningPartSlot::Laser;
    case eItemSubType::Light:  // a handgun has one rail for both
      return weaponType == eWeaponType::HG ? eTuningPartSlot::Laser : eTuningPartSlot::Light;
    case eItemSubType::Suppressor:
    case eItemSubType::MuzzleBrake:
      return eTuningPartSlot::Muzzle;
    case eItemSubType::Bullet:
      return eTuningPartSlot::Bullet;
    default:
      return eTuningPartSlot::None;
  }
}

std::vector<eItemSubType> GameUtil::GetSubTypes(eItemType type) {
  switch (type) {
    case eItemType::None:
      return {};
    case eItemType::Weapon:
      return Span(eItemSubType::AR, eItemSubType::HG);
    case eItemType::TuningParts:
      return Span(eItemSubType::Mag, eItemSubType::Bullet);
    case eItemType::Recovery:
      return Span(eItemSubType::Food, eItemSubType::HealingTool);
    default:
      // The remaining types stand for a single sub-type, found by its name. A type that gets here
      // needs a sub-type spelled exactly alike; otherwise it needs a case of its own above.
      return {*ValueOf<eItemSubType>(NameOf(type))};
  }
}

// A type placed between these two in the enum becomes gear, and `IsEtc` turns false for it.
bool GameUtil::IsGear(eItemType type) { return type >= eItemType::Weapon && type <= eItemType::TuningParts; }

bool GameUtil::UseWeaponResources(eItemType type) {
  return type == eItemType::Weapon || type == eItemType::Shield || type == eItemType::TuningParts;
}

// `Recovery` items have a quality that counts, but they are not among those found in different
// qualities.
bool GameUtil::UseQuality(eItemType type) { return UseDropQuality(type) || type == eItemType::Recovery; }

bool GameUtil::UseDropQuality(eItemType type) { return type >= eItemType::Weapon && type <= eItemType::Skin; }

bool GameUtil::UseUnequip(eItemType type, int weaponSlot) {
  // A weapon passes only in slot 1, so slot 0 gives false. For other types the slot number is
  // ignored.
  return type == eItemType::Weapon ? weaponSlot == 1 : IsGear(type);
}

bool GameUtil::IsTuningParts(eItemSubType subType) {
  // `GetSubTypes` uses the same two bounds for `TuningParts`, so a change to the range belongs in
  // both places.
  return subType >= eItemSubType::Mag && subType <= eItemSubType::Bullet;
}

std::string GameUtil::GetItemSubTypeText(eItemSubType subType) {
  // The text key is built from the enumerator's name: `Mag` looks up TXT_ITEMSUBTYPE_MAG. Renaming
  // a sub-type therefore needs a matching text key.
  return STRING::Get(Format("TXT_ITEMSUBTYPE_{0}", ToUpper(NameOf(subType))));
}

std::string GameUtil::GetWeaponTypeText(eWeaponType type) {
  if (type == eWeaponType::None) return {};
  // The weapon type is turned into the sub-type of the same name, so `HG` looks up
  // TXT_ITEMSUBTYPE_HG. Each weapon type except `None` needs such a twin.
  return GetItemSubTypeText(*ValueOf<eItemSubType>(NameOf(type)));
}
