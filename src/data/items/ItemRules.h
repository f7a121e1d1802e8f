#pragma once

#include <string>
#include <vector>

#include "data/enums/Items.h"
#include "data/enums/Slots.h"

// What follows from the kind of an item alone.
namespace GameUtil {

// The slots of a rig that show it. A weapon's hand type counts for itself, its owner's weapon's for tuning parts.
std::vector<eSlotType> GetSlotType(eItemType type, eItemSubType subType, eWeaponHandType handType, bool isMain,
                                   eWeaponHandType ownerHandType);
// False for what is no tuning part. A part that the weapon has no place for gets `None`.
bool GetPartSlotType(eItemType type, eItemSubType subType, bool isMain, eWeaponHandType ownerHandType, eSlotType& slot);

eTuningPartSlot GetSlot(eItemSubType subType, eWeaponType weaponType);
std::vector<eItemSubType> GetSubTypes(eItemType type);

bool IsGear(eItemType type);
inline bool IsEtc(eItemType type) { return !IsGear(type); }
inline bool IsTuningPossible(eItemType type) { return type == eItemType::Weapon; }
bool UseWeaponResources(eItemType type);
bool UseQuality(eItemType type);
inline bool UseQuality(eItemSubType subType) { return subType != eItemSubType::HealingTool; }
bool UseDropQuality(eItemType type);
bool UseUnequip(eItemType type, int weaponSlot);
bool IsTuningParts(eItemSubType subType);

std::string GetItemSubTypeText(eItemSubType subType);
std::string GetWeaponTypeText(eWeaponType type);  // empty for `None`

}  // namespace GameUtil
