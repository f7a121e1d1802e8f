#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/fetchers/Hunter.h"

// The Pointer keeps far off. It fires four aimed umbrellas, and after that mostly a whole bucket of balls.
class Monster_Battle_N_BA_HunterT2 : public Hunter {
 public:
  void InitAIBattle() override {
    Hunter::InitAIBattle();
    FireData_1 = Weapon("MB1001");
    FireData_2 = Weapon("MB1001-1");
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (!IsInPlace(7)) return;
    if (Action_Count > 0 && Chance(60))
      return PlaySpecial(FireData_2, {.Clip = eAnimClipType::Atk4,
                                      .StepTime = 0.1f,
                                      .FireTime = 0.05f,
                                      .FitsClip = true,
                                      .Stride = 1.5f,
                                      .Rest = 1});
    Sidestep(2, 3);
    PlayWindUp(eAnimClipType::Action_01, Brace);
    PlayFireCount(2, eAnimClipType::Atk7, 1, true, FireData_1, true, {0.1f, 0.65f});
    PlayClip(eAnimClipType::Reload_01, true);
    ++Action_Count;
  }

 private:
  SharedFire FireData_1, FireData_2;  // These are the umbrellas and the balls.
};
COMPONENT(Monster_Battle_N_BA_HunterT2);
