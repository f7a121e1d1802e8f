#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: a picture of the whole zone, on which the player sets pins.
class UIWindowMap : public UIWindow {};
