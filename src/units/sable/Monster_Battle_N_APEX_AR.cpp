#include "engine/scene/ComponentClass.h"
#include "units/enemy/GunTurn.h"

// The Adjuster is a rifleman who often rolls before he fires.
class Monster_Battle_N_APEX_AR : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of its rolls.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  void InitAIBattle() override { turn_.Reset(); }
  void UpdateBattle(float, Vec3, Vec3) override { turn_.Decide(); }

 private:
  GunTurn turn_{*this, {.Learns = true, .RollChance = 33, .TauntChance = 30}, &MoveCurve_1};
};
COMPONENT(Monster_Battle_N_APEX_AR);
