#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/BriarBoss.h"

// Mandrake sings from afar, with one more voice for each quarter of its health that is gone, and strikes with its book
// at whoever comes near. After anything that takes all its breath, it sweeps through the squad to a new place.
class Monster_Battle_N_WD_Screamer : public BriarBoss {
 public:
  Curve MoveCurve_1;  // This is the speed of the sweep.
  FIELDS_AFTER(BriarBoss, MoveCurve_1)

  void InitAIBattle() override {
    BriarBoss::InitAIBattle();
    FireData_1 = Weapon("M22001");
    FireData_2 = Weapon("M22001-1");
    FireData_2_1 = Weapon("M22001-1V1");
    FireData_2_2 = Weapon("M22001-1V2");
    FireData_2_3 = Weapon("M22001-1V3");
    FireData_3 = Weapon("M22001-2");
    FireData_4 = Weapon("M22001-3");
    FireData_4_1 = Weapon("M22001-3-1");
    FireData_5 = Weapon("M22001-4");
    FireData_6 = Weapon(Level() >= 10 ? "M22001-5Lv10" : "M22001-5");
  }

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (!MoveAble() || Opens()) return;
    if (NextPhase(SPATK_Count, {75, 50, 25})) return RaiseSeedbed();
    if (IsGreatAttackDue()) return GreatAttack();
    if (WalksUp(5)) return;
    if (len <= 4 && Chance(50)) {
      PlayFire(Shoot, FireData_1, false, {0.75f});
    } else if (len <= 4 && Chance(30)) {
      Sweep();
      return EndAttack(Breath);
    } else {
      PlayFire(Atk2, RangeFire(), false, {1.05f});
    }
    EndAttack();
  }

 private:
  using enum eAnimClipType;

  const SharedFire& RangeFire() const {
    const float health = HealthRate();
    return health >= 75 ? FireData_2 : health >= 50 ? FireData_2_1 : health >= 25 ? FireData_2_2 : FireData_2_3;
  }

  void Sweep() { PlayFire(Atk3, FireData_3, false, {0}).SetMove(MoveCurve_1, TargetDir); }

  void RaiseSeedbed() {
    PlayDelay(Breath);
    PlayFire(Atk6, FireData_6, false, {2.4f});
    Sweep();
  }

  void GreatAttack() {
    PlayDelay(Breath);
    Chance(50) ? Scream() : SingDown();
    EndGreatAttack();
  }

  void Scream() {
    if (HealthRate() <= 50)
      PlayFire(Atk4, FireData_4, false, {2.175f});
    else
      PlayFire(Atk4, FireData_4_1, false, {2.25f});
    Sweep();
  }

  void SingDown() {
    FireData_5->SetDropData(DrawSlant());
    PlayFire(Atk5, FireData_5, false,
             {0.6f, 0.8f, 1, 1.2f, 1.4f, 1.6f, 1.8f, 2, 2.2f, 2.4f, 2.6f, 2.8f, 3, 3.2f, 3.25f});
  }

  SharedFire FireData_1;                                            // This is the book.
  SharedFire FireData_2, FireData_2_1, FireData_2_2, FireData_2_3;  // These are the chords, the thinnest first.
  SharedFire FireData_3;                                            // This is the echo that a sweep leaves behind.
  SharedFire FireData_4, FireData_4_1;                              // These are the late scream and the early one.
  SharedFire FireData_5, FireData_6;  // These are the notes that fall from above, and the call for a Seedbed.
};
COMPONENT(Monster_Battle_N_WD_Screamer);
