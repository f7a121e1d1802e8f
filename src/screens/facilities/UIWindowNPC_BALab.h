#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: the lab that improves the walkers.
class UIWindowNPC_BALab : public UIWindow {};
