#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/enemy/Radio.h"
#include "units/enemy/StoryBoss.h"

// Chamberlain Rook fences in rounds of five turns: he thrusts, thrusts or lunges, throws down his gloves, thrusts or
// lunges again, and ends with a flourish. Three times, as his health falls, he sends for servants.
class Monster_Battle_N_TL_ALEX : public StoryBoss {
 public:
  Curve MoveCurve_1;  // This is the speed of his pirouette.
  FIELDS_AFTER(EnemyChar, MoveCurve_1)

  Monster_Battle_N_TL_ALEX() : StoryBoss({eEventType::Meet_Alex, eEventType::Kill_Alex}) {}

  void InitAIBattle() override {
    FireData_1 = Weapon("MA4001-1");
    FireData_2 = Weapon("MA4001-2");
    FireData_3 = Weapon("MA4001-3");
    FireData_3_1 = Weapon("MA4001-3A");
    FireData_4 = Weapon("MA4001-4");
    FireData_5 = Weapon("MA4001-5");
    FireData_6 = Weapon("MA4001-6");
    FireData_7 = Summons("MA4001-7");
    Atk_Count = SPATK_Count = 0;
  }

  void OnReady() override { Radio::HandOut(*this); }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (!Ready()) return;
    if (NextPhase(SPATK_Count, {75, 50, 25})) return SendForServants();
    if (CloseIn(Combat_Range())) return;
    const int turn = std::exchange(Atk_Count, (Atk_Count + 1) % 5);
    if (turn == 2) return ThrowGloves();
    if (turn == 4) return Chance(50) ? Pirouette() : Salute();
    Sidestep(Stride, MainFireData->FireRate() * static_cast<float>(MainFireData->FireCount()) + 1);
    turn != 0 && Chance(50) ? Lunge() : Thrust();
    PlayDelay(Rest);
  }

 private:
  using enum eAnimClipType;
  static constexpr eAnimClipType TakesGuard = Action_01, DrawsBack = Action_02, PullsOffGlove = Action_03,
                                 StampsStaff = Action_04;
  static constexpr float Stride = 2, Poise = 0.2f, Rest = 0.5f;

  void SendForServants() {
    PlayWindUp(StampsStaff, 0.5f);
    Radio::CallTroops(*this, FireData_7);
    PlayDelay(1);
  }

  void Thrust() {
    PlayWindUp(TakesGuard, Poise);
    PlaySalvo(MainFireData->FireCount(), MainFireData, true);
  }

  void Lunge() {
    PlayWindUp(DrawsBack, Poise);
    PlayFireCount(3, Atk3, 0.33f, true, FireData_2, true, {0.03f});
  }

  void ThrowGloves() {
    const float health = HealthRate();
    Sidestep(Stride, 2);
    PlayWindUp(PullsOffGlove, Poise);
    PlayFire(Throw, health >= 75 ? FireData_4 : health >= 50 ? FireData_5 : FireData_6, true, {0.1f});
    PlayDelay(Rest);
  }

  void Pirouette() {
    Sidestep(Stride, 3.5f);
    PlayDelay(Poise);
    PlayFire(Atk2, FireData_1, false, {0.7f, 0.9f, 1.1f, 1.3f, 1.5f, 1.7f, 1.9f, 2.1f, 2.3f, 2.5f})
        .SetMove(MoveCurve_1, TargetDir);
    PlayDelay(Rest);
  }

  // He fires into the air, and looks in his mirror while it all comes down again.
  void Salute() {
    Sidestep(Stride, 5.5f);
    PlayDelay(Poise);
    PlayFire(Atk4, 1.5f, true, FireData_3, false, {0.4f, 0.5f, 0.6f, 0.7f, 0.8f});
    FireData_3_1->SetDropData(DrawSlant());
    PlayFire(Provoke_02, 2, true, FireData_3_1, false, {0.4f, 0.6f, 0.8f, 1, 1.2f, 1.4f, 1.6f});
    PlayDelay(3);
  }

  SharedFire FireData_1, FireData_2;              // These are the pirouette and the lunges.
  SharedFire FireData_3, FireData_3_1;            // These are the salute on its way up and on its way down.
  SharedFire FireData_4, FireData_5, FireData_6;  // These are the gloves, the fewest first.
  SharedFire FireData_7;                          // This brings the servants.
  int Atk_Count = 0;                              // This counts the turns of the present round.
  int SPATK_Count = 0;                            // This counts the phases that have been played.
};
COMPONENT(Monster_Battle_N_TL_ALEX);
