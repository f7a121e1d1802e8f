#include "engine/scene/ComponentClass.h"
#include "units/enemy/Gunman.h"

// The Usher fires a rocket tube that loads itself.
class Monster_Battle_N_TL_RL : public Gunman {
 public:
  Monster_Battle_N_TL_RL() : Gunman(GunHabits::OfRocketTube(GunHabits::eReload::Never, 1.75f)) {}
};
COMPONENT(Monster_Battle_N_TL_RL);
