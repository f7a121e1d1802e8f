#pragma once

#include "data/items/ItemCounts.h"
#include "tools/autoplay/field/Chart.h"

namespace Autoplay {

class Crafter;
class Explorer;
class Logbook;
class Traveller;

// The `Forager` goes out for what the squad lacks: kills, materials or experience. What hasn't been seen yet comes
// before fights that are repeated. Each call is one move towards it.
class Forager {
 public:
  using Worth = std::function<float(const MonsterInfo&)>;

  Forager(Explorer& explorer, Traveller& traveller, Crafter& crafter, Logbook& logbook)
      : explorer_(explorer), traveller_(traveller), crafter_(crafter), logbook_(logbook) {}

  // `firstChoice` is the zone in which to look first, if any.
  void Hunt(const Worth& worth, const ZoneInfo* firstChoice, std::string_view what);
  void Gather(const ItemCounts& price);
  void GatherGear();
  void Train();

  static int SafeLevel();  // The squad is strong enough for zones up to this level.

 private:
  void Repeat(const Worth& worth, std::string_view what);

  Explorer& explorer_;
  Traveller& traveller_;
  Crafter& crafter_;
  Logbook& logbook_;
};

}  // namespace Autoplay
