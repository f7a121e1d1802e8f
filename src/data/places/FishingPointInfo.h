#pragma once

#include "data/Accessor.h"

// This table says where the squad can fish, and what bites there.
struct FishingPointInfo : Row {
  struct FishColumns : Row {
    COLUMNS(To<"FishInfo">, ID);
    COLUMNS(float, Rate);
  };

  KEY(Text, FishingPointID);
  COLUMNS(float, FishingDirection);
  NUMBERED(1, 5, FishColumns, SpawnFish);
};

class FishingPointInfoTable final : public DataParser<FishingPointInfo> {};

class FISHING_POINT_INFO : public Accessor<FishingPointInfoTable> {
 public:
  // The id is empty if nothing bites.
  static std::string RandSpawnFishID(std::string_view fishingPointID) { return RandSpawnFishID(Get(fishingPointID)); }
  static std::string RandSpawnFishID(const FishingPointInfo* data);
};
