/*
 * Walks through a set's steps in order and draws one monster from each. The caller keeps the
 * position.
 */
#include "data/monsters/NightSpawnInfo.h"

#include "data/Pool.h"

TABLE(NightSpawnInfo);

static const RowIndex sets(&NightSpawnInfo::NightSpawnID);

bool NIGHT_SPAWN_INFO::Valid(std::string_view nightSpawnID) { return !sets[nightSpawnID].empty(); }

const NightSpawnInfo* NIGHT_SPAWN_INFO::Get(std::string_view nightSpawnID, int order) {
  return sets.First(nightSpawnID, [&](const NightSpawnInfo& step) { return step.SpawnOrder() == order; });
}

std::string NIGHT_SPAWN_INFO::Rand(std::string_view nightSpawnID, int& order) {
  const NightSpawnInfo* step = Get(nightSpawnID, order);
  // The position starts over here. After steps 1 to 3, an order of 4 plays step 1 and leaves 2.
  if (!step) step = Get(nightSpawnID, order = 1);
  if (!step) return {};
  ++order;
  return DrawColumns(step->Monster, &NightSpawnInfo::MonsterColumns::SpawnRate).ID();
}
