#include "engine/scene/ComponentClass.h"
#include "units/enemy/Gunman.h"

// This is the plain Gnat, which only fires and steps aside.
class Monster_Battle_N_APEX_Drone2 : public Gunman {
 public:
  Monster_Battle_N_APEX_Drone2()
      : Gunman({.Reload = GunHabits::eReload::Machine,
                .PauseBeforeRoll = 0.25f,
                .PauseAfterRoll = 0,
                .RestBeforeStep = 0.75f}) {}
};
COMPONENT(Monster_Battle_N_APEX_Drone2);
