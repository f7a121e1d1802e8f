#pragma once

#include "engine/base/Enumeration.h"

// These enumerations describe missions, goals, dialogues and the people in them.

ENUMERATION(eStoryStepState, None, Start, End)
ENUMERATION(eMissionType, Triger, NPCInteraction, NPCUpgrade, BCUpgrade, Sleeping, FindMember, Making, MakingItemType,
            Cooking, Disassemble, ActiveSkill, Kill, Talking, TypeKill, Exploring, Survivor, WorldMission,
            NPCUpgradeMulti, DestroyOlympus)
ENUMERATION(eGoalType, Exploring, Gathering, Kill_Wilder, KIll_Scavenger, KIll_APEX, KIll_WilderPit, KIll_OlymposHunter,
            Survivor, Production, Cooking, Upgrade_BC, Gathering_Supplies, KIll_TL, Challenge_Clear, Kill_Elite)
ENUMERATION(eRadio, None, No, Radio, Check)
ENUMERATION(eSelectType, None, Function, Dialogue, Exit)
ENUMERATION(eFunction, None, ChangeMember, BC_EmergencyKit, BC_Map, BC_Bed, BC_Campfire, BC_Storage, BC_Work,
            BC_Training, BC_Shooting, BC_Shop, BC_FoodStorage, BC_BALab, Drone_EB, Drone_BigFoot, TW_Artillery,
            TW_AttackHeli, Heli_Repair, Heli_Ride, Goliath_Repair, Goliath_Ride, Disappear, Fishing, Event_1,
            WorldMission, Update, O22_Repair, WorldMissionA, O22_Ride, C17_Ride, Heli_CD_Repair, Heli_CD_Ride,
            Spacecraft_Repair, O22_Challenge, ChallengeMode, Spacecraft_First, Spacecraft_Launch, Spacecraft_Olympus,
            Free_Upgrade, Fail)
ENUMERATION(eTLUnLock, UnLock, StoryStep, Kill)
ENUMERATION(eNPCResourceType, None, Prefab, Anim, Char)
ENUMERATION(eClassCase, None, Upper, Lower, All)
