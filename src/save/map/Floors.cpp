/*
 * Searches a building by following its stairs in one direction, to find the way out, the zone
 * around it or gathering objects still unopened. Climb holds the current floor and the floors
 * passed, and the searches examine the starting floor before they take a step. A caller that needs
 * both directions has to search twice.
 */
#include <algorithm>

#include "save/facade/USER.h"
#include "save/map/MapData.h"

namespace {

eMapGateType Stairs(bool down) { return down ? eMapGateType::StairsDown : eMapGateType::StairsUp; }

// The result points into the map's own gate list, so it is valid only as long as the map is.
const MapGateData* FindGate(const MapData& map, eMapGateType type, std::string_view except = {}) {
  for (const MapGateData& gate : map.Gates)
    if (gate.Type == type && (except.empty() || gate.LinkMapID != except)) return &gate;
  return nullptr;
}

// Goes from floor to floor by the stairs. These end where a map is missing, and where they would lead back to a floor
// that was already passed.
class Climb {
 public:
  Climb(const MapData& from, bool down) : floor_(&from), stairs_(Stairs(down)) {}

  const MapData& Floor() const { return *floor_; }
  // On false, Floor stays where it was. The current floor joins the passed ones before the check,
  // so stairs that link to their own map end the climb too.
  bool Next(std::string_view except = {}) {
    const MapGateData* const gate = FindGate(*floor_, stairs_, except);
    passed_.push_back(floor_->ID);
    if (!gate || std::ranges::find(passed_, gate->LinkMapID) != passed_.end()) return false;
    auto next = MapData::Load(gate->LinkMapID);
    if (!next) return false;
    loaded_ = std::move(next);
    floor_ = loaded_.get();
    return true;
  }

 private:
  const MapData* floor_;
  std::shared_ptr<const MapData> loaded_;
  eMapGateType stairs_;
  std::vector<std::string> passed_;
};

}  // namespace

// Exit means that the starting floor has the exit and no beforeID was given. An exit found further
// on gives the stairs in the searched direction. A vain search gives the opposite stairs, without
// looking there.
eMapGateType MapData::FindExitGate(const MapData& data, std::string_view beforeID, bool searchDown) {
  Climb climb(data, searchDown);
  std::string before(beforeID), here;
  do {
    const MapData& floor = climb.Floor();
    if (!floor.Inside) return eMapGateType::None;
    if (FindGate(floor, eMapGateType::Exit)) return before.empty() ? eMapGateType::Exit : Stairs(searchDown);
    // The exchange passes the floor before this one as the exception and remembers this one for
    // the next step.
    here = floor.ID;
  } while (climb.Next(std::exchange(before, here)));
  return Stairs(!searchDown);
}

std::string MapData::SearchZoneID(const MapData& data) {
  const eMapGateType way = FindExitGate(data, {}, true);
  return way == eMapGateType::None ? data.ID : SearchZoneID(data, way != eMapGateType::StairsUp);
}

std::string MapData::SearchZoneID(const MapData& data, bool searchDown) {
  Climb climb(data, searchDown);
  do {
    const MapGateData* const exit = FindGate(climb.Floor(), eMapGateType::Exit);
    if (climb.Floor().Inside && exit) return exit->LinkMapID;
  } while (climb.Floor().Inside && climb.Next());
  return climb.Floor().ID;
}

bool MapData::IsRemainGatheringObj(const MapData* data, bool isInside, bool searchDown, bool checkEmpty) {
  if (!data) return false;
  Climb climb(*data, searchDown);
  do {
    const MapData& floor = climb.Floor();
    // The exchange clears checkEmpty, so only the starting floor can count as empty.
    const bool isEmptyEnough = std::exchange(checkEmpty, false) && floor.SpawnGatheringObjs.empty();
    // In a do-while loop, continue still evaluates the condition, so the climb goes on.
    if (floor.Inside != isInside) continue;
    if (isEmptyEnough) return true;
    for (const ZoneGatheringObjSpawnData& spawn : floor.SpawnGatheringObjs) {
      // An object that the save has no record of counts as unopened.
      const auto known = USER::Data().World.GetGatheringObj(floor.ID, spawn.Key, {});
      if (!known || !known->Open) return true;
    }
  } while (climb.Next());
  return false;
}
