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
inline Hook<int(const UserChar& character)> BonusHealth{"BonusHealth"};

// world
struct Standing {
  Vec3 Pos;
  bool Flip = false;
};
inline Hook<std::optional<Standing>(std::string_view npc)> FindNPC{"FindNPC"};
inline Hook<std::string()> CurMapID{"CurMapID"};
inline Hook<void(std::string_view monologue, const std::vector<std::string>& args)> ShowMonologue{"ShowMonologue"};

// flow
inline Hook<int64_t()> ServerMs{"ServerMs", Time::UtcMs};  // the server's clock, ms since 1970 in UTC
inline DateTime UtcNow() { return Util::MsToDateTime(ServerMs()); }
inline Hook<float()> WorldTime{"WorldTime"};  // seconds; begins anew with each start of the world
inline Hook<bool()> IsWorldRunning{"IsWorldRunning"};
inline Hook<bool()> IsChallengeMode{"IsChallengeMode"};
inline Hook<std::string()> WorldMissionID{"WorldMissionID"};  // the one that is played, if any
// A document from the cloud that the player has agreed to load. It is handed out once.
inline Hook<std::string()> TakeLoadedData{"TakeLoadedData"};
inline Hook<void(std::string_view root, std::string_view path, const std::string& json)> SetUserData{"SetUserData"};

// hud; each does nothing where its window doesn't exist
inline Hook<void(std::string_view item)> UpdateProductAlarm{"UpdateProductAlarm"};
inline Hook<void(std::string_view item)> UpdateItem{"UpdateItem"};
inline Hook<void()> UpdateGoal{"UpdateGoal"};
inline Hook<void()> UpdateTacticals{"UpdateTacticals"};

// screens
inline Hook<void()> UpdateShop{"UpdateShop"};

}  // namespace Hooks
