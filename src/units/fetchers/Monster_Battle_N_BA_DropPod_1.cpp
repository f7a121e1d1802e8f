#include "engine/base/Curve.h"
#include "engine/scene/ComponentClass.h"
#include "units/enemy/EnemyChar.h"

// The Whippet throws a ticking hat box ahead of itself and runs after it. That is the last thing it does.
class Monster_Battle_N_BA_DropPod_1 : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of the run.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  void InitAIBattle() override { FireData_1 = Weapon("M80108"); }
  void UpdateBattle(float, Vec3, Vec3) override { PlayLastRun(FireData_1, 0.01f, MoveCurve_1); }

 private:
  SharedFire FireData_1;
};
COMPONENT(Monster_Battle_N_BA_DropPod_1);
