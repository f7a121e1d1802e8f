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

// These hooks are what the save asks of later folders, which put their answers here before the program starts.
namespace Hooks {

// The folder `combat` answers this. `BonusHealth` is how far a character's maximum health lies above that of its row.
inline Hook<int(const UserChar& character)> BonusHealth{"BonusHealth"};

// The folder `world` answers these.
struct Standing {
  Vec3 Pos;
  bool Flip = false;
};
inline Hook<std::optional<Standing>(std::string_view npc)> FindNPC{"FindNPC"};
inline Hook<std::string()> CurMapID{"CurMapID"};
inline Hook<void(std::string_view monologue, const std::vector<std::string>& args)> ShowMonologue{"ShowMonologue"};

// The folder `flow` answers these.
inline Hook<int64_t()> ServerMs{"ServerMs", Time::UtcMs};  // This is the server's clock, in ms since 1970 in UTC.
inline DateTime UtcNow() { return Util::MsToDateTime(ServerMs()); }
inline Hook<float()> WorldTime{"WorldTime"};  // These seconds begin anew with each start of the world.
inline Hook<bool()> IsWorldRunning{"IsWorldRunning"};
inline Hook<bool()> IsChallengeMode{"IsChallengeMode"};
inline Hook<std::string()> WorldMissionID{"WorldMissionID"};  // The id is empty unless a world mission is being played.
// `TakeLoadedData` hands out, only once, the document from the cloud that the player has agreed to load.
inline Hook<std::string()> TakeLoadedData{"TakeLoadedData"};
inline Hook<void(std::string_view root, std::string_view path, const std::string& json)> SetUserData{"SetUserData"};

// The folder `hud` answers these. Each does nothing while its window doesn't exist.
inline Hook<void(std::string_view item)> UpdateProductAlarm{"UpdateProductAlarm"};
inline Hook<void(std::string_view item)> UpdateItem{"UpdateItem"};
inline Hook<void()> UpdateGoal{"UpdateGoal"};
inline Hook<void()> UpdateTacticals{"UpdateTacticals"};

// The folder `screens` answers this.
inline Hook<void()> UpdateShop{"UpdateShop"};

}  // namespace Hooks
