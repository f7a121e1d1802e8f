#include "combat/character/PlayFireData.h"
#include "core/text/Format.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/BriarBoss.h"

// Widow Sloe sleeps until she is disturbed, and never leaves her place. She sends out Samaras and then attacks twice,
// with a long pause after each. Her phases take turns between her roots and a whole swarm.
class Monster_Battle_N_WD_WDQueen : public BriarBoss {
 public:
  Monster_Battle_N_WD_WDQueen() : BriarBoss(eEventType::Kill_WD_Queen) {}

  void InitAIBattle() override {
    BriarBoss::InitAIBattle();
    const std::string suffix = Level() >= 8 ? Format("Lv{0}", std::min(Level(), 10)) : "";
    FireData_1 = Summons("M17001" + suffix);
    FireData_1_1 = Summons("M17001V1" + suffix);
    FireData_1_2 = Summons("M17001V2" + suffix);
    FireData_2 = Weapon("M17001-1");
    FireData_3 = Weapon("M17001-2");
    FireData_4 = Weapon("M17001-3");
    FireData_4_1 = Weapon("M17001-3V1");
    FireData_5 = Weapon("M17001-4");
  }

  eAnimClipType GetClip_Idle() const override { return First_Action ? Idle : Idle_NC; }

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (Opens()) return Wake();
    PlayDelay(Breath);
    if (NextFifth()) return ChangePhase();
    if (IsGreatAttackDue()) {
      PlayFire(Shoot, Util::RandParams(FireData_1, FireData_1_1), false, {1.5f});
      return EndGreatAttack(Summon_Delay);
    }
    const bool isNear = len <= 6.5f;
    if (isNear && Chance(33))
      PlayFire(Atk5, FireData_5, false, {0.66f});
    else if (Chance(50))
      PlayFire(Atk2, FireData_2, false, {1.6f, 2, 2.4f});
    else
      PlayFire(Atk4, !isNear && Chance(50) ? FireData_4_1 : FireData_4, false, {1.15f});
    EndAttack(Atk_Delay);
  }

 private:
  using enum eAnimClipType;
  static constexpr float Atk_Delay = 8, Summon_Delay = 12;

  void Wake() {
    UpdateAnimBase();
    Action_Count = 2;  // She begins with the Samaras.
    PlayDelay(Rest);
  }

  void ChangePhase() {
    if (SPATK_Count % 2 == 1) {
      PlayFire(Atk3, FireData_3, false, {1, 2, 3, 4});
      PlayDelay(Atk_Delay);
    } else {
      PlayFire(Shoot, FireData_1_2, false, {1.5f});
      PlayDelay(Summon_Delay);
    }
  }

  SharedFire FireData_1, FireData_1_1, FireData_1_2;  // These bring either kind of Samara, and the swarm of both.
  SharedFire FireData_2, FireData_3;                  // These are the windfall and the roots.
  SharedFire FireData_4, FireData_4_1, FireData_5;    // These are the rotten fruit, the wasps and the bough.
};
COMPONENT(Monster_Battle_N_WD_WDQueen);
