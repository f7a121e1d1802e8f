#pragma once

#include "engine/scene/Component.h"

// The box with which a building or a prop stops shots. Blows and what falls from the sky pass through it.
class ObjectCollider : public Component {
 public:
  Ref<Trigger> Col;
  int SortingOrder = 0;  // This is the order of its parent, in front of which hits show.

  static ObjectCollider* Create(Object* parent, Vec2 pos, Vec2 size);
  void Remove();

 protected:
  void OnTriggerEnter(Trigger& mine, Trigger& other) override;
};
