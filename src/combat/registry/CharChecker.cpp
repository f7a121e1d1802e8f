#include "combat/registry/CharChecker.h"

#include "combat/character/BaseChar.h"
#include "combat/registry/CharManager.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(CharChecker);

CharChecker* CharChecker::Create(BaseChar* owner) {
  CharChecker* const checker = ObjectPool::SpawnInstantiate<CharChecker>(&owner->Trans());
  if (checker) checker->Owner = owner;
  return checker;
}

// It goes at once, since its character may be out of the pool again, with a new one, before the frame is over.
void CharChecker::Remove() { Host().DestroyNow(); }

std::vector<BaseChar*> CharChecker::Probe(const Shape& area) {
  static const Layers::Mask checkers = Layers::Only("CharChecker");
  std::array<Collider*, MostHits> room;
  std::vector<BaseChar*> found;
  found.reserve(MostHits);
  for (const Collider* const hit : Trigger::All().Find(area, checkers, room))
    if (const auto* const checker = hit->Get<CharChecker>(); checker && CharManager::ConfirmFind(checker->Owner))
      found.push_back(checker->Owner);
  return found;
}
