#pragma once

#include "data/OptionData.h"
#include "data/enums/Squad.h"

struct UserChar;

// The stats of characters as the save knows them, whether they are on the map or not.
namespace GameUtil {

// Adds up what all sources give the character for one stat. The sum is 0 for a character without a weapon in hand.
// With `realTime` the buffs are those of the squad member on the map, otherwise the saved ones.
float SumOption(const UserChar* c, eOptionType optionType, bool realTime);
template <class T = int>
T GetValue(const UserChar* c, eOptionType optionType, bool realTime) {
  return Rounded<T>(SumOption(c, optionType, realTime));
}

bool HasDroneSkill(eDroneSkill skill);
float SumDroneSkill(eDroneSkill skill);
template <class T>
T GetDroneSkillValue(eDroneSkill skill) {
  return Rounded<T>(SumDroneSkill(skill));
}

}  // namespace GameUtil
