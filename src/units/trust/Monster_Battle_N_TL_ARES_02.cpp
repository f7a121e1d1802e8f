#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/trust/WalkingDoor.h"

// The Verger sends up candles on the way. Once it is near, it strikes with one leaf of its door and then the other.
class Monster_Battle_N_TL_ARES_02 : public WalkingDoor {
 public:
  void InitAIBattle() override {
    FireData_1 = Weapon("MA0001-1");
    Action_Missile = Action_Run = false;
  }

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (!Ready()) return;
    if (len <= Reach) return Slam();
    if (len > 10) return ComeFromAfar();
    Action_Missile = Advance(Reach, Action_Missile, Atk2, 0.25f);
  }

 private:
  using enum eAnimClipType;
  static constexpr float Reach = 2.5f;

  void Slam() {
    PlayWindUp(Action_02, Brace);
    PlayFire(Atk5, MainFireData, true, {0.075f, 0.475f});
    PlayDelay(0.75f);
    Action_Missile = Action_Run = false;
  }

  bool Action_Missile = false;  // Its last turn within ten units was a salvo of candles.
};
COMPONENT(Monster_Battle_N_TL_ARES_02);
