#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: the ways on after the leader has fallen.
class UIWindowGameOver : public UIWindow {};
