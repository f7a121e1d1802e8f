/*
 * Attaches a touch trigger to an item, as a child that moves along with it, and calls the item's
 * Action when something tagged "char" or "main" enters.
 */
#include "world/props/BgActionCollider.h"

#include "core/object/SceneObjects.h"
#include "engine/physics/Trigger.h"
#include "world/props/BgItemObject.h"

COMPONENT(BgActionCollider);

BgActionCollider* BgActionCollider::Create(BgItemObject& obj) {
  auto* const touch = ObjectPool::SpawnInstantiate<BgActionCollider>(&obj.Trans());
  if (touch) touch->Obj = &obj;
  return touch;
}

void BgActionCollider::OnTriggerEnter(Trigger&, Trigger& other) {
  if (Obj && Extension::CompareTag(&other, {"char", "main"})) Obj->Action();
}
