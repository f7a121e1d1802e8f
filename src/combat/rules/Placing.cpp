/*
 * Answers where things can stand and what can be seen on the current map, and cuts rectangles into
 * cells or strips. Moving a point needs a loaded map; without one, points and characters stay
 * where they are.
 */
#include "combat/rules/Placing.h"

#include "combat/character/BaseChar.h"
#include "combat/registry/CharManager.h"
#include "core/math/Geometry.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "world/map/BgManager.h"

namespace {

// Keeps AdjustPos from looping forever between an obstacle and the area's edge.
constexpr int MostAttempts = 20;

}  // namespace

Vec2 GameUtil::WithinReach(Vec2 pos) { return PathGrid::Now()->NearestReachable(pos, CharManager::LeaderPos()); }

bool GameUtil::IsInSight(Vec2 from, Vec2 to) {
  // A capsule with radius 0 is a bare line, so even a narrow gap lets the view through.
  return !Obstacle::All().Any(Shape::Capsule(from, to, 0), PathGrid::Solid);
}

// Out of one obstacle it may land in the next, or outside of the area.
Vec3 GameUtil::AdjustPos(Vec3 pos, const Rect& area, float far) {
  if (!BgManager::IsValid()) return pos;
  const BgManager& map = BgManager::Inst();
  for (int attempt = 0; attempt < MostAttempts; ++attempt) {
    // Leaving the obstacle comes first and the area second, which can push the point back into an
    // obstacle. If no attempt succeeds, the last point is returned although it isn't valid.
    pos = Util::AdjustPos(map.GetValidPoint(pos, far), area, true);
    if (map.PointIsValid(pos)) break;
  }
  return pos;
}

void GameUtil::AdjustPos(BaseChar* c) {
  if (c && BgManager::IsValid()) c->SetPos(AdjustPos(c->Trans().Position(), BaseChar::SpawnRect));
}

std::vector<Rect> GameUtil::DivideRect(const Rect& rect, int x, int y) {
  const Vec2 size{rect.width / static_cast<float>(x), rect.height / static_cast<float>(y)};
  std::vector<Rect> cells;
  // The y axis points up, so the highest row comes first. A 6 by 4 rectangle at (0, 0) with 3
  // columns and 2 rows starts with the cell at (0, 2) and ends with the one at (4, 0).
  for (int row = y - 1; row >= 0; --row)
    for (int column = 0; column < x; ++column) {
      const Vec2 corner = rect.Min() + size * Vec2(static_cast<float>(column), static_cast<float>(row));
      cells.push_back({corner.x, corner.y, size.x, size.y});
    }
  return cells;
}

std::vector<Rect> GameUtil::StripsBeside(const Rect& area, const Rect& ignore) {
  std::vector<Rect> strips;
  const auto within = [](float value, const Rect& rect, int axis) {
    return Util::Compare(value, rect.Min()[axis], rect.Max()[axis]);
  };
  // Cuts the area at an edge of `ignore`, and keeps what lies before or after that.
  const auto cut = [&](int axis, bool after) {
    const int across = 1 - axis;
    const float edge = (after ? ignore.Max() : ignore.Min())[axis];
    Vec2 lower = area.Min(), upper = area.Max();
    if (!within(edge, area, axis)) return;
    // An edge cuts only where `ignore` covers one end of the area's other axis. If the area spans
    // 0 to 10 both ways and `ignore` 6 to 12, the results are x 0 to 6 and y 0 to 6, which overlap
    // in the lower left.
    if (!within(lower[across], ignore, across) && !within(upper[across], ignore, across)) return;
    (after ? lower : upper)[axis] = edge;
    strips.push_back(Rect::Between(lower, upper));
  };
  cut(0, false);
  cut(0, true);
  cut(1, true);
  cut(1, false);
  return strips;
}

bool GameUtil::ConvertEventArea(std::string_view tag, eEventAreaType& type) {
  const auto named = ValueOf<eEventAreaType>(tag);
  // An unknown tag also sets None, so the answer is what tells it from the tag "None".
  type = named.value_or(eEventAreaType::None);
  return named.has_value();
}
