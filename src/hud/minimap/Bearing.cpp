/*
 * Points an arrow and writes a distance. The angle is set on each call, the text only when the
 * rounded metres change.
 */
#include "hud/minimap/Bearing.h"

#include "combat/registry/CharManager.h"
#include "core/text/Format.h"
#include "engine/ui/Label.h"

void Bearing::Show(Vec2 target, Object& arrow, Label& distance) {
  const Vec2 way = target - Vec2(CharManager::LeaderPos());
  // A target straight up gives 0, and one straight to the right gives atan2(-1, 0), which is -90
  // degrees.
  arrow.LocalAngle(Degrees(std::atan2(-way.x, way.y)));  // An arrow is drawn pointing up.
  const long metres = std::lround(way.Length());
  if (std::exchange(metres_, metres) != metres) distance.Text = Format("{0}m", metres);
}
