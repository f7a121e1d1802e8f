#pragma once

#include "tools/pack/tables/Checks.h"

namespace Pack {

// `CheckMaps` refuses faults that no single map shows: names that the tables lack, gates without a way back, and zones
// that ask for more exploring than their map allows.
void CheckMaps(Packer& packer, const Tables& tables);

}  // namespace Pack
