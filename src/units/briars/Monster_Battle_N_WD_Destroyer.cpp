#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/BriarBoss.h"

// Mangold throws blades from its reel and lunges; in between it mows a lane or throws bales. Near its end it stamps,
// which throws more blades.
class Monster_Battle_N_WD_Destroyer : public BriarBoss {
 public:
  Curve MoveCurve_1, MoveCurve_2;  // These are its speeds in the lunge and while it mows.
  FIELDS_AFTER(BriarBoss, MoveCurve_1, MoveCurve_2)

  void InitAIBattle() override {
    BriarBoss::InitAIBattle();
    FireData_1 = Weapon("M21001");
    FireData_2 = Weapon("M21001-1");
    FireData_3 = Weapon("M21001-2");
    FireData_4 = Weapon("M21001-3");
    FireData_5 = Weapon("M21001-4");
    FireData_6 = PhaseSummons("M21001-5", Level() >= 10 ? "Lv10" : Level() == 9 ? "Lv9" : "");
  }

  void UpdateBattle(float len, Vec3, Vec3 dir) override {
    if (!MoveAble() || Opens() || CallsForHelp(FireData_6)) return;
    if (IsGreatAttackDue()) return GreatAttack(dir);
    if (WalksUp(2)) return;
    if (!Chance(len > 4 ? 50 : 70))
      PlayFire(Atk3, FireData_3, false, {1.025f}).SetMove(MoveCurve_1, dir);
    else if (HealthRate() <= 40)
      PlayFire(Atk2, FireData_2, false, {0.533f});
    else
      PlayFire(Shoot, FireData_1, false, {0.533f});
    EndAttack();
  }

 private:
  using enum eAnimClipType;

  void GreatAttack(Vec3 dir) {
    PlayDelay(Breath);
    if (Chance(50))
      PlayFire(Atk4, FireData_4, false, {0.45f, 0.7f, 0.95f, 1.2f, 1.69f}).SetMove(MoveCurve_2, dir);
    else
      PlayFire(Atk5, FireData_5, false, {1.6f});
    EndGreatAttack();
  }

  SharedFire FireData_1, FireData_2, FireData_3;  // These are the blades, the stamping and the lunge.
  SharedFire FireData_4, FireData_5;              // These are the mowing and the bales.
  PhaseWeapons FireData_6;
};
COMPONENT(Monster_Battle_N_WD_Destroyer);
