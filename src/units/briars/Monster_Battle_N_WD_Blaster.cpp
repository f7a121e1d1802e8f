#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/Odds.h"
#include "units/briars/EnemyChar_WD.h"

// The Thistle keeps its distance, spits a volley of thorns and steps aside. Now and then it shows off first.
class Monster_Battle_N_WD_Blaster : public EnemyChar_WD {
 public:
  void InitAIBattle() override { Action_Count = 0; }

  void UpdateBattle(float, Vec3, Vec3) override {
    if (!Ready() || CloseIn(6.5f)) return;

    const bool taunts = Action_Count > 2 && Chance(30);
    Sidestep(1.5f, MainFireData->FireRate() * static_cast<float>(Magazine()) + (taunts ? 2.5f : 1));
    if (taunts) {
      PlayDelay(0.25f);
      PlayClip(Chance(33) ? eAnimClipType::Provoke_01 : eAnimClipType::Provoke_02).SetTracking(true);
      Action_Count = 0;
    }
    PlayDelay(0.25f);
    PlaySalvo(Magazine(), MainFireData, false, 0.45f);
    ++Action_Count;
  }

 private:
  int Action_Count = 0;  // This counts the volleys since the last taunt.
};
COMPONENT(Monster_Battle_N_WD_Blaster);
