#pragma once

#include "engine/base/Enumeration.h"

// A slot is a place where a rig can wear something.

ENUMERATION(eSlotType, None, Head_Normal, Head_Helmet, Scope_On, Scope_Off, Helmet, Eye_Patch_L, Eye_Patch_R, Gun_1H,
            Gun_1H_Mag, Gun_1H_Grip, Gun_1H_Stock, Gun_1H_Laser, Gun_1H_Light, Gun_1H_Sight, Gun_1H_Muzzle, Gun_1H_S,
            Gun_1H_S_Mag, Gun_1H_S_Grip, Gun_1H_S_Stock, Gun_1H_S_Laser, Gun_1H_S_Light, Gun_1H_S_Sight,
            Gun_1H_S_Muzzle, Gun_2H, Gun_2H_Mag, Gun_2H_Grip, Gun_2H_GL, Gun_2H_Stock, Gun_2H_Laser, Gun_2H_Light,
            Gun_2H_Sight, Gun_2H_Muzzle, Gun_2H_S, Gun_2H_S_Mag, Gun_2H_S_Grip, Gun_2H_S_GL, Gun_2H_S_Stock,
            Gun_2H_S_Laser, Gun_2H_S_Light, Gun_2H_S_Sight, Gun_2H_S_Muzzle, Gun_UH, Gun_UH_Mag, Gun_UH_Laser,
            Gun_UH_Light, Gun_UH_Muzzle, Gun_RL, Radio, Radio2, Knife_R, Knife_L, Head_Day, Head_Night, Backpack, Gear,
            Shield, Pouch, Holster, HolsterHG, L_Foot, R_Foot, L_Hand, R_Hand, R_Finger, UH_Hand, GL_Hand, GL_Finger)
