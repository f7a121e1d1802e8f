#pragma once

#include <map>

#include "tools/autoplay/body/Hands.h"
#include "tools/autoplay/field/Chart.h"

class Door;
class GatheringObject;

namespace Autoplay {

class Fighter;
class Logbook;
class Traveller;
class Walker;

// The `Explorer` picks up, searches, opens, greets and hunts. Each call does the one thing of its kind that is nearest,
// and answers false if there is none.
class Explorer {
 public:
  Explorer(Hands& hands, Walker& walker, Traveller& traveller, const Fighter& fighter, Logbook& logbook)
      : hands_(hands), walker_(walker), traveller_(traveller), fighter_(fighter), logbook_(logbook) {}

  bool Glean();  // This is for what lies about and who waits close by.
  bool SearchHere();
  bool SearchZones(int upToLevel);  // This also goes to other maps on foot.
  bool Hunt(const Chart::FoeTest& isPrey);
  bool OpenDoor();

  bool HasSomethingLeft(const MapData& map) const;

 private:
  struct Chore {
    std::string Name;  // It tells the chore from all others on its map.
    Vec2 At;
    std::function<bool()> Do;
  };
  using Chores = std::vector<Chore>;

  void AddPickups(Chores& chores, float within);
  void AddSurvivors(Chores& chores);
  void AddFinds(Chores& chores);
  void AddDoors(Chores& chores);
  void AddPeople(Chores& chores);
  void AddRooms(Chores& chores);
  bool DoNearest(Chores chores);
  bool Search(const GatheringObject& find);
  bool IsGivenUp(const std::string& mapID, const std::string& chore) const;

  Hands& hands_;
  Walker& walker_;
  Traveller& traveller_;
  const Fighter& fighter_;
  Logbook& logbook_;
  std::map<std::pair<std::string, std::string>, int> attempts_;  // They are counted by map and name of the chore.
};

}  // namespace Autoplay
