#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: the scenes of the story that the player has seen, to be played again.
class UIWindowTimeline : public UIWindow {};
