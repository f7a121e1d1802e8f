#pragma once

#include "engine/base/FieldList.h"
#include "tools/pack/Packer.h"

// These are the steps of packing, in order; a step may refer to what earlier steps have made. A new step is a file with
// its function, and its name here.
#define PACK_STEPS Art, Fonts, Sounds, Texts, Templates, Maps, Tables

namespace Pack::Steps {
#define DECLARE_STEP(name) void name(Packer& packer);
FOR_EACH(DECLARE_STEP, PACK_STEPS)
}  // namespace Pack::Steps
