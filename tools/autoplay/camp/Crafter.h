#pragma once

#include <vector>

#include "save/Records.h"
#include "tools/autoplay/body/Hands.h"

class UICountSlider;
class UserItemData;
struct CookingInfo;
struct ProductionInfo;

namespace Autoplay {

class Logbook;
class Traveller;
class Walker;

// The `Crafter` walks to a facility and uses its window. What he is asked for can be paid.
class Crafter {
 public:
  Crafter(Hands& hands, Walker& walker, Traveller& traveller, Logbook& logbook)
      : hands_(hands), walker_(walker), traveller_(traveller), logbook_(logbook) {}

  void Make(const ProductionInfo& recipe, int times = 1);
  void Cook(const CookingInfo& recipe, int times = 1);
  void Raise(const std::string& npcID);                       // This repairs what is broken, and upgrades what isn't.
  bool Store(const std::vector<Saved<UserItemData>>& items);  // The answer is false if the storage is full.
  void Sleep();

 private:
  template <class Window>
  Window& Open(std::string_view npcID);
  void Slide(const UICountSlider& slider, int value);

  Hands& hands_;
  Walker& walker_;
  Traveller& traveller_;
  Logbook& logbook_;
};

}  // namespace Autoplay
