#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"

// Not built yet: a drone and its skins.
class UIWindowNPC_Drone : public UIWindowBaseNPC {};
