/*
 * Leads the squad towards a map one step at a time, through a gate if there is a way on foot and
 * by a flight otherwise. Every step ends in an exception, so callers go on only when they have
 * arrived.
 */
#include "tools/autoplay/field/Traveller.h"

#include "core/text/Format.h"
#include "engine/physics/Trigger.h"
#include "save/map/MapData.h"
#include "tools/autoplay/Stops.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Chart.h"
#include "tools/autoplay/field/Walker.h"
#include "world/gates/Gate.h"
#include "world/map/BgManager.h"
#include "world/props/Building.h"

namespace Autoplay {

void Traveller::BeOn(const std::string& mapID) {
  if (See::MapID() == mapID) return;
  if (lingers_()) throw Interrupted();
  if (const std::string next = Chart::NextOnFoot(See::MapID(), mapID); !next.empty()) {
    Pass(next);
  } else {
    const Flights::Flight flight = flights_.Towards(mapID);
    // This returns only if the squad is already where the flight leaves. Otherwise it throws, so
    // `Board` never runs on the wrong map.
    BeOn(flight.From);
    flight.Board();
  }
  throw Interrupted();
}

void Traveller::BeWith(std::string_view npcID) {
  const std::string mapID = Chart::Nearest([&](const MapData& map) { return Chart::HasNPC(map.ID, npcID); });
  if (mapID.empty()) throw Stuck(Format("NPC {0} is nowhere in reach", npcID));
  BeOn(mapID);
}

void Traveller::Pass(const std::string& neighbour) {
  const Ref<Gate> gate = See::Map().FindGate(neighbour);
  if (!gate) throw Stuck("there is no gate to " + neighbour);
  // The door of a house that is far off is switched off with the house.
  const bool passed = walker_.Approach(gate->LinkPos(), [&] { return gate->Host().Live(); }) &&
                      walker_.StandOn(*gate->Host().GetBelow<Trigger>());
  if (!passed) throw Stuck("the gate to " + neighbour + " can't be passed");
}

}  // namespace Autoplay
