#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/enemy/EnemyChar.h"

// The Collector fires a burst and circles his target. Now and then one of his two tricks comes first.
class Monster_Battle_N_Gunner : public EnemyChar {
 public:
  void InitAIBattle() override {
    FireData_1 = Weapon("M10014A");
    FireData_2 = Weapon("M10014B");
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (!MoveAble() || CloseIn(6.5f)) return;

    const bool playsTrick = Action_Count <= 0 && Chance(20);
    Circle(MainFireData->FireRate() * static_cast<float>(Magazine()) + (playsTrick ? 3.55f : 1.75f));
    if (playsTrick) {
      if (Chance(50))
        PlayFire(eAnimClipType::Action_01, FireData_1, true, {0});
      else
        PlayFire(eAnimClipType::Action_02, FireData_2, true, {0});
      Action_Count = 4;
    }
    --Action_Count;
    PlayDelay(0.25f);
    PlayAutoFire();
  }

 private:
  SharedFire FireData_1, FireData_2;
  int Action_Count = 0;  // This many turns have to come before the next trick.
};
COMPONENT(Monster_Battle_N_Gunner);
