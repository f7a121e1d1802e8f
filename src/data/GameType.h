#pragma once

#include <string_view>

#include "engine/base/Math.h"

// `GameType` holds the ids and numbers that the rules refer to.
namespace GameType {

inline constexpr Vec2 TILE_SIZE{6, 5};  // The size is in map units, before the map's own rate is applied.

inline constexpr std::string_view StartCharID = "10001";
inline constexpr std::string_view DefaultBulletID = "38001";
inline constexpr std::string_view GrenadeID = "40001";
// These are the normal and the heavy launcher shell.
inline constexpr std::string_view GL_N_ID = "40101", GL_H_ID = "40102";
inline constexpr std::string_view GL_PartGen5 = "31205";  // This launcher fires the heavy shells.
inline constexpr std::string_view RepairToolsID = "41001";

inline constexpr float GameOverRecoveryRatio = 0.5f;
inline constexpr int ServerLoadCoolTime = 60;  // minutes
inline constexpr int BrokenHP = -999999;       // This health marks a destroyed structure.

inline constexpr std::string_view NPCID_Storage = "2003", NPCID_StorageFood = "2007", NPCID_StorageAdd = "2003-1";
inline constexpr std::string_view NPCID_C17 = "3006", NPCID_Osprey = "3007", NPCID_Khalid = "4008";
inline constexpr std::string_view NPCID_ScoutDrone = "3001", NPCID_WalkerDrone = "3002";
constexpr bool IsDrone(std::string_view npcID) { return npcID == NPCID_ScoutDrone || npcID == NPCID_WalkerDrone; }
inline constexpr std::string_view NPC_MEDICALKIT = "1001", NPC_MAP = "1002", NPC_PRODUCT = "2004", NPC_BUNNY = "4002";

inline constexpr std::string_view MsgSocialLoginFail = "txt_social_aos_login_fail";

}  // namespace GameType
