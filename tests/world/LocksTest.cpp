/*
 * Checks the game's data for dead ends by playing through the story in its records alone. InReach
 * finds the maps that can be walked to and ends the steps that talking to people there would end.
 * BegunBy tells which missions follow one, and the Expect functions check that each of these can
 * be done and paid for with what is in reach. They all read and change the same saved story, so
 * the order of calls matters: what was reachable before a mission must be collected before its
 * predecessor is ended.
 */
#include <deque>

#include "data/items/RandItemInfo.h"
#include "data/missions/MissionInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCActionInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/places/DoorInfo.h"
#include "data/story/MonologueInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/base/Resources.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Chart.h"
#include "tools/autoplay/field/Flights.h"
#include "tools/play/Play.h"

using namespace Autoplay;

namespace {

using Maps = std::set<std::string>;

// Of what a mission counts, so much on a map comes back, and so much can be had only once.
struct Supply {
  int Returning = 0, Once = 0;
};

// A door counts just when each of its possible outcomes is a survivor. One that only may hide
// somebody can't be relied on to finish a mission.
bool SurelyHidesSurvivor(const MapDoorData& door) {
  return std::ranges::all_of(DOOR_INFO::MakeData(*DOOR_INFO::Get(door.ID)),
                             [](const DoorOpenData& outcome) { return outcome.Type == eDoorOpenType::Survivor; });
}

Supply SupplyOn(const MapData& map, const MissionInfo& mission) {
  using enum eMissionType;
  const std::string value = mission.MissionValue();
  Supply supply;
  switch (mission.MissionType) {
    case Kill:
    case TypeKill:
      for (const ZoneMobSpawnData& group : map.SpawnMobs)
        for (const auto& kind : group.Objs) {
          const MonsterInfo& foe = *MONSTER_INFO::Get(kind.ID);
          const bool counts =
              mission.MissionType == Kill ? foe.MissionCheckID == value : NameOf(foe.MonsterCamp) == value;
          // Groups that belong to world missions are left out. The others add their number to one
          // of the two sums: a group of 4 that doesn't respawn adds 4 to Once.
          if (counts && !group.UseWMission()) (group.Respawn ? supply.Returning : supply.Once) += kind.Num;
        }
      return supply;
    case Survivor:
      return {.Once = static_cast<int>(std::ranges::count_if(map.Doors, SurelyHidesSurvivor))};
    case Triger:
      // Triggers with the mission's value are taken as lasting, so one of them is enough for
      // whatever count is asked.
      return {.Returning = static_cast<int>(std::ranges::count(map.Triggers, value, &MapTriggerData::Value))};
    case ActiveSkill:
      return {.Returning = 1};  // A skill can be used anywhere.
    default:
      // Other types need somebody to talk to, so each of the mission's people who is on this map
      // adds one. If none is found, nothing is supplied and the check fails.
      for (const std::string& npcID : MISSION_INFO::GetFocusNPCIDs(mission))
        supply.Returning += Chart::HasNPC(map.ID, npcID);
      return supply;
  }
}

// An arrow leads only through the zone that its mission names, so it may point at the gate to the next one.
bool PointsAtGateTo(const MissionInfo& mission, const std::string& id) {
  const auto map = MapData::Load(ZONE_INFO::Get(mission.MissionZoneID())->ZoneDateID());
  const Vec2 place(mission.LocationX, mission.LocationY);
  // Both must hold: the gate leads to the given map, and it lies within 2 units of the place where
  // the mission's arrow points.
  return std::ranges::any_of(map->Gates, [&](const MapGateData& gate) {
    return gate.LinkMapID == id && (gate.GetPos() - place).Length() < 2;
  });
}

// What could be had only once is taken as gone on the maps that the player could reach `before` the mission.
void ExpectItCanBeDone(const MissionInfo& mission, const Maps& now, const Maps& before) {
  SCOPED_TRACE(mission.MissionID());
  const ZoneInfo* const zone = ZONE_INFO::Get(mission.MissionZoneID());
  EXPECT_TRUE(now.contains(zone->ZoneDateID())) << "Its zone is locked when it begins.";
  // When the step that ends the mission is already over, nothing is left to be found.
  if (!mission.EndStoryStepID.Empty() && See::HasEnded(mission.EndStoryStepID())) return;
  Supply left;
  for (const std::string& id : now) {
    if (Chart::ZoneOf(id) != zone && !PointsAtGateTo(mission, id)) continue;
    const Supply here = SupplyOn(*MapData::Load(id), mission);
    left.Returning += here.Returning;
    // Example: a mission asks for 3, with 2 on a map that was open before and 3 on a new one. Only
    // the 3 count, and they suffice.
    if (!before.contains(id)) left.Once += here.Once;
  }
  // A single returning source is enough, since it can be used again and again. Things to be had
  // once must cover the whole count.
  EXPECT_TRUE(left.Returning > 0 || left.Once >= mission.MIssionCount())
      << "What it asks for is missing from its zone, or may be used up before it begins.";
}

// Finds don't fill again, and whatever they gave may have been spent or thrown away.
void ExpectItCanBePaidAgain(const MissionInfo& mission, const Maps& now) {
  if (mission.MissionType != eMissionType::NPCUpgrade) return;
  // Works in two steps: first the pools of all respawning foes in reach, then the items in those
  // pools. Each material has to be among these items.
  std::set<std::string> pools, loot;
  for (const std::string& id : now)
    for (const ZoneMobSpawnData& group : MapData::Load(id)->SpawnMobs)
      for (const auto& kind : group.Objs)
        for (const auto& pool : MONSTER_INFO::Get(kind.ID)->RandItemID)
          if (group.Respawn) pools.insert(pool());
  for (const RandItemInfo& row : RAND_ITEM_INFO::Rows())
    if (pools.contains(row.RandItemID())) loot.insert(row.ItemID());
  for (const auto& [itemID, count] : NPC_UPGRADE_INFO::GetMaterials(*NPC_UPGRADE_INFO::Get(mission.MissionValue(), 0)))
    EXPECT_TRUE(loot.contains(itemID)) << "No foe who comes back leaves " << itemID << " for " << mission.MissionID();
}

// The player talks to everybody as soon as he can, which may open more.
Maps InReach() {
  Maps maps;
  for (const std::string& airfield : Flights::Airfields())
    for (const std::string& id : Chart::OnFoot(airfield)) maps.insert(id);
  for (const std::string& id : maps)
    for (const ZoneNpcSpawnData& npc : MapData::Load(id)->SpawnNpcs)
      if (Chart::HasNews(npc.ID) && Chart::HasNPC(id, npc.ID)) {
        // The maps collected so far are dropped here and gathered again by the new call.
        USER::Story().SaveStoryStep(NPC_ACTION_INFO::Get(npc.ID)->SaveStoryStepID(), eStoryStepState::End);
        return InReach();
      }
  return maps;
}

std::vector<const MissionInfo*> BegunBy(const MissionInfo& mission) {
  // A mission can be followed by its next mission, by one that its closing monologue adds, by both
  // or by neither. The monologue counts only if its story step has the required state at the time
  // of the call. Missing ones are null and are erased.
  const MonologueInfo* const line = MONOLOGUE_INFO::Get(mission.CompleteMonologueID());
  std::vector next{MISSION_INFO::Get(mission.NextMissionID()),
                   line && line->IsAddMission && USER::ConfirmStoryStep(line->StoryStepID(), line->StoryStepState)
                       ? MISSION_INFO::Get(line->MissionID())
                       : nullptr};
  std::erase(next, nullptr);
  return next;
}

TEST(Locks, EachMissionOfTheStoryFindsItsZoneOpenAndItsTargetsAlive) {
  const Play game;
  std::deque running{MISSION_INFO::Get("M0001")};
  for (; !running.empty(); running.pop_front()) {
    // Taken while the mission still runs. Whatever could be had only once on these maps may be
    // used up by the time the next one begins.
    const Maps before = InReach();
    const std::vector<const MissionInfo*> begun = BegunBy(*running.front());
    USER::Story().SaveStoryStep(running.front()->MissionID(), eStoryStepState::End);
    for (const MissionInfo* const mission : begun) {
      // Saved before the check, so that gates which open at the start of the mission already count
      // as open.
      USER::Story().SaveStoryStep(mission->MissionID(), eStoryStepState::Start);
      ExpectItCanBeDone(*mission, InReach(), before);
      ExpectItCanBePaidAgain(*mission, InReach());
      running.push_back(mission);
    }
  }
  // The walk ends each mission that it reaches, so a story mission that hasn't ended is one that
  // no other leads to.
  for (const MissionInfo& mission : MISSION_INFO::Rows())
    EXPECT_TRUE(mission.IsWMissionA || See::HasEnded(mission.MissionID())) << "Nothing begins " << mission.MissionID();
}

TEST(Locks, EachTaskOfAWorldMissionCanBeDoneInItsZone) {
  const Play game;
  for (const MissionInfo& task : MISSION_INFO::Rows()) {
    if (!task.IsWMissionA) continue;
    const std::vector<std::string> maps = Chart::OnFoot(ZONE_INFO::Get(task.MissionZoneID())->ZoneDateID());
    // With an empty `before`, everything that can be had only once counts as still there.
    ExpectItCanBeDone(task, {maps.begin(), maps.end()}, {});
  }
}

// A gate that opens too early, or never, stands out by the line with which it refuses the player.
TEST(Locks, EachGateOpensAfterTheStepThatItsRefusalNames) {
  const Play game;
  int locked = 0;
  for (const std::string& id : Resources::List("MapData"))
    if (const auto map = id.starts_with('#') ? nullptr : MapData::Load(id))
      for (const MapGateData& gate : map->Gates) {
        // Gates without a condition, and those that open when a step starts, aren't held to this
        // naming.
        if (gate.StoryStepID.empty() || gate.IsStepStart) continue;
        EXPECT_THAT(gate.FailMonologues, testing::ElementsAre("GATE_" + gate.StoryStepID)) << id;
        ++locked;
      }
  // Keeps the test from passing because no locked gate was found at all.
  EXPECT_GT(locked, 25);
}

}  // namespace
