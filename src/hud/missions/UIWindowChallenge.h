#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: the challenges, from which the player starts one.
class UIWindowChallenge : public UIWindow {};
