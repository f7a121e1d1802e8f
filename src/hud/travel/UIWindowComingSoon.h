#pragma once

#include "presentation/windows/UIWindow.h"

// This window tells that a facility has nothing to offer so far.
class UIWindowComingSoon : public UIWindow {};
