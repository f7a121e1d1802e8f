#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/EnemyChar_WD.h"

// The Burr plods up to its target and grabs. When it has been led on for long, it stops to complain.
class Monster_Battle_N_WD_Walker : public EnemyChar_WD {
 public:
  void InitAIBattle() override { Action_Count = 0; }

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (!Ready()) return;
    if (len <= 1.3f) return StrikeOrRest(0.25f);
    if (len > 10) return Approach(30, 7);
    if (len > 4) return Approach(10, 3);

    ATK_Count = 0;
    if (Action_Count > 5 && Chance(30)) {
      PlayTaunt();
      Action_Count = 0;
    } else {
      Approach(7.5f, 0.8f);
      ++Action_Count;
    }
  }

 private:
  int Action_Count = 0;  // This counts the short walks since the last taunt.
};
COMPONENT(Monster_Battle_N_WD_Walker);
