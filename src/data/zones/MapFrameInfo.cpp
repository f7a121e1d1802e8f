/*
 * Finds the pieces of a map border by group, and within the group by type and index. One index
 * over `Group` serves these lookups, while `GetFrameType` goes by the key.
 */
#include "data/zones/MapFrameInfo.h"

TABLE(MapFrameInfo);

static const RowIndex byGroup(&MapFrameInfo::Group);

const MapFrameInfo* MAP_FRAME_INFO::Get(std::string_view group, eMapFrameType type) {
  // Several rows can share a type and differ in `Index`; this takes the first match whatever its
  // index.
  return byGroup.First(group, [&](const MapFrameInfo& row) { return row.MapFrameType == type; });
}

const MapFrameInfo* MAP_FRAME_INFO::Get(std::string_view group, eMapFrameType type, int index) {
  return byGroup.First(group,
                       [&](const MapFrameInfo& row) { return row.MapFrameType == type && row.Index() == index; });
}

const MAP_FRAME_INFO::List& MAP_FRAME_INFO::GetByGroup(std::string_view group) { return byGroup[group]; }

std::string MAP_FRAME_INFO::GetFrameID(std::string_view group, eMapFrameType type) {
  const MapFrameInfo* const data = Get(group, type);
  return data ? data->FrameID() : "";
}

eMapFrameType MAP_FRAME_INFO::GetFrameType(std::string_view frameID) {
  const MapFrameInfo* const data = Get(frameID);
  // An id without a row also gives `Conner`, so the result does not prove that the frame exists.
  return data ? data->MapFrameType : eMapFrameType::Conner;
}
