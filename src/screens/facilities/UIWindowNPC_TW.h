#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"

// Not built yet: a tactical weapon and its charges.
class UIWindowNPC_TW : public UIWindowBaseNPC {};
