/*
 * Tells the category of a map, which is `Normal` when the id has no row.
 */
#include "data/zones/MapInfo.h"

TABLE(MapInfo);

eMapCategory MAP_INFO::GetMapCategory(std::string_view mapID) {
  const MapInfo* const data = Get(mapID);
  return data ? data->MapCategory : eMapCategory::Normal;
}
