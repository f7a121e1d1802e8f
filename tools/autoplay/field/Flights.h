#pragma once

#include <functional>
#include <string>
#include <vector>

#include "data/items/ItemCounts.h"
#include "tools/autoplay/body/Hands.h"

class UIWindowWorldMissionA;
struct ZoneInfo;

namespace Autoplay {

class Walker;

// `Flights` join what no gate does: the world maps, the world missions and the challenges.
class Flights {
 public:
  struct Flight {
    std::string From;  // It leaves from this map.
    std::function<void()> Board;
  };

  Flights(Hands& hands, Walker& walker) : hands_(hands), walker_(walker) {}

  Flight Towards(const std::string& mapID);  // This is the first of the flights that lead there.
  bool ClaimRewards();  // This is for the basecamp. The answer is false if no flight has earned anything.

  static std::vector<std::string> Airfields();         // The story lets the squad fly to these maps by now.
  static ItemCounts FareTo(const std::string& mapID);  // Only a launch costs anything, and the first is free.
  static std::string Home();                           // This is the map of the basecamp that is nearest.

 private:
  Flight Homewards(const ZoneInfo& zone, bool toSecondCamp);
  Flight ToWorldMission(const ZoneInfo& zone);
  Flight ToChallenge(const ZoneInfo& zone);
  Flight ByPlane(bool toCitadel);
  Flight BySpacecraft(std::string from, std::string_view npcID);
  Flight ByTransport(bool toSecondCamp);

  void Visit(std::string_view npcID);
  UIWindowWorldMissionA& OpenWorldMissions(int group);
  template <class Window, class Row>
  void Claim(Window& list, const Row* row);

  Hands& hands_;
  Walker& walker_;
};

}  // namespace Autoplay
