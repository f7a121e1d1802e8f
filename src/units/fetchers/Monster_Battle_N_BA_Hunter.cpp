#include "engine/scene/ComponentClass.h"
#include "save/combat/FireData.h"
#include "units/Odds.h"
#include "units/fetchers/Hunter.h"

// The Retriever finds the squad anywhere on the map. It fires salvos and, from under its lid, a mortar. Once a third
// of its health is gone it uses both its guns, and with each third the mortar covers more ground.
class Monster_Battle_N_BA_Hunter : public Hunter {
 public:
  float SearchRadius() const override { return 1000; }

  void InitAIBattle() override {
    Hunter::InitAIBattle();
    FireData_1 = Weapon("M80001-1");
    FireData_2 = Weapon("M80001-2");
    FireData_3 = Weapon("M80001-3");
    FireData_4 = Weapon("M80001-4");
  }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (!IsInPlace(Combat_Range())) return;
    const float health = HealthRate();
    if (Action_Count > 1 && Chance(66))
      FireMortar(health >= 66 ? FireData_1 : health >= 33 ? FireData_4 : FireData_3);
    else
      PlayMagazineTurn(health >= 66 ? MainFireData : FireData_2, 0.5f);
  }

 private:
  void FireMortar(const SharedFire& shells) {
    PlaySpecial(shells, {.Clip = eAnimClipType::Atk3,
                         .StepTime = shells->FireRate(),
                         .FireTime = 2.5f,
                         .FitsClip = false,
                         .Stride = 2,
                         .Rest = 2.2f});
  }

  SharedFire FireData_1, FireData_4, FireData_3;  // These are the mortar's shells, in the order in which they come.
  SharedFire FireData_2;                          // These are both guns at once.
};
COMPONENT(Monster_Battle_N_BA_Hunter);
