#pragma once

#include "engine/base/Enumeration.h"

// These enumerations say what a clip is for, and which figures have it.

ENUMERATION(eAnimCategory, None, Player, Mob, Mob_Idle, Mob_Gun, Mob_Atk, Wilder, SV, Gun_2H, Gun_1HP, Gun_1H, Gun_UH,
            Gun_1HW, Gun_RL, Knife_2M, Heli, Mob_MrX)
ENUMERATION(eAnimClipType, None, Gathering_C_End, Gathering_C_Loop, Helicopter_Rope, Change_01, Change_02, Reload_01,
            Reload_02, Reload_03, Reload_04, Reload_05, Reload_06, Reload_07, Reload_RL, Stun, Throw, Walkie_Talkie,
            Injury, Dying, C_Change_01, C_Change_02, C_Reload_01, C_Reload_02, C_Reload_03, C_Reload_04, C_Reload_05,
            C_Stun, C_Throw, C_Walkie_Talkie, Aim, Block, Die_01, Die_02, Die_03, Die_04, Die_11, Dmg_01, Dmg_02,
            Dmg_03, Dmg_04, Idle, Idle_NC, Idle_NC_R1, Idle_NC_R2, Idle_NC_R3, Run, Backmove, SDmg_01, SDmg_02, SDmg_03,
            ShieldBreak_Loop, ShieldBreak_Start, Shoot, Shoot_F, Shoot_GL, Shoot_NoAim, Surprise, C_Aim, C_Block,
            C_Dmg_01, C_Dmg_02, C_Dmg_03, C_Dmg_04, C_Idle, C_Run, C_ShieldBreak_Loop, C_ShieldBreak_Start, C_Shoot,
            C_Shoot_F, C_Shoot_NoAim, C_Surprise, Fishing_Start, Fishing_StandBy, Fishing_Bite, Fishing_Bite_Action,
            Fishing_Fail, Fishing_Success, Atk2, Atk3, Atk4, Atk5, Atk6, Atk7, Atk8, Spawn, AttackStart, Front_Roll,
            Back_Roll, Explo_Evade, Help, Provoke_01, Provoke_02, Reload_01_Fail, Reload_02_Fail, Reload_03_Fail,
            Reload_04_Fail, Reload_05_Fail, Skill01_2H, Idle_Night, Run_Night, NightStart, UseItem_01, UseItem_02,
            UseItem_03, UseItem_04, UseItem_05, UseItem_06, UseItem_07, C_UseItem_01, C_UseItem_02, C_UseItem_03,
            C_UseItem_04, C_UseItem_05, C_UseItem_06, C_UseItem_07, ActiveSkill_01, ActiveSkill_02, ActiveSkill_03,
            Damaged, Action_01, Action_02, Action_03, Action_04, Action_05, Action_06, Action_07, Action_08, Action_09,
            Action_10)
