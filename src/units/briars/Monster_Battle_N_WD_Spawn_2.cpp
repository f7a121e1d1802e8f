#include "core/math/Chance.h"
#include "engine/base/Curve.h"
#include "engine/scene/ComponentClass.h"
#include "units/enemy/EnemyChar.h"

// This Samara waits longer than the other before it dives, and bursts into one of two stars of thorns.
class Monster_Battle_N_WD_Spawn_2 : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of the dive, which has to outlast the burst.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  void InitAIBattle() override {
    FireData_1 = Weapon("M17207");
    FireData_2 = Weapon("M17207-1");
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    PlayDelay(Random::Range(8.f, 13.f));
    PlayLastRun(Util::RandParams(FireData_1, FireData_2), 2.75f, MoveCurve_1);
  }

 private:
  SharedFire FireData_1, FireData_2;
};
COMPONENT(Monster_Battle_N_WD_Spawn_2);
