#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/EnemyChar_WD.h"

// The Teasel closes in by short walks, and mostly leaps after each of them.
class Monster_Battle_N_WD_Sneaker : public EnemyChar_WD {
 public:
  Curve MoveCurve_1;  // This is the speed of the leap.
  FIELDS_AFTER(EnemyChar_WD, MoveCurve_1)

  void InitAIBattle() override { Action_Count = Move_Count = 0; }

  void UpdateBattle(float len, Vec3, Vec3 dir) override {
    if (!Ready()) return;
    if (len <= 1.5f) return StrikeOrRest(0.3f);
    if (len > 12) return Approach(30, 7);
    if (len > 7) return Approach(10, 4);

    ATK_Count = 0;
    if (Move_Count > 0 && Chance(66)) {
      const float swerve = Chance(50) ? 0 : Util::RandParams(0.8f, -0.8f);
      PlayClip(eAnimClipType::Atk3, true).SetMove(MoveCurve_1, dir + Vec3(0, swerve));
      Move_Count = 0;
    } else if (Move_Count > 0 && Action_Count > 5 && Chance(30)) {
      PlayTaunt();
      Action_Count = 0;
    } else {
      Approach(7.5f, 0.8f);
      ++Action_Count;
      ++Move_Count;
    }
  }

 private:
  int Action_Count = 0, Move_Count = 0;  // These count the walks since the last taunt, and since the last leap.
};
COMPONENT(Monster_Battle_N_WD_Sneaker);
