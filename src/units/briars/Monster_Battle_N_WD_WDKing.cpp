#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/BriarBoss.h"

// Old Marrow pounds and bowls with his millstone, and grinds his way across the quarry. While he is strong he also
// brings his whole weight down; from half his health on he blows flour instead.
class Monster_Battle_N_WD_WDKing : public BriarBoss {
 public:
  Curve MoveCurve_1;  // This is his speed while he grinds.
  FIELDS_AFTER(BriarBoss, MoveCurve_1)

  Monster_Battle_N_WD_WDKing() : BriarBoss(eEventType::Kill_WD_King) {}

  void InitAIBattle() override {
    BriarBoss::InitAIBattle();
    FireData_1 = Weapon("M18001");
    FireData_2 = Weapon("M18001-1");
    FireData_3 = Weapon("M18001-2");
    FireData_4 = Weapon("M18001-3");
    FireData_5 = Weapon("M18001-4");
    FireData_6 = PhaseSummons("M18001-5", Level() >= 10 ? "Lv10" : "");
  }

  void UpdateBattle(float len, Vec3, Vec3 dir) override {
    if (!MoveAble() || Opens() || CallsForHelp(FireData_6)) return;
    if (IsGreatAttackDue()) return GreatAttack(dir);
    if (WalksUp(2)) return;
    if (Chance(len > 4 ? 50 : 75))
      PlayFire(Shoot, FireData_1, false, {0.84f});
    else
      PlayFire(Atk2, FireData_2, false, {0.77f});
    EndAttack();
  }

 private:
  using enum eAnimClipType;

  void GreatAttack(Vec3 dir) {
    PlayDelay(Breath);
    if (Chance(50))
      PlayFire(Atk4, FireData_4, false, {2.1f, 2.3f, 2.5f, 2.7f, 2.9f, 3.1f}).SetMove(MoveCurve_1, dir);
    else if (HealthRate() <= 50)
      PlayFire(Atk5, FireData_5, false, {2.1f, 2.4f, 2.7f});
    else
      PlayFire(Atk3, FireData_3, false, {2.65f});
    EndGreatAttack();
  }

  SharedFire FireData_1, FireData_2;              // These are the pounding and the bowling.
  SharedFire FireData_3, FireData_4, FireData_5;  // These are his whole weight, the grinding and the flour.
  PhaseWeapons FireData_6;
};
COMPONENT(Monster_Battle_N_WD_WDKing);
