#pragma once

#include "engine/base/Enumeration.h"

// These enumerations describe maps, what stands on them and what happens there.

ENUMERATION(eMapCategory, Normal, Citadel, Olympus)
ENUMERATION(eWorldMode, None, World, WorldMission, Challenge)
ENUMERATION(eMapFrameType, Conner, Top, Bottom, Left, Right)
ENUMERATION(eMapItemType, Field, Ground, Ceiling, Effect)
ENUMERATION(eFixWallType, None, All, Bottom)
ENUMERATION(eWeather, None, Rain, Snow, Cloud, Cloud_Snow, Dust, SandStorm, Mist, HeavyRain, HeavySnow)
ENUMERATION(eREvent, None, Supplies)
ENUMERATION(eDoorOpenType, None, Survivor, Monster, Item)
