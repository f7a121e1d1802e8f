#pragma once

#include "data/items/ItemCounts.h"

// `MakeCountOf` tells how many times the player's items cover these materials.
int MakeCountOf(const ItemCounts& materials);
