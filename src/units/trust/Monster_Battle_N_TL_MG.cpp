#include "engine/scene/ComponentClass.h"
#include "units/enemy/Gunman.h"

// The Steward carries a belt gun, and is too stiff to roll.
class Monster_Battle_N_TL_MG : public Gunman {
 public:
  Monster_Battle_N_TL_MG() : Gunman({.Learns = true, .TauntChance = 30}) {}
};
COMPONENT(Monster_Battle_N_TL_MG);
