#pragma once

#include <vector>

#include "tools/autoplay/Habits.h"
#include "tools/autoplay/field/Way.h"

class BaseObject;
class EnemyChar;

namespace Autoplay {

// `Footwork` decides where the leader steps in a fight: into range, out of harm's way, and over to who is down.
class Footwork {
 public:
  explicit Footwork(const Habits& habits) : habits_(habits) {}

  Vec2 Choose(const EnemyChar& target, const std::vector<EnemyChar*>& foes);  // The answer is the stick's tilt.
  bool ClosesIn = false;  // Shots from here have done nothing, whatever the reason.
  static bool IsInRange(const BaseObject& target, Vec2 from);
  static bool CanHit(const BaseObject& target, Vec2 from);

 private:
  Vec2 Wish(const EnemyChar& target, const std::vector<EnemyChar*>& foes);

  const Habits& habits_;
  Way way_;
  Vec2 last_;
};

}  // namespace Autoplay
