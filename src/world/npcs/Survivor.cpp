#include "world/npcs/Survivor.h"

#include "combat/spawning/SpawnManager.h"
#include "save/records/UserSpawn.h"
#include "world/interaction/InteractionObj.h"
#include "world/map/BgManager.h"

bool Survivor::IsTargetable() const { return Interaction && Interaction->IsValid(); }

bool Survivor::OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade) {
  if (IsTargetable()) return TalkingChar::OnDamage(attacker, p, damage, hitType, grenade);
  if (auto* const enemy = dynamic_cast<EnemyChar*>(attacker)) enemy->SetTarget(nullptr);
  return false;
}

void Survivor::EndInteraction() {
  // The map doesn't bring back the dead. He lets go of the record, or his next change of health would revive it.
  if (const auto record = std::exchange(UserData, nullptr)) record->OnDie();
  RemoveInteraction();
  StartRoutine(Leave());
}

Routine Survivor::Leave() {
  constexpr float fadeTime = 0.3f;
  if (Vec3 exit; BgManager::Inst().TryGetExitPos(exit)) {
    MoveTo(exit, 0, true);
    while (!MoveAble()) co_await NextFrame();
  }
  SpawnManager::Inst().DespawnMob(this, fadeTime);
  Fade(1, 0, fadeTime);
}
