#pragma once

#include "engine/base/Enumeration.h"

// An easing says how a movement gets from 0 to 1. `OutQuad` is a tween's default.
ENUMERATION(eEase, OutQuad, InQuad, InOutQuad, Linear, InSine, OutSine, InOutSine, InQuint, OutQuint, InOutQuint)

float Eased(eEase ease, float time);
