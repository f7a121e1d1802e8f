/*
 * Answers where something can stand on the map and which gate leads where. Two sources are used:
 * `AllCols` holds the shapes of solid obstacles, and `Pathfinder` knows which nodes of its grid
 * can be walked on. Random points in a given area are only pushed out of obstacles, while those on
 * tiles must also be in reach and have room around them. `UpdateGraphs` has a part of the grid
 * scanned again, so that later answers fit a changed map.
 */
#include "combat/character/BaseChar.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Surroundings.h"
#include "core/math/Chance.h"
#include "core/physics/ColliderUtil.h"
#include "data/zones/ZoneInfo.h"
#include "engine/physics/PathGrid.h"
#include "save/map/MapData.h"
#include "world/gates/Gate.h"
#include "world/ground/BgTile.h"
#include "world/map/BgManager.h"
#include "world/props/Building.h"

namespace {

constexpr std::string_view OlympusDockZone = "O_X06Y01";
constexpr int MostDraws = 30, ProbeCount = 8;
constexpr float RoomAround = 0.75f, AwayFromObstacles = 1.5f;

bool Holds(const Obstacle* col, Vec2 point) { return col && col->Contains(point); }

// `bounds` is taken by value, since the caller's rectangle may be gone once the wait is over.
Routine Rescan(Ref<PathGrid> grid, Rect bounds, bool wait) {
  if (wait) co_await EndOfFrame();
  grid->Scan(bounds);
}

template <class Fits>
Gate* FirstGate(const std::vector<Ref<Gate>>& gates, Fits fits) {
  const auto found = std::ranges::find_if(gates, [&](const Gate* gate) { return gate && fits(*gate); });
  return found == gates.end() ? nullptr : found->Get();
}

}  // namespace

// The first obstacle that holds the point and offers a way out decides. The result isn't compared
// with the others, so where obstacles overlap, `PointIsValid` can still say no to it.
Vec2 BgManager::GetValidPoint(Vec2 point, float far) const {
  for (const Obstacle* const col : AllCols)
    if (Holds(col, point))
      if (const auto outside = ColliderUtil::ClosestPointOnSurface(col, point, far)) return *outside;
  return point;
}

bool BgManager::PointIsValid(Vec2 point) const {
  return std::ranges::none_of(AllCols, [point](const Obstacle* col) { return Holds(col, point); });
}

Vec3 BgManager::GetRandPos(Rect area, const Rect& ignore) const {
  // If no strip is left beside `ignore`, the whole of `area` is used, `ignore` included.
  if (const std::vector<Rect> strips = GameUtil::StripsBeside(area, ignore); !strips.empty()) area = Util::Rand(strips);
  return GetValidPoint(Util::RandPos(area.Min(), area.Max()));
}

Vec3 BgManager::GetRandTilePos() const {
  std::vector<Rect> all, unseen;
  for (const BgTile* const tile : BgTiles) {
    all.push_back(tile->Rect);
    if (!tile->Rect.Overlaps(MinimapCamRect)) unseen.push_back(tile->Rect);
  }
  // Tiles that the minimap's view doesn't touch are preferred. If it touches them all, any tile
  // will do, and without tiles the area for movement is used, so `Rand` isn't given an empty list.
  const Rect area = all.empty() ? BgMoveRect : Util::Rand(unseen.empty() ? all : unseen);

  Vec3 point;
  for (int draw = 0; draw < MostDraws; ++draw) {
    point = Util::AdjustPos(Util::RandPos(area.Min(), area.Max()), BaseChar::SpawnRect, true);
    const bool isInReach = GameUtil::WithinReach(point) == Vec2(point);
    // The point must be walkable, and so must 8 probes on a circle of 0.75 around it.
    if (isInReach && ConfirmWalkable(point) && !IsNearests(point, RoomAround, ProbeCount)) return point;
  }
  // After 30 failed draws the last point is shifted to walkable ground. Reach and room aren't
  // tested again for it.
  GetNearest(point, AwayFromObstacles, point);
  return point;
}

bool BgManager::ConfirmWalkable(Vec2 point) const { return Pathfinder->Nearest(point).Walkable; }

bool BgManager::IsNearests(Vec2 point, float radius, int count) const {
  return !GetNearests(point, radius, count).empty();
}

std::vector<Vec3> BgManager::GetNearests(Vec2 point, float radius, int count) const {
  std::vector<Vec3> blocked;
  for (int i = 0; i < count; ++i) {
    // With 8 probes the step is 45 degrees, from 0 to 315. The division is a whole one: 7 probes
    // are 51 degrees apart, which leaves 54 between the last and the first.
    const PathGrid::Node node = Pathfinder->Nearest(point + Rotate({0, radius}, static_cast<float>(360 / count * i)));
    if (!node.Walkable) blocked.emplace_back(node.At);
  }
  return blocked;
}

bool BgManager::GetNearest(Vec3 point, float far, Vec3& result) const {
  const Vec2 walkable = Pathfinder->NearestWalkable(point).At;
  const bool moved = Pathfinder->Nearest(point).At != walkable;
  // A blocked point goes past the walkable node, in the same direction: from (0, 0) with the node
  // at (3, 0) and `far` 1.5 it ends at (4.5, 0). Otherwise it just snaps to its node.
  result = moved ? walkable + (walkable - point).Normalized() * far : walkable;
  return moved;
}

// Inside, true is returned even if no gate fits, and `pos` is then zero. In the Olympus category,
// true means that a gate was found.
bool BgManager::TryGetExitPos(Vec3& pos) const {
  pos = {};
  if (GameUtil::ConfirmMapCategory(eMapCategory::Olympus)) {
    const std::string next = GameUtil::GetLinkPathfindGate(ZoneID(), OlympusDockZone);
    const Gate* const way = FirstGate(Gates, [&](const Gate& gate) {
      const ZoneInfo* const zone = ZONE_INFO::GetByDataID(gate.LinkMapID);
      return zone && zone->ZoneID() == next;
    });
    if (way) pos = way->LinkPos();
    return way;
  }
  if (!IsInside()) return false;
  const eMapGateType exit = MapData::FindExitGate(*CurMapData, {}, true);
  if (const Gate* const way = FirstGate(Gates, [exit](const Gate& gate) { return gate.Type() == exit; }))
    pos = way->LinkPos();
  return true;
}

Gate* BgManager::FindGate(std::string_view mapID) const {
  const auto leadsThere = [mapID](const Gate& gate) { return gate.LinkMapID == mapID; };
  // The map's own gates come first, so a building that leads to the same map is found only if none
  // of them does.
  if (Gate* const gate = FirstGate(Gates, leadsThere)) return gate;
  for (const Building* const building : Buildings)
    if (leadsThere(*building->MyGate)) return building->MyGate;
  return nullptr;
}

void BgManager::UpdateGraphs(const Collider* col) {
  if (col) UpdateGraphs(col->Bounds(), false);
}

void BgManager::UpdateGraphs(const Rect& bounds, bool wait) { StartRoutine(Rescan(Pathfinder, bounds, wait)); }
