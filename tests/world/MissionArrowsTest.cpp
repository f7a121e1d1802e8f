#include <gmock/gmock.h>

#include "core/text/STRING.h"
#include "data/missions/MissionInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/zones/MapZonePosInfo.h"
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

// What a mission is called says which way its place lies, and a later map may have other neighbours.
TEST_F(MissionArrows, NameTheWayAsItIsOnTheRouteMap) {
  const std::pair<std::string_view, Vec2> ways[] = {
      {", north of ", {0, 1}}, {", south of ", {0, -1}}, {", west of ", {-1, 0}}, {", east of ", {1, 0}}};
  const auto placeOf = [](std::string_view zone) {
    const MapZonePosInfo& row = *MAP_ZONE_POS_INFO::GetByZoneID(zone);
    return Vec2(static_cast<float>(row.MapPosX()), static_cast<float>(row.MapPosY()));
  };
  Game.Enter("Zone_X11Y15");
  int told = 0;
  for (const MissionInfo& mission : MISSION_INFO::Rows())
    for (const auto& [words, step] : ways) {
      const std::string title = STRING::Get(mission.MissionName());
      const size_t at = title.find(words);
      if (at == std::string::npos) continue;
      std::string name = title.substr(at + words.size());
      if (name.starts_with("the ")) name.erase(0, 4);
      const auto from =
          std::ranges::find(ZONE_INFO::Rows(), name, [](const auto& zone) { return STRING::Get(zone.ZoneName()); });
      ASSERT_NE(from, ZONE_INFO::Rows().end()) << title;
      EXPECT_EQ(placeOf(mission.MissionZoneID()) - placeOf(from->ZoneID()), step) << title;
      const std::string map = ZONE_INFO::Get(mission.MissionZoneID())->ZoneDateID();
      EXPECT_TRUE(std::ranges::count(MapData::Load(from->ZoneDateID())->Gates, map, &MapGateData::LinkMapID)) << title;
      ++told;
    }
  EXPECT_GT(told, 15);
}

}  // namespace
