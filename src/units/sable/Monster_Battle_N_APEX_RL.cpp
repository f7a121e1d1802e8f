#include "engine/scene/ComponentClass.h"
#include "units/enemy/Gunman.h"

// The Assessor fires a rocket tube, which he has to load anew after every shot.
class Monster_Battle_N_APEX_RL : public Gunman {
 public:
  Monster_Battle_N_APEX_RL() : Gunman(GunHabits::OfRocketTube(GunHabits::eReload::EveryTurn, 2.75f)) {}
};
COMPONENT(Monster_Battle_N_APEX_RL);
