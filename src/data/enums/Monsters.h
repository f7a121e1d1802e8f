#pragma once

#include "engine/base/Enumeration.h"

// Who is who among the others.

ENUMERATION(eMonsterType, Normal, Elite, Boss, RealElite)
ENUMERATION(eMonsterSubType, None, Furry, Human, Wilder, Vehicle, Titan)
ENUMERATION(eMonsterCamp, None, PC, Wilder, Scavenger, APEX, Olympos, TL)
