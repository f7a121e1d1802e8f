#include "engine/scene/ComponentClass.h"
#include "units/enemy/GunTurn.h"

// The Assessor fires a rocket tube, which he has to load anew after every shot.
class Monster_Battle_N_APEX_RL : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of its rolls.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  void InitAIBattle() override { turn_.Reset(); }
  void UpdateBattle(float, Vec3, Vec3) override { turn_.Decide(); }

 private:
  static constexpr GunHabits Habits{.Reload = GunHabits::eReload::EveryTurn,
                                    .RollChance = 33,
                                    .TauntChance = 33,
                                    .TurnsBeforeTaunt = 1,
                                    .TurnsAfterTaunt = 1,
                                    .RestBeforeStep = 2.75f};
  GunTurn turn_{*this, Habits, &MoveCurve_1};
};
COMPONENT(Monster_Battle_N_APEX_RL);
