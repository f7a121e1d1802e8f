#pragma once

#include "engine/base/Enumeration.h"

// How a movement gets from 0 to 1. The first is what a tween does unless told otherwise.
ENUMERATION(eEase, OutQuad, InQuad, InOutQuad, Linear, InSine, OutSine, InOutSine, InQuint, OutQuint, InOutQuint)

float Eased(eEase ease, float time);
