#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"

// Not built yet: the bed.
class UIWindowNPCBed : public UIWindowBaseNPC {};
