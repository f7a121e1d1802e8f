#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/enemy/EnemyChar.h"

// The Closer, and the Tally's Bailiff, run or roll up to their target and strike twice in one swing.
class Monster_Battle_N_APEX_SP : public EnemyChar {
 public:
  Curve MoveCurve_1;  // This is the speed of its rolls.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  void UpdateBattle(float len, Vec3, Vec3 dir) override {
    if (!Ready()) return;
    if (len > 10) return Approach(30, 9);
    if (len > 6) return Approach(10, 5);
    if (len > 1.7f) return Rush(dir);
    PlayFire(eAnimClipType::Shoot, 0.8f, true, MainFireData, false, {0.3f, 0.35f});
  }

 private:
  // A roll takes the place of the walk as soon as it starts.
  void Rush(Vec3 dir) {
    Approach(7.5f, 1.25f);
    if (Chance(33)) PlayRoll(eAnimClipType::Front_Roll, MoveCurve_1, dir + Vec3(0, 0.4f * DrawDodgeSide()));
  }
};
COMPONENT(Monster_Battle_N_APEX_SP);
