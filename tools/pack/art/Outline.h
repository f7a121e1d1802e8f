#pragma once

#include <vector>

#include "tools/pack/art/Picture.h"

namespace Pack {

// A convex polygon around all that shows of a picture, in its pixels. Filling it costs less than filling the picture's
// rectangle; it is empty where the further triangles would cost more than that saves.
std::vector<Vec2> OutlineOf(const Picture& picture);

}  // namespace Pack
