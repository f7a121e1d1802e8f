#pragma once

#include "engine/base/Enumeration.h"

// These enumerations describe the squad: who joins, how it stands and what it can do.

ENUMERATION(eGenderType, Male, Female)
ENUMERATION(eUnlockType, None, StoryStepEnd, ShopItem)
ENUMERATION(eInjuryType, None, Slightly, Seriously, Fatally, Dying)
ENUMERATION(eActiveType, Always, Follower)
ENUMERATION(eFormationType, Normal, CP)
ENUMERATION(ePositionType, Fixed, Follow)
ENUMERATION(eAniType, Normal, Crouch)
ENUMERATION(eOptionTarget, All, Leader, Follower)
ENUMERATION(eActiveCondition, None, AR, BR, SMG, DMR, SR, MG, SG, HG, Shield, Night)
ENUMERATION(eASFireType, None, Normal, Main, Throw, Loop, SpawnAirObj)
ENUMERATION(eActiveSkillType, None, AS10001, AS10002, AS10003, AS10004, AS10005, AS10006, AS10007, AS20001, AS20002,
            AS20003, AS20004, AS20005, AS20006, AS20007, AS20008, S10001, S10002, S10003)
ENUMERATION(eDroneSkill, None, Minimap, EnemyHP, RepairBigFoot, Scan, RepairTalos, InvenSlot)
