#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/enums/Maps.h"
#include "save/map/GateNode.h"

class BaseObject;

// Where the squad is, at what time of day, and which way leads on from there.
namespace GameUtil {

eMapCategory CurMapCategory();
inline bool ConfirmMapCategory(eMapCategory category) { return CurMapCategory() == category; }

// Without a map it is day.
bool IsDay();
bool IsNight();
bool EnabledNightGear();
bool IsActiveNightVision();

bool HasMapIcon(const BaseObject* obj);

// Lists the zones in the order in which the search visited them, the goal last. The list is empty without a route.
std::vector<GateNode> PathfindGate(std::string_view from, std::string_view to);
// Answers the next zone on the way, or an empty id without a route.
std::string GetLinkPathfindGate(std::string_view from, std::string_view to);

}  // namespace GameUtil
