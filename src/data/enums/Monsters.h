#pragma once

#include "engine/base/Enumeration.h"

// These enumerations sort monsters by rank, kind and side.

ENUMERATION(eMonsterType, Normal, Elite, Boss, RealElite)
ENUMERATION(eMonsterSubType, None, Furry, Human, Wilder, Vehicle, Titan)
ENUMERATION(eMonsterCamp, None, PC, Wilder, Scavenger, APEX, Olympos, TL)
