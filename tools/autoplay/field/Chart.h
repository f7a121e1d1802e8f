#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

struct MapData;
struct MonsterInfo;
struct ZoneInfo;

// What the player knows of maps that he doesn't stand on, from their records and from his progress.
namespace Autoplay::Chart {

using MapTest = std::function<bool(const MapData&)>;
using FoeTest = std::function<bool(const MonsterInfo&)>;

const ZoneInfo* ZoneOf(std::string_view mapID);  // A room has the zone that it lies in.
std::string WorldOf(std::string_view mapID);     // This is the world map on which it lies, if any.

// These are the maps that open gates lead to, the nearest first, beginning with `from` itself.
std::vector<std::string> OnFoot(const std::string& from);
std::string NextOnFoot(const std::string& from, const std::string& to);  // The answer is empty if there is no way.
// These are the maps that the squad can walk or fly to, without world missions and challenges.
std::vector<std::string> InReach();
std::string Nearest(const MapTest& fits);  // The answer is empty if no map in reach fits.

bool HasNPC(std::string_view mapID, std::string_view npcID);
bool HasNews(std::string_view npcID);  // A first talk with him would move the story on or deliver a letter.
bool IsSearched(const MapData& map, int64_t findKey);
bool IsOpened(const MapData& map, int64_t doorKey);
bool HidesSurvivor(const MapData& map);
// This sums `worth` over the foes of the map that are alive today, or else over those that will be tomorrow.
float SumOfFoes(const MapData& map, const std::function<float(const MonsterInfo&)>& worth, bool today);

}  // namespace Autoplay::Chart
