#pragma once

#include "data/items/ItemCounts.h"

// How often the player's items suffice for something that takes these.
int MakeCountOf(const ItemCounts& materials);
