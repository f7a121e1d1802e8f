#include "data/places/FishingPointInfo.h"

#include "core/math/Chance.h"

TABLE(FishingPointInfo);

std::string FISHING_POINT_INFO::RandSpawnFishID(const FishingPointInfo* data) {
  if (!data) return {};
  std::vector<float> rates;
  for (const auto& fish : data->SpawnFish) rates.push_back(fish.Rate);
  return data->SpawnFish[1 + Util::RandRate(rates)].ID();
}
