#include "combat/character/PlayFireData.h"
#include "engine/scene/ComponentClass.h"
#include "units/trust/WalkingDoor.h"

// The Beadle plays its organ pipes on the way. Once it is near, it opens its door and tolls nine times.
class Monster_Battle_N_TL_ARES_01 : public WalkingDoor {
 public:
  void InitAIBattle() override {
    FireData_1 = Weapon("M99001-1");
    Action_MG = Action_Run = false;
  }

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (!Ready()) return;
    const float range = Combat_Range();
    if (len > range && len <= 10) {
      Action_MG = Advance(range, Action_MG, Atk4, 0.05f);
      return;
    }
    len <= range ? Toll() : ComeFromAfar();
    Action_MG = Action_Run = false;
  }

 private:
  using enum eAnimClipType;

  void Toll() {
    PlayDelay(Brace);
    PlayFire(Shoot, 3, false, MainFireData, true, {0.75f, 1, 1.25f, 1.5f, 1.75f, 2, 2.25f, 2.5f, 2.75f});
    PlayDelay(Brace);
    PlayClip(Reload_01, true);
    PlayDelay(Brace);
  }

  bool Action_MG = false;  // Its last turn was a salvo from the pipes.
};
COMPONENT(Monster_Battle_N_TL_ARES_01);
