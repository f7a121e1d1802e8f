#include "engine/scene/ComponentClass.h"
#include "units/enemy/GunTurn.h"

// This is the nimble Gnat, which dodges before every other salvo.
class Monster_Battle_N_APEX_Drone1 : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of its rolls.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  void InitAIBattle() override { turn_.Reset(); }
  void UpdateBattle(float, Vec3, Vec3) override { turn_.Decide(); }

 private:
  GunTurn turn_{
      *this, {.Reload = GunHabits::eReload::Machine, .RollChance = 50, .RestBeforeStep = 0.75f}, &MoveCurve_1};
};
COMPONENT(Monster_Battle_N_APEX_Drone1);
