/*
 * A hunter's choice of target is narrowed here, both when it searches and when a target is set.
 */
#include "units/fetchers/Hunter.h"

#include "combat/registry/CharManager.h"

void Hunter::SetTarget(BaseObject* target) {
  // Null must pass too, or a target could not be cleared.
  if (!target || (target->ObjectType() >= eObjectType::Leader && target->ObjectType() <= eObjectType::Drone))
    EnemyChar::SetTarget(target);
}

BaseChar* Hunter::Search() const { return CharManager::Inst().FindTeam(this, Center(), GetSearchRadius()); }
