/*
 * Answers questions about distant maps by joining their fixed records with the saved progress of
 * the user. The questions about ways rest on one search, `Spread`, which follows houses and open
 * gates from map to map. Nothing is cached, so an answer holds only until the story, the day or
 * the squad's place changes.
 */
#include "tools/autoplay/field/Chart.h"

#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCActionInfo.h"
#include "data/places/DoorInfo.h"
#include "data/zones/MapZonePosInfo.h"
#include "data/zones/ZoneInfo.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Flights.h"

namespace Autoplay {

namespace {

// A gate without a story step is open at all times. Otherwise the state of the step picks one of
// three flags, and a state other than None and Start counts as the end.
bool IsOpen(const MapGateData& gate) {
  if (gate.StoryStepID.empty()) return true;
  const eStoryStepState state = USER::GetStoryStepState(gate.StoryStepID);
  return state == eStoryStepState::None    ? gate.IsStepNone
         : state == eStoryStepState::Start ? gate.IsStepStart
                                           : gate.IsStepEnd;
}

std::vector<std::string> Neighbours(const MapData& map) {
  std::vector<std::string> ids;
  for (const MapBuildingData& house : map.Buildings) ids.push_back(house.LinkMapID);
  for (const MapGateData& gate : map.Gates)
    if (IsOpen(gate)) ids.push_back(gate.LinkMapID);
  // `Spread` loads each of these maps and dereferences the result, so an id without a record must
  // not get through.
  std::erase_if(ids, [](const std::string& id) { return id.empty() || !MapData::Load(id); });
  return ids;
}

struct Visit {
  std::string MapID, FirstStep;
};

// This is a breadth-first search in which `visits` is both the queue and the result. If A leads to
// B and C, and B to D, the visits are A, B, C, D and their first steps A, B, C, B. The map `from`
// must have a record.
std::vector<Visit> Spread(const std::string& from) {
  std::vector<Visit> visits{{from, from}};
  for (size_t i = 0; i < visits.size(); ++i)
    for (const std::string& next : Neighbours(*MapData::Load(visits[i].MapID)))
      if (std::ranges::count(visits, next, &Visit::MapID) == 0)
        visits.push_back({next, i == 0 ? next : visits[i].FirstStep});
  return visits;
}

bool Appears(const ZoneNpcSpawnData& npc) {
  return npc.ConfirmSpawn(USER::GetStoryStepState(npc.StoryStepID), USER::GetStoryStepState(npc.StoryStepID2));
}

}  // namespace

const ZoneInfo* Chart::ZoneOf(std::string_view mapID) {
  if (const ZoneInfo* const zone = ZONE_INFO::GetByDataID(mapID)) return zone;
  const auto map = MapData::Load(mapID);
  if (!map) return nullptr;
  // The id found for a room may be the key of a zone or its data id, so both tables of keys are
  // asked.
  const std::string outside = MapData::SearchZoneID(*map);
  const ZoneInfo* const zone = ZONE_INFO::Get(outside);
  return zone ? zone : ZONE_INFO::GetByDataID(outside);
}

std::string Chart::WorldOf(std::string_view mapID) {
  const ZoneInfo* const zone = ZoneOf(mapID);
  return zone ? MAP_ZONE_POS_INFO::GetMapID(zone->ZoneID()) : "";
}

std::vector<std::string> Chart::OnFoot(const std::string& from) {
  std::vector<std::string> ids;
  for (Visit& visit : Spread(from)) ids.push_back(std::move(visit.MapID));
  return ids;
}

// If `to` is `from` itself, the answer is `from` and not empty.
std::string Chart::NextOnFoot(const std::string& from, const std::string& to) {
  for (const Visit& visit : Spread(from))
    if (visit.MapID == to) return visit.FirstStep;
  return {};
}

std::vector<std::string> Chart::InReach() {
  std::vector<std::string> ids = OnFoot(See::MapID());
  // An airfield that can be walked to adds nothing. The others append their surroundings at the
  // end, so `Nearest` prefers a long walk to a flight.
  for (const std::string& airfield : Flights::Airfields())
    if (std::ranges::count(ids, airfield) == 0) std::ranges::move(OnFoot(airfield), std::back_inserter(ids));
  return ids;
}

std::string Chart::Nearest(const MapTest& fits) {
  for (const std::string& id : InReach())
    if (fits(*MapData::Load(id))) return id;
  return {};
}

bool Chart::HasNPC(std::string_view mapID, std::string_view npcID) {
  return std::ranges::any_of(MapData::Load(mapID)->SpawnNpcs,
                             [&](const auto& npc) { return npc.ID == npcID && Appears(npc); });
}

bool Chart::HasNews(std::string_view npcID) {
  const NPCActionInfo* const action = NPC_ACTION_INFO::Get(npcID);
  return action && !action->SaveStoryStepID.Empty() && !See::HasEnded(action->SaveStoryStepID());
}

bool Chart::IsSearched(const MapData& map, int64_t findKey) {
  // A find without an entry in the save counts as unsearched, and an entry may also say that it
  // isn't open yet.
  for (const UserSpawnGatheringObj& find : USER::Data().World.GatheringObjs)
    if (find.Key == findKey && find.MapID == map.ID) return find.Open;
  return false;
}

bool Chart::IsOpened(const MapData& map, int64_t doorKey) {
  return USER::Data().World.GetDoor(map.ID, doorKey) != nullptr;
}

bool Chart::HidesSurvivor(const MapData& map) {
  return std::ranges::any_of(map.Doors, [&](const MapDoorData& door) {
    const DoorInfo* const row = DOOR_INFO::Get(door.ID);
    return row && row->SurvivorRate[1] > 0 && !IsOpened(map, door.Key);
  });
}

// The full strength comes from the map's record, and the dead who stay dead are taken off. With
// five foes worth 2 each and three of them dead, the sum is 10 - 6 = 4. For tomorrow the next day
// is asked, so those who return by then are not taken off.
float Chart::SumOfFoes(const MapData& map, const std::function<float(const MonsterInfo&)>& worth, bool today) {
  const auto worthOf = [&](const std::string& id) {
    const MonsterInfo* const row = MONSTER_INFO::Get(id);
    return row && GameUtil::IsEnemy(row->MonsterCamp) ? worth(*row) : 0;
  };
  float sum = 0;
  for (const ZoneMobSpawnData& group : map.SpawnMobs)
    for (const auto& kind : group.Objs)
      if (!group.UseWMission()) sum += worthOf(kind.ID) * static_cast<float>(kind.Num);
  const UserWorld& world = USER::Data().World;
  for (const UserSpawnMob& mob : world.Mobs)
    if (mob.IsDead() && !mob.IsRealtime() && mob.MapID == map.ID && !mob.IsPossibleReset(world.Day + (today ? 0 : 1)))
      sum -= worthOf(mob.MobID);
  // Subtracting floats can leave a tiny rest, which would look like a living foe to a caller that
  // compares with zero.
  return sum > 1e-3f ? sum : 0;
}

}  // namespace Autoplay
