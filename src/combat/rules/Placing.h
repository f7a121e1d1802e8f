#pragma once

#include <string_view>
#include <vector>

#include "engine/base/Enumeration.h"
#include "engine/base/Math.h"

class BaseChar;

// The tags of the areas in which something happens when the leader stands there.
ENUMERATION(eEventAreaType, None, EA_Gate, EA_Door, EA_Injury)

// Where things can stand on the map, and what is drawn in front of what.
namespace GameUtil {

// What stands lower on the screen is drawn later. Of two things side by side, the right one is.
inline int CalSortingOrder(Vec3 ground) { return RoundToInt(2 * ground.x) + RoundToInt(-100 * ground.y); }

// Moves a point out of the map's obstacles, `far` beyond their edge, and into the area.
Vec3 AdjustPos(Vec3 pos, const Rect& area, float far = 0);
// Does the same to a character, within the area where characters may appear.
void AdjustPos(BaseChar* c);
// This is `pos` itself if the leader can walk there, and otherwise the nearest place to which he can. Behind a thicket
// or a row of houses a monster could not attack, and nobody could pick up loot.
Vec2 WithinReach(Vec2 pos);
bool IsInSight(Vec2 from, Vec2 to);  // No wall or fence stands between them.

// Cuts a rectangle into `x` columns and `y` rows, and lists the cells from the upper left.
std::vector<Rect> DivideRect(const Rect& rect, int x, int y);
// Lists the parts of an area that lie left of, right of, above and below another one.
std::vector<Rect> StripsBeside(const Rect& area, const Rect& ignore);
bool ConvertEventArea(std::string_view tag, eEventAreaType& type);

}  // namespace GameUtil
