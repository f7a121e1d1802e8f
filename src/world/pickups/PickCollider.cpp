#include "world/pickups/PickCollider.h"

#include "@ObjectManager"
#include "@Geometry"
#include "@Trigger"

COMPONENT(PickCollider);

PickCollider* PickCollider::Create() { return ObjectPool::Spawn<PickCollider>(ObjectManager::Node()); }

bool PickCollider::Is(const Trigger& trigger) { return trigger.Host().Tag() == "pick"; }

void PickCollider::OnStep() {
  if (Owner) Trans().Position(Extension::To2D(Owner->Position()));
}
