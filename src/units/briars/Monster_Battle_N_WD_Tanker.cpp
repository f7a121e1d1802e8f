#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/EnemyChar_WD.h"

// The Hogweed is slow, and charges when it has walked a few times without reaching its target.
class Monster_Battle_N_WD_Tanker : public EnemyChar_WD {
 public:
  Curve MoveCurve_1;  // This is the speed of the charge.
  FIELDS_AFTER(EnemyChar_WD, MoveCurve_1)

  void InitAIBattle() override {
    FireData_1 = Weapon("M15001-1");
    Move_Count = 0;
  }

  void UpdateBattle(float len, Vec3, Vec3 dir) override {
    if (!Ready()) return;
    if (len <= 2) return StrikeOrRest(0.55f);
    if (len > 10) return Approach(30, 8.5f);

    const bool isNear = len <= 5;
    if (isNear) ATK_Count = 0;
    if (isNear ? Move_Count >= 4 && Chance(40) : Move_Count >= 3 && Chance(50)) {
      PlayFire(eAnimClipType::Atk2, FireData_1, false, {2.6f}).SetMove(MoveCurve_1, dir);
      Move_Count = 0;
    } else {
      Approach(7.5f, isNear ? 1.5f : 4.5f);
      ++Move_Count;
    }
  }

 private:
  SharedFire FireData_1;  // This is the blow that ends the charge.
  int Move_Count = 0;
};
COMPONENT(Monster_Battle_N_WD_Tanker);
