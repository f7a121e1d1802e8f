#pragma once

#include "engine/base/Enumeration.h"

// These enumerations say how a shot leaves, flies and feels.

ENUMERATION(eFireBone, None, Root, Knee, Center, Top, BoneGun1, BoneGun2, BoneGun3, BoneGun4, Target, World, Shield)
ENUMERATION(eProjectileType, Normal, DeleteBullet, Heal, Melee, Sky, Ground)
ENUMERATION(eProjectileMoveType, Straight, Guided, Throw, Drop)
ENUMERATION(eShellType, None, ShootBounce, ShootDrop, ReloadBounce, ReloadDrop)
ENUMERATION(eVibrationType, Normal, Heavy, Soft, SmallPop3, Warning, Error)
