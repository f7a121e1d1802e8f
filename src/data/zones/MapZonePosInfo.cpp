/*
 * Tells where zones lie on their world map and which of them touch, from two indexes over the same
 * rows, one by map and one by zone. Links and distances all come from the grid offset between two
 * rows.
 */
#include "data/zones/MapZonePosInfo.h"

TABLE(MapZonePosInfo);

namespace {

const RowIndex byMap(&MapZonePosInfo::MapID);
const RowIndex byZone(&MapZonePosInfo::ZoneID);

Vec2 Between(const MapZonePosInfo& from, const MapZonePosInfo& to) {
  return {static_cast<float>(to.MapPosX() - from.MapPosX()), static_cast<float>(to.MapPosY() - from.MapPosY())};
}

}  // namespace

const MAP_ZONE_POS_INFO::List& MAP_ZONE_POS_INFO::Get(std::string_view mapID) { return byMap[mapID]; }

const MapZonePosInfo* MAP_ZONE_POS_INFO::Get(std::string_view mapID, std::string_view zoneID) {
  return byZone.First(zoneID, [&](const MapZonePosInfo& row) { return row.MapID == mapID; });
}

const MapZonePosInfo* MAP_ZONE_POS_INFO::GetByZoneID(std::string_view zoneID) { return byZone.First(zoneID); }

std::string MAP_ZONE_POS_INFO::GetMapID(std::string_view zoneID) {
  const MapZonePosInfo* const data = GetByZoneID(zoneID);
  return data ? data->MapID() : "";
}

MAP_ZONE_POS_INFO::List MAP_ZONE_POS_INFO::GetLinks(const MapZonePosInfo& data) {
  List links;
  // A zone at (2, 3) looks for (2, 4), (2, 2), (1, 3) and (3, 3) on its own map. A side without a
  // zone is skipped, so the place in the list doesn't tell the side.
  for (const Vec2 side : {Vec2(0, 1), Vec2(0, -1), Vec2(-1, 0), Vec2(1, 0)})
    if (const auto* link = byMap.First(data.MapID(), [&](const auto& row) { return Between(data, row) == side; }))
      links.push_back(link);
  return links;
}

// From (1, 1) to (3, 4) this gives 2 + 3 = 5, while the straight line gives about 3.61.
float MAP_ZONE_POS_INFO::GetPathLineValue(const MapZonePosInfo& from, const MapZonePosInfo& to) {
  const Vec2 way = Between(from, to);
  return std::abs(way.x) + std::abs(way.y);
}

float MAP_ZONE_POS_INFO::GetStraightLineValue(const MapZonePosInfo& from, const MapZonePosInfo& to) {
  return Between(from, to).Length();
}
