#include "engine/base/Random.h"
#include "engine/scene/ComponentClass.h"
#include "save/combat/FireData.h"
#include "units/support/TeamTactical.h"

// The Shrike is the squad's gunship. It always faces right, so it takes up a place to the left of its target, and from
// there fires two bursts of its gun for each volley of rockets.
class Monster_PC_AttackHeli : public TeamTactical {
 public:
  void SetFlip(bool) override { TeamTactical::SetFlip(true); }
  void EndBattle() override { BaseChar::EndBattle(); }
  void PlayRunAni() override { Play(MoveDir.x >= 0 ? GetClip_Run() : eAnimClipType::Backmove, AnimTrackBase(), true); }

  void InitAIBattle() override {
    constexpr std::array Rockets{"S11001S1", "S11001S1-1", "S11001S1-2", "S11001S1-3", "S11001S1-4", "S11001S1-5"};
    FireData_1 = Weapon(Rockets[std::clamp(Level(), 1, 6) - 1]);
    Action_Count = 0;
  }

  void UpdateBattle(float targetLen, Vec3 targetPos, Vec3 targetDir) override {
    if (!std::exchange(First_Action, true)) {
      Combat_Range = static_cast<float>(MainFireData->Range()) / 100;
      return;
    }
    if (!MoveAble()) return;
    if (targetLen > Combat_Range || !ContainsAngle(-targetDir, Left, -10, 30))
      MoveTo(targetPos + Rotate(Left, Random::Range(-10.f, 5.f)) * std::min(targetLen, Combat_Range - 0.5f));
    else if (Action_Count > 1)
      FireRockets();
    else
      FireGun();
  }

 private:
  static constexpr Vec3 Left{-1, 0};

  void FireRockets() {
    SetAtkDir(-Left);
    PlayDelay(0.25f);
    PlayFireCount(FireData_1->FireCount(), eAnimClipType::Action_01, FireData_1->FireRate(), false, FireData_1, true,
                  {0.1f});
    PlayDelay(1.5f);
    Action_Count = 0;
  }

  void FireGun() {
    PlayDelay(0.25f);
    PlaySalvo(MainFireData->FireCount(), MainFireData, true);
    PlayDelay(1);
    ++Action_Count;
  }

  SharedFire FireData_1;
  int Action_Count = 0;  // This counts the bursts since the last volley.
  float Combat_Range = 0;
};
COMPONENT(Monster_PC_AttackHeli);
