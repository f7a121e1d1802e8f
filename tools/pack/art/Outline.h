#pragma once

#include <vector>

#include "tools/pack/art/Picture.h"

namespace Pack {

// `OutlineOf` gives a convex polygon around all that shows of a picture, in its pixels. The polygon is cheaper to fill
// than the picture's rectangle; it is empty where the extra triangles would cost more than they save.
std::vector<Vec2> OutlineOf(const Picture& picture);

}  // namespace Pack
