#pragma once

#include "data/Accessor.h"

// This table names the world missions. Their stages are in `WorldMissionAInfo`.
struct WorldMissionInfo : Row {
  KEY(Text, WorldMissionID);
  COLUMNS(To<"text">, WorldMissionName);
  COLUMNS(Int, Lv);
};

class WorldMissionInfoTable final : public DataParser<WorldMissionInfo> {};
class WORLD_MISSION_INFO : public Accessor<WorldMissionInfoTable> {};
