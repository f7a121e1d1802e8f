#pragma once

#include "core/object/PersistentSingleton.h"

// What the squad hasn't seen yet of the map it is on.
class FogManager : public PersistentSingleton<FogManager> {};
