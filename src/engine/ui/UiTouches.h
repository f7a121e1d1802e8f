#pragma once

#include "engine/base/Math.h"

// `UiTouches` passes what fingers do on to the widgets under them.
namespace UiTouches {
void Frame();  // The frame loop calls this once a frame.

// `OnInterface` tells whether this finger is down on anything touchable.
bool OnInterface(int finger);
}  // namespace UiTouches
