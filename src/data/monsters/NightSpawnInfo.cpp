#include "data/monsters/NightSpawnInfo.h"

#include "core/math/Chance.h"

TABLE(NightSpawnInfo);

static const RowIndex sets(&NightSpawnInfo::NightSpawnID);

bool NIGHT_SPAWN_INFO::Valid(std::string_view nightSpawnID) { return !sets[nightSpawnID].empty(); }

const NightSpawnInfo* NIGHT_SPAWN_INFO::Get(std::string_view nightSpawnID, int order) {
  return sets.First(nightSpawnID, [&](const NightSpawnInfo& step) { return step.SpawnOrder() == order; });
}

std::string NIGHT_SPAWN_INFO::Rand(std::string_view nightSpawnID, int& order) {
  const NightSpawnInfo* step = Get(nightSpawnID, order);
  if (!step) step = Get(nightSpawnID, order = 1);
  if (!step) return {};
  ++order;
  std::vector<float> rates;
  for (const auto& monster : step->Monster) rates.push_back(monster.SpawnRate);
  return step->Monster[1 + Util::RandRate(rates)].ID();
}
