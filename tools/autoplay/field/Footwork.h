#pragma once

#include <optional>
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

  void Choose(const EnemyChar& target, const std::vector<EnemyChar*>& foes);
  Vec2 Tilt();  // A dodge keeps its direction until the next choice, while a walk is steered round each corner.

  bool ClosesIn = false;  // Shots from here have done nothing, whatever the reason.
  static bool IsInRange(const BaseObject& target, Vec2 from);
  static bool CanHit(const BaseObject& target, Vec2 from);

 private:
  Vec2 Circle(const EnemyChar& boss);
  std::optional<Vec2> Goal(const EnemyChar& target, const std::vector<EnemyChar*>& foes);

  const Habits& habits_;
  Way way_;
  std::optional<Vec2> goal_;
  Vec2 last_;
  float sense_ = 90;  // The leader circles a boss this way round.
};

}  // namespace Autoplay
