/*
 * Finds the atlases of a set of tiles in one pass over the table, so an id that has no row adds
 * nothing.
 */
#include "data/zones/MapTileInfo.h"

#include <unordered_set>

#include "core/util/Collections.h"

TABLE(MapTileInfo);

std::vector<std::string> MAP_TILE_INFO::GetSCList(const std::vector<std::string>& IDList) {
  const std::unordered_set<std::string> ids(IDList.begin(), IDList.end());
  std::vector<std::string> names;
  for (const MapTileInfo& tile : Rows())
    if (ids.contains(tile.TileID())) Extension::AddConfirm(names, tile.SC());
  return names;
}
