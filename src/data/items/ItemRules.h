#pragma once

#include <string>
#include <vector>

#include "data/enums/Items.h"
#include "data/enums/Slots.h"

// These rules depend only on an item's kind.
namespace GameUtil {

// `GetSlotType` lists the slots of a rig that show an item. `handType` counts for a weapon, and `ownerHandType`, that
// of the weapon it is fitted into, for a tuning part.
std::vector<eSlotType> GetSlotType(eItemType type, eItemSubType subType, eWeaponHandType handType, bool isMain,
                                   eWeaponHandType ownerHandType);
// `GetPartSlotType` is false for an item that is no tuning part. A part that the weapon has no place for gets `None`.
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
inline bool IsFood(eItemSubType subType) { return subType == eItemSubType::Food || subType == eItemSubType::Drink; }
inline bool IsSkin(eItemType type) { return type == eItemType::CharSkin || type == eItemType::Skin; }

std::string GetItemSubTypeText(eItemSubType subType);
std::string GetWeaponTypeText(eWeaponType type);  // `None` gives an empty text.

}  // namespace GameUtil
