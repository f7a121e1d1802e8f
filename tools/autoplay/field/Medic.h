#pragma once

#include "tools/autoplay/body/Hands.h"

class TeamChar;
struct ItemInfo;

namespace Autoplay {

class Logbook;
class Walker;

// The `Medic` keeps the squad on its feet.
class Medic {
 public:
  Medic(Hands& hands, Walker& walker, Logbook& logbook) : hands_(hands), walker_(walker), logbook_(logbook) {}

  bool HealBelow(float share);  // This gives a kit or a meal to one member who has less of his health.
  bool TreatInjured();

  static int HealingOf(const ItemInfo& kit, int quality = 0);
  static int KitsHeld();
  static int HealingHeld();  // All kits and meals together restore so much health.

 private:
  void Heal(const TeamChar& member);

  Hands& hands_;
  Walker& walker_;
  Logbook& logbook_;
};

}  // namespace Autoplay
