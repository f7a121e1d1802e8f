#pragma once

#include "core/object/SimpleObj.h"

class Trigger;

// The reach of the squad's leader. Loot, story triggers and everything that can be used notice this trigger only.
class PickCollider : public SimplePoolObj {
 public:
  LifeRef<Object> Owner;  // whom it follows

  static PickCollider* Create();
  void Set(Object* owner) { Owner = owner; }

  static bool Is(const Trigger& trigger);

 private:
  void OnStep() override;
};
