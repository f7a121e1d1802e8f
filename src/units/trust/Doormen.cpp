// A Doorman is a gun that never leaves its post. It raises its hat, fires and rests, however far off its target is.
#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/enemy/EnemyChar.h"

namespace {

class Doorman : public EnemyChar {
 public:
  void UpdateBattle(float, Vec3, Vec3) override {
    PlayWindUp(eAnimClipType::Action_01, 1);
    PlayBurst();
    PlayDelay(2);
  }

 protected:
  virtual void PlayBurst() = 0;

  SharedFire FireData_1;
};

}  // namespace

class Monster_Battle_N_TL_SentryGun1 : public Doorman {
  void InitAIBattle() override { FireData_1 = Weapon("MB3001"); }
  void PlayBurst() override { PlaySalvo(FireData_1->FireCount(), FireData_1, true); }
};

class Monster_Battle_N_TL_SentryGun2 : public Doorman {
  void InitAIBattle() override { FireData_1 = Weapon("MB4001"); }
  void PlayBurst() override { PlayFireCount(2, eAnimClipType::Atk2, 0.4f, true, FireData_1, true, {0.1f}); }
};

COMPONENT(Monster_Battle_N_TL_SentryGun1);
COMPONENT(Monster_Battle_N_TL_SentryGun2);
