#pragma once

#include "combat/rules/Surroundings.h"
#include "save/combat/GameData.h"

// Things fly and burst more slowly in orbit. This answers the given factor there, and 1 on every other map.
inline float MapSpeed(float GameData::* onOlympus) {
  return GameUtil::ConfirmMapCategory(eMapCategory::Olympus) ? GameData::Inst().*onOlympus : 1;
}
