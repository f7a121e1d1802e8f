#pragma once

#include <set>
#include <vector>

#include "engine/base/Math.h"

namespace Autoplay {

// A `Trail` remembers the squares of ground that somebody has been on.
class Trail {
 public:
  bool IsNew(Vec2 place) { return trodden_.emplace(RoundToInt(place.x), RoundToInt(place.y)).second; }

 private:
  std::set<std::pair<int, int>> trodden_;
};

// A `Way` leads the leader round the obstacles of the map to a goal, which may move.
class Way {
 public:
  Vec2 Heading(Vec2 goal);  // The answer is how to hold the stick in this frame.
  float Left() const;       // So far it is to the goal that was last asked for.

  static float LengthTo(Vec2 goal);
  static bool IsFree(Vec2 from, Vec2 to);

 private:
  void Plan(Vec2 goal);
  void PlanClosely(Vec2 goal);
  bool IsHeldUp();

  std::vector<Vec2> corners_;  // The next one comes first.
  double renewed_ = 0;         // The plan is made anew at this time.
  Vec2 checkedAt_{Infinity, Infinity};
  double checked_ = 0;
  int closePlans_ = 0;
  int heldUp_ = 0;  // So many checks in a row have found the leader on the spot.
};

}  // namespace Autoplay
