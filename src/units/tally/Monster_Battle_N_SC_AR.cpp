#include "engine/scene/ComponentClass.h"
#include "units/enemy/Gunman.h"

// The Clerk is a rifleman who jams, fumbles and jeers until he has learned his trade.
class Monster_Battle_N_SC_AR : public Gunman {
 public:
  Monster_Battle_N_SC_AR()
      : Gunman({.Learns = true, .TauntChance = 30, .PauseBeforeRoll = 0.25f, .PauseAfterRoll = 0}) {}
};
COMPONENT(Monster_Battle_N_SC_AR);
