#include "engine/scene/ComponentClass.h"
#include "units/briars/EnemyChar_WD.h"

// The Nettle comes in wide zigzags, and runs the last stretch straight at its target.
class Monster_Battle_N_WD_Runner : public EnemyChar_WD {
 public:
  void UpdateBattle(float len, Vec3, Vec3) override { RunAndStrike(len, 0.175f); }
};
COMPONENT(Monster_Battle_N_WD_Runner);
