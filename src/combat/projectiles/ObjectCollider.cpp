/*
 * Hands a shot that touches the box of an obstacle to that shot's own Hit, which settles what
 * becomes of it.
 */
#include "combat/projectiles/ObjectCollider.h"

#include "combat/projectiles/Projectile.h"
#include "combat/rules/Placing.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(ObjectCollider);

ObjectCollider* ObjectCollider::Create(Object* parent, Vec2 pos, Vec2 size) {
  ObjectCollider* const made = ObjectPool::SpawnInstantiate<ObjectCollider>(pos, parent);
  if (!made) return nullptr;
  made->Col = made->Get<Trigger>();
  made->Col->Box({}, size);
  // The order is worked out once, so it doesn't change if the parent moves later.
  made->SortingOrder = GameUtil::CalSortingOrder(parent->Position());
  return made;
}

void ObjectCollider::Remove() { Host().DestroyNow(); }

void ObjectCollider::OnTriggerEnter(Trigger&, Trigger& other) {
  Projectile* const p = Projectile::Of(other);
  if (p && !p->IsMelee() && p->ProjectileType() != eProjectileType::Sky) p->Hit(*this);
}
