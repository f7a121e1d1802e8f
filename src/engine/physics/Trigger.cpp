#include "engine/physics/Trigger.h"

#include "engine/physics/ColliderTree.h"
#include "engine/physics/TriggerWorld.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Trigger);

ColliderTree& Trigger::All() {
  static ColliderTree& tree = *new ColliderTree;  // as for obstacles
  return tree;
}

void Trigger::SweepFrom(Vec2 start) {
  flying_ = true;
  last_ = start;
}

void Trigger::OnEnable() {
  Collider::OnEnable();
  TriggerWorld::Enter(*this);
}

void Trigger::OnDisable() {
  Collider::OnDisable();
  TriggerWorld::Leave(*this);
}
