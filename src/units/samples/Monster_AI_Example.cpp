#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/enemy/EnemyChar.h"

// This behaviour shows the orders that a new one can start from: walks, a plain attack, a dash and a weapon of its own.
class Monster_AI_Example : public EnemyChar {
 public:
  Curve MoveCurve_1, MoveCurve_2;
  FIELDS_AFTER(EnemyChar, MoveCurve_1, MoveCurve_2)

  float SearchRadius() const override { return 5; }
  std::string_view DieWeaponID() const override { return "100001"; }

  void InitAIBattle() override {
    Ex1_FireData = FireData::Create("EX_1_WEAPON_ID");
    Ex2_FireData = FireData::Create("EX_2_WEAPON_ID");
    Ex3_FireData = FireData::Create("EX_3_WEAPON_ID");
    DashBoomFireData = FireData::Create("DASH_BOOM_WEAPON_ID");
  }

  void UpdateBattle(float len, Vec3 pos, Vec3) override {
    if (len > 10) return Approach(30, 7);
    if (len > 4) return Approach(15, 3);
    if (len > 1.75f) return Chance(10) ? DashAndBoom(pos) : Approach(50, 0.3f);
    if (len > 1) return Approach(0, 0.3f);
    Atk();
  }

 private:
  void DashAndBoom(Vec3 pos) {
    DashAtk(pos);
    Fire(*DashBoomFireData);
  }

  SharedFire Ex1_FireData, Ex2_FireData, Ex3_FireData, DashBoomFireData;
};
COMPONENT(Monster_AI_Example);
