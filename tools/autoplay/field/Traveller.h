#pragma once

#include <string>

#include "tools/autoplay/field/Flights.h"

namespace Autoplay {

// The `Traveller` takes the squad from map to map, one gate or flight at a time.
class Traveller {
 public:
  // `lingers` is asked before a map is left. It may do one more thing there, and tells whether it did.
  Traveller(Hands& hands, Walker& walker, std::function<bool()> lingers)
      : walker_(walker), flights_(hands, walker), lingers_(std::move(lingers)) {}

  // This returns only if the squad is on that map. Otherwise it goes one map nearer and interrupts, so that the player
  // looks around wherever he arrives.
  void BeOn(const std::string& mapID);
  void BeWith(std::string_view npcID);
  void Pass(const std::string& neighbour);
  bool ClaimRewards() { return flights_.ClaimRewards(); }

 private:
  Walker& walker_;
  Flights flights_;
  std::function<bool()> lingers_;
};

}  // namespace Autoplay
