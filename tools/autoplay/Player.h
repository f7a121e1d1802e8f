#pragma once

#include "tools/autoplay/body/Reader.h"
#include "tools/autoplay/camp/Crafter.h"
#include "tools/autoplay/camp/Outfitter.h"
#include "tools/autoplay/camp/Quartermaster.h"
#include "tools/autoplay/camp/Scholar.h"
#include "tools/autoplay/field/Explorer.h"
#include "tools/autoplay/field/Fighter.h"
#include "tools/autoplay/field/Medic.h"
#include "tools/autoplay/field/Traveller.h"
#include "tools/autoplay/field/Walker.h"
#include "tools/autoplay/story/Errands.h"
#include "tools/autoplay/story/Forager.h"
#include "tools/autoplay/story/Logbook.h"

namespace Autoplay {

// The `Player` plays the game as a sensible person would, through fingers and keys. He reads the game to decide, and
// keeps no plans: each turn does the most urgent thing, so he can take over any game at any moment.
//
//   Play game({.NewPlayer = true});
//   Player player(game);
//   for (int step = 0; step <= 3; ++step) player.PlayStep(step);  // throws `Stuck`
class Player {
 public:
  explicit Player(Play& game, Habits habits = {});
  ~Player();

  Logbook::Figures PlayStep(int number);
  void PlayUntil(const std::function<bool()>& holds);

  // Whoever wants to trouble the player does it in one of these, and may throw `Interrupted` or `Stuck`. Before a turn
  // the squad obeys the stick.
  std::function<void()> BeforeTurn, AfterFrame;

  const Habits Habit;
  Logbook Log;
  Hands Hand;
  Reader Read{Hand};
  Walker Walk{Hand, [this] { return Fight.IsNeeded(); }};
  Medic Heal{Hand, Walk, Log};
  Fighter Fight{Hand, Heal, Log, Habit};
  Traveller Travel{Hand, Walk, [this] { return LookAround(); }};
  Explorer Explore{Hand, Walk, Travel, Fight, Log};
  Outfitter Outfit{Hand, Log};
  Scholar Study{Hand};
  Crafter Craft{Hand, Walk, Travel, Log};
  Quartermaster Supply{Craft, Outfit};
  Forager Forage{Explore, Travel, Craft, Log};
  Errands Follow{*this};

 private:
  void Turn();
  bool KeepUp();
  bool KeepHouse();
  bool AskBack();
  bool LookAround();
  void CheckHeadway();

  Play& game_;
  bool goesHome_ = false, isBeaten_ = false;
  int gameOvers_ = 0, defeats_ = 0, levelWanted_ = 0;
  std::string mission_;
  double missionBegan_ = 0, lastTurn_ = 0, lastErrand_ = 0;
  int idleTurns_ = 0;
};

}  // namespace Autoplay
