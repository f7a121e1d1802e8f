#pragma once

#include <optional>
#include <string_view>

#include "engine/base/Enumeration.h"
#include "engine/base/Math.h"

struct ZoneInfo;

ENUMERATION(eBasecampMoveType, MoveMap, CallEmp, CallOsprey)

// A basecamp that flights lead to: the world map that it lies on, and the map of its own zone.
struct BasecampPlace {
  std::string_view MapID, ZoneDataID;
};

// Where a flight ends. Nobody flies if the map of that zone, or the NPC on it, is missing.
namespace GameUtil {

inline constexpr BasecampPlace FirstBasecamp{"1", "Zone_X11Y15"}, SecondBasecamp{"2", "Zone_KX01Y01"};
inline constexpr std::string_view CitadelMapID = "3";

// The squad is set down on the zone's landing pad itself.
std::optional<Vec3> FindLandingPad(const ZoneInfo& zone);
// In a basecamp it arrives a step in front of that NPC, which is mostly its parked aircraft.
void FlyToBasecamp(const BasecampPlace& camp, std::string_view npcID, eBasecampMoveType moveType);

}  // namespace GameUtil
