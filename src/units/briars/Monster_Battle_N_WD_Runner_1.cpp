#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/briars/EnemyChar_WD.h"

// The Bryony sees far and opens with a throw. After that it runs and strikes like a Nettle.
class Monster_Battle_N_WD_Runner_1 : public EnemyChar_WD {
 public:
  float SearchRadius() const override { return 11; }
  bool UseNightAnim() const override { return false; }
  void InitAIBattle() override { FireData_1 = Weapon("M19001-1"); }
  void PlayFirstAction(bool) override { PlayFire(eAnimClipType::Shoot, FireData_1, false, {0.01f}); }

  void UpdateBattle(float len, Vec3, Vec3) override { RunAndStrike(len, 0.1f); }

 private:
  SharedFire FireData_1;  // This is what it throws.
};
COMPONENT(Monster_Battle_N_WD_Runner_1);
