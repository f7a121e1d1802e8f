#pragma once

#include "data/Accessor.h"

// The world missions by name. Their stages are in `WorldMissionAInfo`.
struct WorldMissionInfo : Row {
  KEY(Text, WorldMissionID);
  COLUMNS(To<"text">, WorldMissionName);
  COLUMNS(Int, Lv);
};

class WorldMissionInfoTable final : public DataParser<WorldMissionInfo> {};
class WORLD_MISSION_INFO : public Accessor<WorldMissionInfoTable> {};
