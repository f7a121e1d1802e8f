#pragma once

#include "engine/base/Enumeration.h"

// These enumerations say what an item is.

ENUMERATION(eItemType, None = -1, Weapon, Shield, Head, Body, Armor, Gloves, Shoes, Backpack, CharSkin, Skin,
            TuningParts, Bullet, Grenade, Material, CookingMaterial, Recovery, RepairTool, ETC)
ENUMERATION(eItemSubType, None = -1, AR, BR, SMG, DMR, SR, MG, SG, HG, GL, RL, Knife, Shield, Head, Body, Armor, Gloves,
            Shoes, Backpack, CharSkin, Skin, Mag, ForeGrip, Stock, LaserPointer, Light, Sight, Suppressor, MuzzleBrake,
            GrenadeLauncher, Bullet, Grenade, Material, CookingMaterial, Food, Drink, HealingTool, RepairTool, ETC)
ENUMERATION(eItemGrade, Normal, Special, Rare, Epic, Legendary, Myth, MythP, MythPP)
ENUMERATION(eTuningPartSlot, None = -1, Mag, Stock, Grip, Sight, Laser, Light, Muzzle, Bullet)
ENUMERATION(eWeaponType, None = -1, AR, BR, SMG, DMR, SR, MG, SG, HG, Grenade, Knife)
ENUMERATION(eWeaponHandType, None, Gun_1H, Gun_2H, Gun_UH, Gun_RL, Knife, Heli)
ENUMERATION(eTracerType, None, Tracer, TracerGreen, TracerBlue, TracerRed, TracerS1, TracerS2, TracerS3, TracerGrenade,
            TracerEnemy, TracerRAR, TracerRAR_E)
ENUMERATION(eStorageType, Inventory, Storage, StorageSkin, StorageFood, All)
