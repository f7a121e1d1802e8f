#pragma once

#include "tools/autoplay/body/Hands.h"

class InteractionObj;
class Trigger;

namespace Autoplay {

// The `Walker` takes the leader to things on the map. Each answer tells whether he got there. A walk is interrupted as
// soon as the controls are taken away or `mustStop` holds.
class Walker {
 public:
  using Condition = std::function<bool()>;

  Walker(Hands& hands, Condition mustStop) : hands_(hands), mustStop_(std::move(mustStop)) {}

  bool Approach(const std::function<Vec2()>& goal, const Condition& isThere);
  bool Approach(Vec2 goal, const Condition& isThere);
  // Loot and triggers only notice who walks in, so the leader first steps out of one in which he stands.
  bool WalkInto(const Trigger& area, const Condition& isDone);

  bool Use(const InteractionObj& thing);  // This ends with the press of the context button.
  void Visit(std::string_view npcID);     // One who is missing or out of reach has the player stuck.
  // This stops on a gate, at a door or over somebody injured, and waits until the bar has filled.
  bool StandOn(const Trigger& area);
  void WaitWhile(const Condition& holds);

 private:
  void Watch();

  Hands& hands_;
  Condition mustStop_;
};

}  // namespace Autoplay
