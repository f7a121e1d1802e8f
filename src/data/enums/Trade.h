#pragma once

#include "engine/base/Enumeration.h"

// Making and buying.

ENUMERATION(eProductCondition, None, NPC, Upgrade1, Upgrade2, Upgrade3)
ENUMERATION(eShopState, None, NEW, HOT)
ENUMERATION(ePriceType, Item, AD = 2)
