#include "engine/scene/ComponentClass.h"
#include "units/enemy/GunTurn.h"

// This is the plain Gnat, which only fires and steps aside.
class Monster_Battle_N_APEX_Drone2 : public EnemyChar {
 public:
  void InitAIBattle() override { turn_.Reset(); }
  void UpdateBattle(float, Vec3, Vec3) override { turn_.Decide(); }

 private:
  static constexpr GunHabits Habits{
      .Reload = GunHabits::eReload::Machine, .PauseBeforeRoll = 0.25f, .PauseAfterRoll = 0, .RestBeforeStep = 0.75f};
  GunTurn turn_{*this, Habits};
};
COMPONENT(Monster_Battle_N_APEX_Drone2);
