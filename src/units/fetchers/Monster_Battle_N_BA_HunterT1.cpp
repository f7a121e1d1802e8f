#include "combat/character/PlayFireData.h"
#include "combat/character/Shield.h"
#include "core/view/Skeletons.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "units/Odds.h"
#include "units/fetchers/Hunter.h"

// The Mastiff comes on behind a shield. It barks at whoever is near, and otherwise fires two volleys or charges, but
// within ten units it does neither of these twice in a row.
class Monster_Battle_N_BA_HunterT1 : public Hunter {
 public:
  Curve MoveCurve_1;  // This is the speed of the charge.
  FIELDS_AFTER(Hunter, MoveCurve_1)

  void InitAIBattle() override {
    Hunter::InitAIBattle();
    FireData_1 = Weapon("MB0001");
    FireData_2 = Weapon("MB0001-1");
    FireData_3 = Weapon("MB0001-2");
    Action_MG = Action_Run = false;
  }

  void UpdateBattle(float len, Vec3, Vec3) override {
    if (!Ready()) return;
    const bool hasFired = std::exchange(Action_MG, false), hasCharged = std::exchange(Action_Run, false);
    if (len <= 3.5f) return Bark();
    if (len > 10) return Chance(80) ? Charge() : Approach(30, 9);

    if (!hasFired && Chance(40)) {
      FireVolleys();
      Action_MG = true;
    } else if (!hasCharged && len >= 5.5f && Chance(66)) {
      Charge();
      Action_Run = true;
    } else {
      Approach(10, 3);
    }
  }

  void StartBreakShield() override {
    if (!Shield) return;
    constexpr float BlastTime = 3.2f, BlastScale = 0.6f;
    PlayEffect::Create("EXPLOSION_BIG", BlastTime, Shield->Bottom->Position(), BlastScale * Scale());
    SoundManager::Inst().PlaySound("S_WP_SMALL_EXPLO", Shield->Bottom->Position());
    Extension::ChangeAttachmentUV(Anim, "shd", nullptr, "");
  }

 private:
  using enum eAnimClipType;

  void Bark() {
    PlayDelay(Brace);
    PlayFire(Atk8, FireData_1, true, {0.18f});
    PlayDelay(1.25f);
  }

  void FireVolleys() {
    PlayDelay(Brace);
    PlayFire(Atk2, FireData_3, true, {0.55f});
    PlayDelay(0.5f);
    PlayFire(Atk2, FireData_3, true, {0.55f});
    PlayDelay(Brace);
    PlayClip(Reload_02, true);
  }

  void Charge() { PlayFire(Atk6, FireData_2, true, {0}).SetMove(MoveCurve_1, TargetDir); }

  SharedFire FireData_1, FireData_2, FireData_3;  // These are the bark, the charge and the volley.
  bool Action_MG = false, Action_Run = false;     // Its last decision was the volleys, or the charge.
};
COMPONENT(Monster_Battle_N_BA_HunterT1);
