#pragma once

#include "engine/base/Enumeration.h"

// These are the stats that an option can change.

ENUMERATION(eOptionType, None, Scale, TargetingRange, Damage, DamageBonus, ShieldDmgRate, VehicleDmgRate, FurryDmgRate,
            HumanDmgRate, WilderDmgRate, TitanDmgRate, Health, Control, Mobility, FireMoveSpeed, Defense,
            DamageReduction, HeadShotDamage, HeadShotDefense, BlockPointMax, BlockPointDP, BlockPointRecovery, FireRate,
            ReloadSpeed, Range, ProjectileSpeed, ResistKnockBack, StatusEffectResist, EXP, RecuperativePower, Magazine,
            MagTuning, HGCoolTime, InvenSlotMax, GrenadeMax, CombatPoint, Aggro, Suppressor, StoppingPower, Piercing,
            FireFailRate, DurabilityRateW, DurabilityRateA, DurabilityRate, EliteDmgRate, SquadMaterialDrop,
            SquadFoodDrop, SquadEXP, SquadRecoveryRate, MinimapDiscovery, BulletSpendNo, BulletSpendPlus, WeaponLvBonus,
            GrenadeDmg, Broken, NPenaltydecrease, NPenaltydelete, DroneScanTime, GatheringSpeed, LowerBodyDmg,
            SquadFoodBuff, SquadBulletDrop, SkillCoolTime, Lv, WP2BPRecovery, GLDamage, GLCoolTime, AttackHeliDuration,
            BigfootDamageBonus, BigfootDefense, SquadSkillCoolTime, FindSupplies, FishingBonus, CharMobility,
            GunFireRate)
