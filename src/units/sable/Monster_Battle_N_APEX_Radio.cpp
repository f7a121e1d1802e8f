#include "core/text/Format.h"
#include "engine/scene/ComponentClass.h"
#include "units/enemy/RadioOperator.h"

// The Dispatcher calls troops of his own level, as far as Sable has them.
class Monster_Battle_N_APEX_Radio : public RadioOperator {
  std::string TroopsWeaponID() const override {
    return Format("M54001-2V{0}", Level() >= 5 && Level() <= 9 ? Level() : 4);
  }
};
COMPONENT(Monster_Battle_N_APEX_Radio);
