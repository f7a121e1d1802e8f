#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/enemy/Radio.h"
#include "units/enemy/StoryBoss.h"

// Bursar Gant would rather not fight, and lets most of his turns go by. In a round of nine he twice tips his scales and
// then closes his book. With each eighth of his health that is gone he either hires staff or empties his safe.
class Monster_Battle_N_TL_DUROC : public StoryBoss {
 public:
  Monster_Battle_N_TL_DUROC() : StoryBoss({eEventType::Meet_Duroc, eEventType::Kill_Duroc}) {}

  void InitAIBattle() override {
    FireData_1 = Weapon("MA5001");
    FireData_2 = Summons("MA5001-1");
    FireData_3 = Summons("MA5001-2");
    FireData_4 = Summons("MA5001-3");
    FireData_5 = Weapon("MA5001-4");
    SPATK_1_Count = SPATK_2_Count = 0;
    Atk_Count = 2;  // He begins with the scales.
  }

  void OnReady() override { Radio::HandOut(*this); }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (!Ready()) return;
    if (NextPhase(SPATK_1_Count, {87.5f, 62.5f, 37.5f, 12.5f})) return HireStaff();
    if (NextPhase(SPATK_2_Count, {75, 50, 25})) return EmptySafe();
    if (CloseIn(6)) return;
    const int turn = std::exchange(Atk_Count, (Atk_Count + 1) % 9);
    if (turn == 2 || turn == 5) return Spend(Atk2, FireData_2);
    if (turn == 8) return Spend(Atk3, FireData_3);
    Hesitate();
  }

 private:
  using enum eAnimClipType;
  static constexpr eAnimClipType UnlocksSafe = Action_01;
  static constexpr float Stride = 2;

  void HireStaff() {
    PlayDelay(0.5f);
    PlayFire(Atk4, FireData_4, true, {1.4f});
    EndPhase();
  }

  void EmptySafe() {
    PlayWindUp(UnlocksSafe, 0.5f);
    PlayFire(Shoot, FireData_1, true,
             {0.3f, 0.5f, 0.7f, 0.9f, 1.1f, 1.3f, 1.5f, 1.7f, 1.9f, 2.1f, 2.3f, 2.5f, 2.7f, 2.9f, 3.1f, 3.3f});
    EndPhase();
  }

  void EndPhase() {
    PlayDelay(3);
    Atk_Count = 0;
  }

  void Spend(eAnimClipType clip, const SharedFire& weapon) {
    Sidestep(Stride, 4);
    PlayDelay(0.2f);
    PlayFire(clip, weapon, true, {1});
    PlayDelay(1.5f);
  }

  void Hesitate() {
    Sidestep(Stride, 3);
    PlayDelay(0.2f);
    if (HealthRate() <= 62.5f && Chance(33))
      PlayFire(Atk5, FireData_5, true, {0.3f, 0.5f, 0.7f, 0.9f, 1.1f});
    else if (Chance(33))
      PlayClip(AttackStart, true);
    PlayDelay(1);
  }

  SharedFire FireData_1;                     // These are the ingots from his safe.
  SharedFire FireData_2, FireData_3;         // These are the scales and the book.
  SharedFire FireData_4, FireData_5;         // These are the staff, and the five stamps of his feet.
  int Atk_Count = 0;                         // This counts the turns of the present round.
  int SPATK_1_Count = 0, SPATK_2_Count = 0;  // These count how often he has hired staff and emptied his safe.
};
COMPONENT(Monster_Battle_N_TL_DUROC);
