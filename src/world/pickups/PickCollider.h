#pragma once

#include "engine/scene/Component.h"

// The reach of the squad's leader. Loot, story triggers and everything that can be used notice this trigger only.
// It goes along from map to map.
class PickCollider : public Component {
 public:
  LifeRef<Object> Owner;  // whom it follows

  static PickCollider* Create();
  void Set(Object* owner) { Owner = owner; }

  static bool Is(const Trigger& trigger);

 private:
  void OnStep() override;
};
