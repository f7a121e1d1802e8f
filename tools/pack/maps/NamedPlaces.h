#pragma once

#include "tools/pack/Packer.h"

namespace Pack {

// The game's code names some maps, and NPCs and points on them. `CheckNamedPlaces` refuses maps that no longer fit it.
void CheckNamedPlaces(Packer& packer);

}  // namespace Pack
