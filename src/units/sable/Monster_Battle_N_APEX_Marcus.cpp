/*
 * Losing this fight starts a scene instead of a death. `OnDie` settles the defeat at once, and
 * then either removes him, if the scene's event is already done, or starts a routine that walks
 * him out, fades him and plays the event.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Story.h"
#include "combat/spawning/SpawnManager.h"
#include "engine/scene/ComponentClass.h"
#include "flow/world/Journey.h"
#include "presentation/camera/CameraFollow.h"
#include "save/facade/USER.h"
#include "units/sable/MarcusFight.h"
#include "units/squad/TeamChar.h"
#include "world/gates/Gate.h"
#include "world/map/BgManager.h"

namespace {

Vec3 WayOut() {
  for (const Gate* const gate : BgManager::Inst().Gates)
    if (gate && gate->DirType == eMapGateDirType::Right) return gate->LinkPos();
  // A map without such a gate still gives him somewhere to walk to.
  return {22, 0};
}

}  // namespace

// This is Pell as the squad first meets him. He doesn't die: when he has lost, he leaves by the right-hand gate.
class Monster_Battle_N_APEX_Marcus : public MarcusFight {
 public:
  Monster_Battle_N_APEX_Marcus() : MarcusFight({.Meeting = eEventType::Meet_Boss_AP}) {}

  eAnimClipType GetClip_Die() const override { return eAnimClipType::C_Stun; }

  void OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float) override {
    PlayDieEffect();
    SetTarget(nullptr);
    if (UserData) UserData->OnDie();
    SettleDeath(attacker, hitType, grenade);
    if (USER::Event().IsDone(eEventType::Kill_Boss_AP))
      SpawnManager::Inst().DespawnMob(this, 0);
    else
      StartRoutine(PlayEndingEvent_());
  }

 private:
  Routine PlayEndingEvent_() {
    constexpr float FadeTime = 0.5f;
    Journey watch;
    watch.Begin(eJourney::Watch);
    CameraFollow::Inst().SetPlayer(&Trans());
    co_await Seconds(1);

    MoveAI(WayOut());
    // `IsAIMoving` is first read after the frame has ended, so a walk that begins within this
    // frame is not taken for a finished one.
    co_await EndOfFrame();
    while (IsAIMoving) co_await NextFrame();
    Fade(1, 0, FadeTime);
    co_await Seconds(FadeTime);

    watch.End();
    GameUtil::PlayEvent(eEventType::Kill_Boss_AP);
    // The camera goes back to the leader before the despawn, since until here it follows his own
    // transform.
    if (TeamChar* const leader = CharManager::LeaderInst()) CameraFollow::Inst().SetPlayer(&leader->Trans());
    SpawnManager::Inst().DespawnMob(this, 0);
  }
};
COMPONENT(Monster_Battle_N_APEX_Marcus);
