#pragma once

#include "tools/autoplay/body/Hands.h"
#include "tools/autoplay/field/Footwork.h"

namespace Autoplay {

class Logbook;
class Medic;

// The `Fighter` takes on whoever attacks the squad or comes into its range.
class Fighter {
 public:
  Fighter(Hands& hands, Medic& medic, Logbook& logbook, const Habits& habits)
      : hands_(hands), medic_(medic), logbook_(logbook), habits_(habits) {}

  bool IsNeeded() const { return !Opponents().empty(); }
  void Fight();  // This returns when nobody is left or the controls are taken away.

  // The squad has tried long enough to get at this foe, and now lets him be.
  bool HasGivenUp(const EnemyChar& foe) const;

 private:
  std::vector<EnemyChar*> Opponents() const;
  void UseSkills(const std::vector<EnemyChar*>& foes);
  void UseHeavyArms(const EnemyChar& target, const std::vector<EnemyChar*>& foes);

  Hands& hands_;
  Medic& medic_;
  Logbook& logbook_;
  const Habits& habits_;
  std::vector<LifeRef<EnemyChar>> givenUp_;
  LifeRef<EnemyChar> quarry_;  // The way to him may lead out of earshot, and the fight must not end for that.
};

}  // namespace Autoplay
