#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: the menu with the settings, the account and the way out of the game.
class UIWindowPause : public UIWindow {};
