#include "engine/scene/ComponentClass.h"
#include "units/briars/EnemyChar_WD.h"

// The Nettle comes in wide zigzags, and runs the last stretch straight at its target.
class Monster_Battle_N_WD_Runner : public EnemyChar_WD {
 public:
  void UpdateBattle(float len, Vec3, Vec3) override {
    if (!Ready()) return;
    if (len <= 1.5f) return StrikeOrRest(0.175f);
    if (len > 10) return Approach(30, 7);
    if (len > 5) return Approach(25, 3);
    ATK_Count = 0;
    Approach(0, 0.6f);
  }
};
COMPONENT(Monster_Battle_N_WD_Runner);
