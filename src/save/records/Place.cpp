/*
 * Turns positions into text and back, replacing what can't be read or lies too far out with the
 * origin.
 */
#include "save/records/Place.h"

#include "core/text/Cells.h"

namespace {

constexpr float Farthest = 100000;  // no map comes near it

}  // namespace

std::string Place::Write(Vec2 at) { return Extension::ToData(at, 2); }
Vec2 Place::Read(std::string_view text) { return Sound(Extension::ToVector2(text).value_or(Vec2())); }
Vec3 Place::Read3(std::string_view text) { return Sound(Extension::ToVector3(text).value_or(Vec3())); }

Vec3 Place::Sound(Vec3 at) {
  // NaN fails this comparison too. One bad coordinate discards the whole position.
  const auto fits = [](float v) { return std::abs(v) < Farthest; };
  return fits(at.x) && fits(at.y) && fits(at.z) ? at : Vec3();
}
