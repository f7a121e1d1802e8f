#pragma once

#include <optional>

#include "data/enums/Items.h"
#include "data/items/ItemCounts.h"
#include "tools/autoplay/body/Hands.h"

struct CookingInfo;
struct ProductionInfo;

namespace Autoplay {

class Crafter;
class Outfitter;

// The `Quartermaster` decides what the materials are spent on: first on what keeps the squad going, then on gear, and
// what is left on the camp. He never touches what the running mission asks for.
class Quartermaster {
 public:
  Quartermaster(Crafter& crafter, Outfitter& outfitter) : crafter_(crafter), outfitter_(outfitter) {}

  bool DoChore();  // This is for the basecamp. The answer is false when all is done.
  bool WantsHome() const;
  bool Convert(const ItemCounts& price);  // This makes something that is lacking from other materials, if it can.

  static const ProductionInfo* BestRecipe(std::optional<eItemType> type = {});  // It may be none.
  static const CookingInfo* BestDish();

 private:
  bool Restock();
  bool Build();
  bool Improve();
  bool Store();

  Crafter& crafter_;
  Outfitter& outfitter_;
  double lastHome_ = 0;
  int fullOnDay_ = -1;  // The storage has refused something on that day.
};

}  // namespace Autoplay
