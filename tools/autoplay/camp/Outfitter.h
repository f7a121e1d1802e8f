#pragma once

#include "save/Records.h"
#include "tools/autoplay/body/Hands.h"

class TeamChar;
class UIWindowItemInfo;
class UserItemData;

namespace Autoplay {

class Logbook;

// The `Outfitter` does what is done in the inventory. Each call does one thing, and answers false if there is none.
class Outfitter {
 public:
  using Item = Saved<UserItemData>;

  Outfitter(Hands& hands, Logbook& logbook) : hands_(hands), logbook_(logbook) {}

  bool Equip();
  bool Repair();
  bool TakeApart();  // This is for gear that helps nobody.
  bool Discard();    // This makes room by destroying what is worth least.
  void Improve(const Item& worn);

  static int FreePlaces();
  static int ToolsNeeded();

 private:
  UIWindowItemInfo& OpenCard(const Item& item, const TeamChar* member = nullptr);
  bool TakePartOff(const Item& gun);

  Hands& hands_;
  Logbook& logbook_;
};

}  // namespace Autoplay
