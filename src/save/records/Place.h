#pragma once

#include <string>
#include <string_view>

#include "engine/base/Math.h"

// Where something saved stands on its map. Saves may be damaged: what can be no place is the origin.
namespace Place {

std::string Write(Vec2 at);
Vec2 Read(std::string_view text);
Vec3 Read3(std::string_view text);
Vec3 Sound(Vec3 at);

}  // namespace Place
