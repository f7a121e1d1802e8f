#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "tools/autoplay/trouble/Trouble.h"

namespace Autoplay {

// `Troubles` beset a player for as long as they exist. If he arrives all the same, none of them strands anybody.
//
//   Troubles troubles(game, player, "crashes,waste", seed);
//   player.PlayStep(4);
class Troubles {
 public:
  static std::string Help();  // This has a line for each name.

  Troubles(Play& game, Player& player, std::string_view names, uint64_t seed);  // An unknown name throws.
  ~Troubles();

  std::map<std::string, int> TakeTally();  // This tells what has happened how often since the last call.

 private:
  void BeforeTurn();
  void AfterFrame();
  void FetchCrew();

  Trouble::Stage stage_;
  std::vector<std::unique_ptr<Trouble>> troubles_;
  const std::function<void()> othersBeforeTurn_, othersAfterFrame_;  // The player's hooks were set to these before.
  bool isStriking_ = false;
};

}  // namespace Autoplay
