/*
 * Looks up map items by id; an unknown id counts as not disabled.
 */
#include "data/zones/MapItemInfo.h"

TABLE(MapItemInfo);

bool MAP_ITEM_INFO::IsDisableLow(std::string_view id) {
  const MapItemInfo* const data = Get(id);
  return data && data->DisableLow;
}
