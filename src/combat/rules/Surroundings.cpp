/*
 * Answers questions about the map, the time of day and the leader's headgear, and finds the way
 * between zones. PathfindGate is a best-first search in the manner of A*, moving the zone with the
 * lowest F from the open list to the closed one until the goal is there. GetLinkPathfindGate then
 * follows the parents back from the goal to the first step.
 */
#include "combat/rules/Surroundings.h"

#include <deque>

#include "data/items/ItemInfo.h"
#include "data/zones/MapInfo.h"
#include "data/zones/MapZonePosInfo.h"
#include "hud/minimap/UIItemMinimap.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"

namespace {

bool Lists(const auto& nodes, std::string_view zoneID) {
  return std::ranges::find(nodes, zoneID, &GateNode::Node) != nodes.end();
}

}  // namespace

eMapCategory GameUtil::CurMapCategory() { return MAP_INFO::GetMapCategory(USER::Data().World.LastMapID); }

bool GameUtil::IsDay() { return !BgManager::IsValid() || BgManager::Inst().IsDay(); }
bool GameUtil::IsNight() { return !IsDay(); }

bool GameUtil::EnabledNightGear() {
  // Unlike IsDay this needs a map, and an open-air one: without a map or indoors the answer is
  // false.
  return BgManager::IsValid() && !BgManager::Inst().IsInside() && USER::Data().GameTime.EnableLight();
}

bool GameUtil::IsActiveNightVision() {
  // Slot 1 holds the leader. His gear is read from the save, so this works without a map too.
  const Saved<UserChar> leader = USER::GetTeam(1);
  const auto headgear = leader ? USER::Inventory().GetPart(leader->CharID, eItemSubType::Head) : nullptr;
  return headgear && headgear->Data()->ActiveNightVision;
}

bool GameUtil::HasMapIcon(const BaseObject* obj) {
  const UIItemMinimap* const minimap = UIItemMinimap::Inst();
  return obj && minimap && minimap->GetIcon(*obj);
}

std::vector<GateNode> GameUtil::PathfindGate(std::string_view from, std::string_view to) {
  const MapZonePosInfo* const start = MAP_ZONE_POS_INFO::GetByZoneID(from);
  const MapZonePosInfo* const goal = MAP_ZONE_POS_INFO::GetByZoneID(to);
  if (!start || !goal) return {};
  // The start is the one node without a parent, which GetLinkPathfindGate relies on. If both zones
  // are the same, the loop doesn't run and the start is the whole list.
  std::vector<GateNode> closed{GateNode::Create(std::string(from), {}, 0, 0)};
  std::deque<GateNode> open;
  while (closed.back().Node != to) {
    const std::string current = closed.back().Node;
    // Both costs are measured against the fixed start and goal and not summed along the way. A
    // zone's costs are thus the same whichever neighbour finds it, and it keeps its first parent.
    for (const MapZonePosInfo* const link : MAP_ZONE_POS_INFO::GetLinks(*MAP_ZONE_POS_INFO::GetByZoneID(current)))
      if (const std::string zoneID = link->ZoneID(); !Lists(open, zoneID) && !Lists(closed, zoneID))
        open.push_back(GateNode::Create(zoneID, current, MAP_ZONE_POS_INFO::GetPathLineValue(*start, *link),
                                        MAP_ZONE_POS_INFO::GetStraightLineValue(*link, *goal)));
    if (open.empty()) return {};
    // The sort is stable, so among equal F the zone found first is visited first.
    std::ranges::stable_sort(open, {}, &GateNode::F);
    closed.push_back(std::move(open.front()));
    open.pop_front();
  }
  return closed;
}

std::string GameUtil::GetLinkPathfindGate(std::string_view from, std::string_view to) {
  const std::vector<GateNode> visited = PathfindGate(from, to);
  if (visited.empty()) return {};
  const GateNode* next = &visited.back();
  // One pass backwards is enough, since a parent is visited before its children. With A, B from A,
  // C from A and D from B, it starts at D, skips C, moves to B and stops there, because A has no
  // parent. The answer is B.
  for (auto node = visited.rbegin(); node != visited.rend(); ++node)
    if (node->Node == next->Parent && !node->Parent.empty()) next = &*node;
  return next->Node;
}
