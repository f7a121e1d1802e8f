#include <gmock/gmock.h>

#include "data/missions/MissionInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/zones/ZoneInfo.h"
#include "save/map/MapData.h"
#include "tests/play/WorldFixture.h"

namespace {

// These are the places of a map at which the mission may go on. What is sought elsewhere lies behind some door or gate.
std::vector<Vec2> Targets(const MissionInfo& mission, const MapData& map) {
  const std::string value = mission.MissionValue();
  const auto isSought = [&, npcs = MISSION_INFO::GetFocusNPCIDs(mission)](const std::string& id) {
    return id == value || std::ranges::find(npcs, id) != npcs.end();
  };
  const auto counts = [&](const ZoneMobSpawnData::Obj& foe) {
    return !value.empty() && MONSTER_INFO::Get(foe.ID)->MissionCheckID == value;
  };
  std::vector<Vec2> places;
  for (const ZoneNpcSpawnData& npc : map.SpawnNpcs)
    if (isSought(npc.ID)) places.emplace_back(npc.Pos());
  for (const ZoneMobSpawnData& group : map.SpawnMobs)
    if (std::ranges::any_of(group.Objs, counts)) places.emplace_back(group.Pos());
  for (const MapTriggerData& trigger : map.Triggers)
    if (trigger.Value == value) places.push_back(trigger.GetPos());
  if (places.empty()) {
    for (const MapBuildingData& house : map.Buildings) places.push_back(house.GetPos());
    for (const MapGateData& gate : map.Gates) places.push_back(gate.GetPos());
  }
  return places;
}

using MissionArrows = WorldFixture;

// A mission's place is written in its row, and whoever moves a scene of the map may not think of that.
TEST_F(MissionArrows, PointAtWhatIsSought) {
  Game.Enter("Zone_X11Y15");
  for (const MissionInfo& mission : MISSION_INFO::Rows()) {
    EXPECT_TRUE(!mission.IsActiveLocation || MISSION_INFO::UseLocation(mission)) << mission.MissionID();
    // A mission that counts many points at where they are best waited for.
    if (!MISSION_INFO::UseLocation(mission) || mission.MIssionCount() > 1) continue;
    const auto map = MapData::Load(ZONE_INFO::Get(mission.MissionZoneID())->ZoneDateID());
    const auto isNear = [&](Vec2 place) { return (place - Vec2(mission.LocationX, mission.LocationY)).Length() < 4; };
    EXPECT_TRUE(std::ranges::any_of(Targets(mission, *map), isNear)) << mission.MissionID();
  }
}

}  // namespace
