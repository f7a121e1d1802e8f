#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/EnemyChar_WD.h"

// The Dock staggers from side to side on its way in, and once in a while stops for a trick.
class Monster_Battle_N_WD_Melee : public EnemyChar_WD {
 public:
  void InitAIBattle() override {
    FireData_1 = Weapon("M10001A");
    Action_Count = 0;
  }

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (len > 10) return Approach(30, 7);
    if (len > 4) return Approach(15, 3);
    if (len > 1.75f) return Stagger();
    if (len > 1) return Approach(0, 0.3f);
    Atk();
  }

 private:
  void Stagger() {
    if (Action_Count <= 0 && Chance(10)) {
      Approach(50, 0.3f, 1.667f);
      PlayFire(eAnimClipType::Action_01, FireData_1, true, {0});
      Action_Count = 7;
    } else {
      Approach(50, 0.3f);
      --Action_Count;
    }
  }

  SharedFire FireData_1;  // This is the weapon of the trick.
  int Action_Count = 0;   // This many staggers have to come before the next trick.
};
COMPONENT(Monster_Battle_N_WD_Melee);
