#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"

// Not built yet: a facility that makes the squad stronger.
class UIWindowNPC_StatObject : public UIWindowBaseNPC {};
