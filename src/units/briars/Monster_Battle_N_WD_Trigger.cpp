#include "engine/base/Curve.h"
#include "engine/scene/ComponentClass.h"
#include "units/briars/EnemyChar_WD.h"

// The Puffball runs at the squad and bursts. It only trails other monsters, who aren't worth its one life.
class Monster_Battle_N_WD_Trigger : public EnemyChar_WD {
 public:
  Curve MoveCurve_1;  // This is the speed of its last run, which has to outlast the burst.
  FIELDS_AFTER(EnemyChar_WD, MoveCurve_1)

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (Opens()) return;
    if (len > 10) return Approach(30, 7);
    if (len > 5.5f) return Approach(10, 3);
    if (IsTargetNPC()) return Approach(10, 2);
    PlayLastRun(MainFireData, 1.65f, MoveCurve_1);
  }
};
COMPONENT(Monster_Battle_N_WD_Trigger);
