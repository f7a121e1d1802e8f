#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/text/Times.h"
#include "data/Hooks.h"
#include "engine/base/Math.h"
#include "engine/scene/Time.h"

struct UserChar;

// What the save asks of folders that are built on it, each of which puts its answer here before the program starts.
namespace Hooks {

// combat
// What the character's maximum health is above that of its row.
inline int (*BonusHealth)(const UserChar& character) = [](const UserChar&) { return 0; };

// world
struct Standing {
  Vec3 Pos;
  bool Flip = false;
};
inline std::optional<Standing> (*FindNPC)(std::string_view npc) = [](auto) { return std::optional<Standing>(); };
inline std::string (*CurMapID)() = [] { return std::string(); };
inline void (*ShowMonologue)(std::string_view monologue,
                             const std::vector<std::string>& args) = [](auto, const std::vector<std::string>&) {};

// flow
inline int64_t (*ServerMs)() = Time::UtcMs;  // the server's clock, ms since 1970 in UTC
inline DateTime UtcNow() { return Util::MsToDateTime(ServerMs()); }
inline float (*WorldTime)() = [] { return 0.f; };  // seconds; begins anew with each start of the world
inline bool (*IsWorldRunning)() = [] { return false; };
inline bool (*IsChallengeMode)() = [] { return false; };
inline std::string (*WorldMissionID)() = [] { return std::string(); };  // the one that is played, if any
// A document from the cloud that the player has agreed to load. It is handed out once.
inline std::string (*TakeLoadedData)() = [] { return std::string(); };
inline void (*SetUserData)(std::string_view root, std::string_view path,
                           const std::string& json) = [](auto, auto, const std::string&) {};

// hud; each does nothing where its window doesn't exist
inline void (*UpdateProductAlarm)(std::string_view item) = [](auto) {};
inline void (*UpdateItem)(std::string_view item) = [](auto) {};
inline void (*UpdateGoal)() = [] {};
inline void (*UpdateTacticals)() = [] {};

// screens
inline void (*UpdateShop)() = [] {};

}  // namespace Hooks
