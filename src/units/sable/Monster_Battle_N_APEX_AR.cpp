#include "engine/scene/ComponentClass.h"
#include "units/enemy/Gunman.h"

// The Adjuster is a rifleman who often rolls before he fires.
class Monster_Battle_N_APEX_AR : public Gunman {
 public:
  Monster_Battle_N_APEX_AR() : Gunman({.Learns = true, .RollChance = 33, .TauntChance = 30}) {}
};
COMPONENT(Monster_Battle_N_APEX_AR);
