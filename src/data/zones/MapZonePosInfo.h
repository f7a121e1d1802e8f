#pragma once

#include "data/Accessor.h"

// This table says where the zones lie on their world map. The rows of the grid count upwards.
struct MapZonePosInfo : Row {
  KEY(int, Index);
  COLUMNS(To<"MapInfo">, MapID);
  COLUMNS(Int, MapPosX, MapPosY);
  COLUMNS(To<"ZoneInfo">, ZoneID);
};

class MapZonePosInfoTable final : public DataParser<MapZonePosInfo> {};

class MAP_ZONE_POS_INFO : public Accessor<MapZonePosInfoTable> {
 public:
  using List = std::vector<const MapZonePosInfo*>;

  static const List& Get(std::string_view mapID);
  static const MapZonePosInfo* Get(std::string_view mapID, std::string_view zoneID);
  static const MapZonePosInfo* GetByZoneID(std::string_view zoneID);
  static std::string GetMapID(std::string_view zoneID);  // The id is empty for a zone that lies on no map.

  // `GetLinks` gives the zones above, below, left and right of a zone, in this order.
  static List GetLinks(const MapZonePosInfo& data);
  // The distance is measured along the grid.
  static float GetPathLineValue(const MapZonePosInfo& from, const MapZonePosInfo& to);
  static float GetStraightLineValue(const MapZonePosInfo& from, const MapZonePosInfo& to);
};
