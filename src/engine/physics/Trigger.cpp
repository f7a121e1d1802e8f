/*
 * Connects a trigger to its category and to `TriggerWorld`. The category's name becomes a layer
 * number on waking and on each renaming, and switching on or off enters or leaves the world after
 * the collider's own part.
 */
#include "engine/physics/Trigger.h"

#include "engine/base/Log.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/TriggerWorld.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Trigger);

ColliderTree& Trigger::All() {
  static ColliderTree& tree = *new ColliderTree;  // as for obstacles
  return tree;
}

void Trigger::Category(std::string_view name) {
  category_ = name;
  FindCategory();
  Changed();
}

void Trigger::FindCategory() {
  // Without a name the first layer is taken, with no lookup.
  categoryLayer_ = category_.empty() ? 0 : Layers::Find(category_);
  if (categoryLayer_ < 0) Log::Error("no trigger category " + category_);
}

void Trigger::OnWake() {
  Collider::OnWake();
  FindCategory();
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
