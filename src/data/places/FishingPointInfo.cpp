/*
 * Draws a fish for a fishing point, weighted by the rates in its row.
 */
#include "data/places/FishingPointInfo.h"

#include "data/Pool.h"

TABLE(FishingPointInfo);

std::string FISHING_POINT_INFO::RandSpawnFishID(const FishingPointInfo* data) {
  return data ? DrawColumns(data->SpawnFish, &FishingPointInfo::FishColumns::Rate).ID() : "";
}
