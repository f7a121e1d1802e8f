#pragma once

#include "engine/base/Enumeration.h"

// These enumerations describe making and buying.

ENUMERATION(eProductCondition, None, NPC, Upgrade1, Upgrade2, Upgrade3)
ENUMERATION(eShopState, None, NEW, HOT)
ENUMERATION(ePriceType, Item, AD = 2)
