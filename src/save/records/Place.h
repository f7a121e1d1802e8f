#pragma once

#include <string>
#include <string_view>

#include "engine/base/Math.h"

// `Place` converts saved positions on a map. Saves may be damaged, so a value that can't be a position becomes the
// origin.
namespace Place {

std::string Write(Vec2 at);
Vec2 Read(std::string_view text);
Vec3 Read3(std::string_view text);
Vec3 Sound(Vec3 at);

}  // namespace Place
