#pragma once

#include "engine/physics/Collider.h"

// An area that notices when another one comes in or leaves; see `TriggerWorld`. Nothing is ever pushed.
class Trigger : public Collider {
 public:
  Trigger() : Collider(All()) {}
  static ColliderTree& All();

  // For what moves further in a step than it is wide: it also meets what lies on its way since the last step, in order
  // of distance, and stands at the point of contact during each call.
  bool Sweep = false;
  // The object that flies, if that isn't the trigger's own. Code sets it.
  Ref<Object> Mover;
  // Where the flight began, for the first step after it was switched on. Otherwise it begins where that step finds it.
  void SweepFrom(Vec2 start);
  FIELDS_AFTER(Collider, Sweep)

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class TriggerWorld;

  struct Contact {
    Trigger* With;
    bool Told;  // this side knows of it
  };
  std::vector<Contact> contacts_;
  int place_ = -1;        // among those that are on
  uint32_t settled_ = 0;  // the changes that the last step has seen
  bool flying_ = false;
  Vec2 last_;  // where the mover stood at the last step
};
