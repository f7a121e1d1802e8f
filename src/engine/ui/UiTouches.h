#pragma once

#include "engine/base/Math.h"

// Brings fingers and widgets together.
namespace UiTouches {
void Frame();  // for the frame loop: hands out what the fingers did

// Whether this finger is on anything touchable. False when it isn't down.
bool OnInterface(int finger);
}  // namespace UiTouches
