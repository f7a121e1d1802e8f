#pragma once

#include "data/items/ItemCounts.h"

struct MissionInfo;

namespace Autoplay {

class Player;

// `Errands` follow the missions: they know for each kind of mission what the next move is.
class Errands {
 public:
  explicit Errands(Player& player) : player_(player) {}

  bool Pursue();  // The answer is false if no mission runs.
  void Pass();    // This is for the time after the ending: all that is left to search, fly to and win.

  static const MissionInfo* Current();  // In a world mission it is one of its tasks.
  static ItemCounts Price();            // The story's running mission asks for these materials.
  static bool IsAllDone();              // Every letter is delivered, and every world mission and challenge won.

 private:
  void Enter(const MissionInfo& mission);
  void Kill(const MissionInfo& mission);
  void Make(const MissionInfo& mission);
  void Raise(const std::string& npcID);
  void Procure(const ItemCounts& price);
  void Cook();
  void TakeApart();
  void Rescue(const MissionInfo& mission);
  void FlyOut();
  void Browse();
  bool Muster(int size);

  Player& player_;
  size_t browsed_ = 0;
};

}  // namespace Autoplay
