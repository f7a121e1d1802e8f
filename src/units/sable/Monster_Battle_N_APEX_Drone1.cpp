#include "engine/scene/ComponentClass.h"
#include "units/enemy/Gunman.h"

// This is the nimble Gnat, which dodges before every other salvo.
class Monster_Battle_N_APEX_Drone1 : public Gunman {
 public:
  Monster_Battle_N_APEX_Drone1()
      : Gunman({.Reload = GunHabits::eReload::Machine, .RollChance = 50, .RestBeforeStep = 0.75f}) {}
};
COMPONENT(Monster_Battle_N_APEX_Drone1);
