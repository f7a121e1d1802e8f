#include "engine/scene/ComponentClass.h"
#include "save/combat/FireData.h"
#include "units/Odds.h"
#include "units/fetchers/Fetcher.h"

// The Terrier fires salvos from its flanks, and after two of them may cough up parcels that go off.
class Monster_Battle_N_BA : public Fetcher {
 public:
  void InitAIBattle() override {
    Fetcher::InitAIBattle();
    FireData_1 = Weapon("M62001-1");
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (!IsInPlace(Combat_Range())) return;
    if (Action_Count > 1 && Chance(50))
      PlaySpecial(FireData_1, {.Clip = eAnimClipType::Atk2,
                               .StepTime = FireData_1->FireRate(),
                               .FireTime = 0.55f,
                               .FitsClip = true,
                               .Stride = 1.5f,
                               .Rest = 1});
    else
      PlayMagazineTurn(MainFireData, 1);
  }

 private:
  SharedFire FireData_1;  // These are the parcels.
};
COMPONENT(Monster_Battle_N_BA);
