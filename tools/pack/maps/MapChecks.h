#pragma once

#include "tools/pack/tables/Checks.h"

namespace Pack {

// Refuses what no map shows by itself: names that the tables lack, gates without a way back, and zones that ask for
// more exploring than their map allows.
void CheckMaps(Packer& packer, const Tables& tables);

}  // namespace Pack
