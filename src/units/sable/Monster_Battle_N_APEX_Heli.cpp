#include "combat/character/PlayFireData.h"
#include "combat/objects/ObjectManager.h"
#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "units/Odds.h"
#include "units/enemy/HeliChar.h"

// The Kestrel is a gunship that always faces left, and so keeps to the right of its target. Whoever keeps getting
// behind it is answered with a volley over its tail.
class Monster_Battle_N_APEX_Heli : public HeliChar {
 public:
  void SetFlip(bool) override { HeliChar::SetFlip(false); }
  void PlayRunAni() override { Play(MoveDir.x <= 0 ? GetClip_Run() : eAnimClipType::Backmove, AnimTrackBase(), true); }

  void InitAIBattle() override {
    FireData_1 = Weapon("M63001-1");
    FireData_2 = Weapon("M63001-2");
    Action_Count = Move_Count = 0;
  }

  void UpdateBattle(float len, Vec3 pos, Vec3 dir) override {
    if (!Ready()) return;
    const float range = Combat_Range();
    if (len <= range && ContainsAngle(-dir, {1, 0}, -90, 90)) return Attack();
    if (len <= range && ContainsAngle(-dir, {-1, 0}, -90, 90) && Move_Count >= 2) {
      Move_Count = 0;
      return PlayVolley(FireData_2);
    }
    MoveTo(pos + Vec3(len < 6 ? 6 : std::min(len, range - 4), 0));
    ++Move_Count;
  }

  // The crash and the wait for removal end in the same frame. The crash is started first, so that it also ends first
  // and its explosion is seen.
  void OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float) override {
    constexpr float CrashTime = 0.5f;
    StartRoutine(DieAction_(CrashTime));
    HeliChar::OnDie(attacker, hitType, grenade, CrashTime);
  }

 private:
  void Attack() {
    if (Chance(50) && Action_Count >= 5) return PlayVolley(FireData_1);
    PlaySalvo(MainFireData->FireCount(), MainFireData, true);
    ++Action_Count;
  }

  void PlayVolley(const SharedFire& rockets) {
    PlayFireCount(rockets->FireCount(), eAnimClipType::Atk3, rockets->FireRate(), false, rockets, true, {0.1f});
    Action_Count = 0;
  }

  Routine DieAction_(float playTime) {
    constexpr float Sunk = -0.8f;  // With its body this low, its belly touches the ground.
    Play(GetClip_Idle(), AnimTrackBase(), true, 0);
    Object& body = Anim->Host();
    Tween::Shake(&body, 10, 10, playTime, false);
    Tween::Position(&body, body.LocalPosition(), {body.LocalPosition().x, Sunk}, playTime).Ease(eEase::Linear);
    co_await Seconds(playTime);
    if (PlayEffect* const effect = PlayEffect::Create("EXPLOSION_BIG", ObjectManager::Node(), false))
      effect->SetPos(Trans().Position())->SetScale(Scale())->SetSortingOrder(SortingOrder());
    SoundManager::Inst().PlaySound("S_WP_ALL_EXPLO", Trans().Position());
  }

  SharedFire FireData_1, FireData_2;  // These are the volleys forwards and backwards.
  int Action_Count = 0;               // This counts the salvos of the gun since the last volley.
  int Move_Count = 0;                 // This counts the changes of place since the last volley backwards.
};
COMPONENT(Monster_Battle_N_APEX_Heli);
