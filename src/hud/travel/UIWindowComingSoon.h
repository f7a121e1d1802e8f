#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: tells that a facility has nothing to offer so far.
class UIWindowComingSoon : public UIWindow {};
