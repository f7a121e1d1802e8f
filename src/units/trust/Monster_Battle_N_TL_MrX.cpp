#include <array>

#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "flow/story/events/Event_EndingOlympus.h"
#include "units/Odds.h"
#include "units/enemy/StoryBoss.h"

// The Keeper sweeps the room with his lamp, snips at whoever comes near, and now and then cuts a cable that falls along
// the floor. Five times he pulls his bell rope. At half his health he turns the lamp up for good: from then on beam and
// cable are worse, and he charges. His death begins the ending.
class Monster_Battle_N_TL_MrX : public StoryBoss {
 public:
  Curve MoveCurve_2;  // This is the speed of the charge.
  FIELDS_AFTER(EnemyChar, MoveCurve_2)

  Monster_Battle_N_TL_MrX() : StoryBoss({eEventType::Meet_MrX, eEventType::Kill_MrX, Event_EndingOlympus::Create}) {}

  void InitAIBattle() override {
    FireData_1 = Weapon("MB2001");
    FireData_1_1 = Weapon("MB2001A");
    FireData_2 = Weapon("MB2001-1");
    FireData_3 = Weapon("MB2001-2");
    FireData_3_1 = Weapon("MB2001-2A");
    FireData_4_1 = Weapon("MB2001-3A");
    FireData_5 = Weapon("MB2001-4");
    FireData_6 = Summons("MB2001-5");
    FireData_6_1 = Summons("MB2001-5A");
    FireData_6_2 = Weapon("MB2001-5B");
    FireData_6_3 = Weapon("MB2001-5C");
    FireData_6_4 = Weapon("MB2001-5D");
    Action_Run = Atk_Count = SPATK_1_Count = 0;
  }

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (!Ready()) return;
    if (NextPhase(SPATK_1_Count, {83.3f, 66.6f, 50, 37.5f, 25, 12.5f})) return ChangePhase();
    if (Atk_Count >= 2 && Chance(50)) return CutCable();

    const bool mayCharge = IsCornered() && Action_Run == 0;
    if (len > 10) return Approach(30, 9);
    if (len > 8) return mayCharge && Chance(70) ? Charge() : Approach(10, 7.5f);
    if (len > 4 && mayCharge && Chance(40)) {
      Action_Run = 1;
      return Charge();
    }
    ++Atk_Count;
    Action_Run = 0;
    if (len > 4) return Sweep(3.5f, 5);
    Chance(66) ? Snip() : Sweep(1.5f, 4.5f);
  }

 private:
  using enum eAnimClipType;
  static constexpr eAnimClipType ReachesForRope = Action_01, TrimsWick = Action_02;

  bool IsCornered() const { return HealthRate() <= 50; }

  void ChangePhase() {
    Atk_Count = 0;
    const SharedFire weapon =
        std::array{FireData_6, FireData_6_1, FireData_5, FireData_6_2, FireData_6_3, FireData_6_4}[SPATK_1_Count - 1];
    if (weapon == FireData_5) return TurnLampUp();
    PlayWindUp(ReachesForRope, 0.5f);
    PlayFire(Atk6, weapon, true, {0.5f});
    PlayDelay(3);
  }

  void TurnLampUp() {
    PlayWindUp(TrimsWick, 0.5f);
    PlayFire(Atk5, FireData_5, true, {0}).SetEnd([this] { EnableSkeleton(); });
    PlayDelay(1);
  }

  void EnableSkeleton() { AnimObject::Play("S_Attack05_1", AnimTrackPlay4(), true, 0); }

  void CutCable() {
    Action_Run = Atk_Count = 0;
    Approach(10, 1.5f, 5.5f);
    PlayDelay(1);
    PlayFire(Atk3, IsCornered() ? FireData_3_1 : FireData_3, true, {3.5f});
    PlayDelay(2);
  }

  void Snip() {
    PlayFire(Atk2, FireData_2, true, {1.27f});
    PlayDelay(1.5f);
  }

  // `delay` seconds later he walks up to `margin` units from where the target stands now.
  void Sweep(float margin, float delay) {
    Approach(10, margin, delay);
    PlayFire(Shoot, IsCornered() ? FireData_1_1 : FireData_1, true,
             {1.1f, 1.3f, 1.5f, 1.7f, 1.9f, 2.1f, 2.3f, 2.5f, 2.7f, 2.9f, 3.1f, 3.3f, 3.5f});
    PlayDelay(1);
  }

  void Charge() { PlayFire(Atk4, FireData_4_1, true, {0}).SetMove(MoveCurve_2, TargetDir); }

  SharedFire FireData_1, FireData_1_1;                  // These are the early beam and the late one.
  SharedFire FireData_3, FireData_3_1;                  // These are the early cable and the late ones.
  SharedFire FireData_2, FireData_4_1, FireData_5;      // These are the snip, the charge and the flare of the lamp.
  SharedFire FireData_6, FireData_6_1;                  // The bell rope brings servants twice,
  SharedFire FireData_6_2, FireData_6_3, FireData_6_4;  // and then three showers of sealwort.
  int Action_Run = 0;                                   // This is 1 after a charge from middle range.
  int Atk_Count = 0;                                    // This counts the attacks since the last cable or phase.
  int SPATK_1_Count = 0;                                // This counts the phases that have been played.
};
COMPONENT(Monster_Battle_N_TL_MrX);
