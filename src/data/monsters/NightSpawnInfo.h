#pragma once

#include "data/Accessor.h"

// This table says who comes at night: sets of steps, taken one after the other, each with a choice of monsters.
struct NightSpawnInfo : Row {
  struct MonsterColumns : Row {
    COLUMN(float, SpawnRate, "M#SpawnRate");
    COLUMN(To<"MonsterInfo">, ID, "Monster#ID");
  };

  KEY(int, Index);
  COLUMNS(Text, NightSpawnID);
  COLUMNS(Int, SpawnOrder);
  NUMBERED(1, 5, MonsterColumns, Monster);
};

class NightSpawnInfoTable final : public DataParser<NightSpawnInfo> {};

class NIGHT_SPAWN_INFO : public Accessor<NightSpawnInfoTable> {
 public:
  static bool Valid(std::string_view nightSpawnID);
  static const NightSpawnInfo* Get(std::string_view nightSpawnID, int order);
  // `Rand` gives the next monster's id, or an empty text if none comes this time. `order` moves on, and back to 1 after
  // the last step.
  static std::string Rand(std::string_view nightSpawnID, int& order);
};
