#include "core/text/Format.h"
#include "engine/base/Curve.h"
#include "engine/base/Random.h"
#include "engine/scene/ComponentClass.h"
#include "units/enemy/EnemyChar.h"

// This Samara hovers for a while, and then dives the way it first saw its target and bursts.
class Monster_Battle_N_WD_Spawn_1 : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of the dive, which has to outlast the burst.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  void InitAIBattle() override {
    const bool hasOwnBurst = Level() >= 8 && Level() <= 10;
    burst_ = Weapon(Format("M{0}", 17100 + (hasOwnBurst ? Level() : 7)));
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    PlayDelay(Random::Range(5.f, 10.f));
    PlayLastRun(burst_, 2.75f, MoveCurve_1);
  }

 private:
  SharedFire burst_;
};
COMPONENT(Monster_Battle_N_WD_Spawn_1);
