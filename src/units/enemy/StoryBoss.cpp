/*
 * Story events are played when a boss gets a target or dies, in both cases after the base class
 * has done its part.
 */
#include "units/enemy/StoryBoss.h"

#include "combat/rules/Story.h"
#include "save/facade/USER.h"

void StoryBoss::SetTarget(BaseObject* target) {
  EnemyChar::SetTarget(target);
  if (events_.Meeting && target && target->IsPC()) GameUtil::PlayEvent(*events_.Meeting);
}

void StoryBoss::OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float delay) {
  EnemyChar::OnDie(attacker, hitType, grenade, delay);
  if (!events_.Death) return;
  // `next` is copied because the boss himself is gone when this runs.
  GameUtil::PlayEvent(*events_.Death, [next = events_.AfterDeath](bool played) {
    if (played && next) next();
  });
  if (events_.AfterDeath) USER::SAVE(true);  // A crash in what follows would bring him back.
}
