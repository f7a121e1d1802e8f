#pragma once

#include "engine/base/Math.h"

class BaseChar;

namespace GameUtil {

// `StepAlongWalls` moves a character so far, sliding along what is in the way. The result is false if nothing gives
// way.
bool StepAlongWalls(BaseChar& c, Vec3 dir, float distance);

}  // namespace GameUtil
