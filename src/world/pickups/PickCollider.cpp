/*
 * Keeps the pickup trigger on its owner's flattened position at each step, and stays put without
 * one. Others recognize it by its "pick" tag.
 */
#include "world/pickups/PickCollider.h"

#include "combat/objects/ObjectManager.h"
#include "core/math/Geometry.h"
#include "core/object/ObjectPool.h"
#include "engine/physics/Trigger.h"

COMPONENT(PickCollider);

PickCollider* PickCollider::Create() { return ObjectPool::Spawn<PickCollider>(ObjectManager::Node()); }

bool PickCollider::Is(const Trigger& trigger) { return trigger.Host().Tag() == "pick"; }

void PickCollider::OnStep() {
  if (Owner) Host().Position(Extension::To2D(Owner->Position()));
}
