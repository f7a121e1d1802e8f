#include "engine/scene/ComponentClass.h"
#include "units/enemy/RadioOperator.h"

// The Herald announces the same servants whatever his own level is.
class Monster_Battle_N_TL_Radio : public RadioOperator {
  std::string TroopsWeaponID() const override { return "M96001-2V10"; }
};
COMPONENT(Monster_Battle_N_TL_Radio);
