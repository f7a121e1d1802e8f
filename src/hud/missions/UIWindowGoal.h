#pragma once

#include "presentation/windows/UIWindow.h"

// Not built yet: the goals of the whole game, whose levels the player claims here.
class UIWindowGoal : public UIWindow {};
