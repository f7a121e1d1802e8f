#pragma once

#include "core/Hook.h"
#include "data/enums/Options.h"

// These hooks are what the records of fights ask of the characters and the squad, which are built on them and answer
// here.
namespace Hooks {

// `TeamValue` adds up a stat over all members; with `includeDrone`, the skins of their drones count too.
inline Hook<float(eOptionType type, bool includeDrone)> TeamValue{"TeamValue"};
inline Hook<int()> TeamGLCount{"TeamGLCount"};  // This counts the members with a grenade launcher in hand.

}  // namespace Hooks
