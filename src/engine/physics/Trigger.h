#pragma once

#include "engine/physics/Collider.h"

// A trigger is an area that notices when another trigger enters or leaves; see `TriggerWorld`. It never pushes
// anything.
class Trigger : public Collider {
 public:
  Trigger() : Collider(All()) {}
  static ColliderTree& All();

  // The category is a name from the game's list of layers, and has nothing to do with the layer that the object is
  // drawn on. It decides whom the trigger meets and which searches find it; a trigger without a category belongs to the
  // first layer.
  const std::string& Category() const { return category_; }
  void Category(std::string_view name);

  // `Sweep` is for a trigger that moves further in a step than it is wide. It then also meets what lay on its way since
  // the last step, in order of distance, and stands at the point of contact during each call.
  bool Sweep = false;
  // Code sets `Mover` to the object that flies, if that isn't the trigger's own object.
  Ref<Object> Mover;
  // A flight is swept from where the mover stands when its first step begins. `SweepFrom` names an earlier place.
  void SweepFrom(Vec2 start);

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Collider::VisitFields(self, visit);
    visit("Category", self.category_);
    visit("Sweep", self.Sweep);
  }

 protected:
  int SearchLayer() const override { return categoryLayer_; }
  void OnWake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class TriggerWorld;

  struct Contact {
    Trigger* With;
    bool Told;  // This side has been told of the contact.
  };
  Object& Flier() const { return Mover ? *Mover : Host(); }
  void FindCategory();

  std::string category_;
  int categoryLayer_ = 0;
  std::vector<Contact> contacts_;
  int place_ = -1;        // This is the trigger's place in the list of those that are on.
  uint32_t settled_ = 0;  // This is the value of `Changes` that the last step saw.
  bool flying_ = false;
  Vec2 last_;  // The mover stood here at the last step.
};
