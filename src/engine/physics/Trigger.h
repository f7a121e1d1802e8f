#pragma once

#include "engine/physics/Collider.h"

// An area that notices when another one comes in or leaves; see `TriggerWorld`. Nothing is ever pushed.
class Trigger : public Collider {
 public:
  Trigger() : Collider(All()) {}
  static ColliderTree& All();

  // The category is a name from the game's list of layers, and has nothing to do with the layer that the object is
  // drawn on. It decides whom the trigger meets and which searches find it; without one it is of the first layer.
  const std::string& Category() const { return category_; }
  void Category(std::string_view name);

  // For what moves further in a step than it is wide: it also meets what lies on its way since the last step, in order
  // of distance, and stands at the point of contact during each call.
  bool Sweep = false;
  // The object that flies, if that isn't the trigger's own. Code sets it.
  Ref<Object> Mover;
  // A flight is swept from where the mover stands when its first step begins. This names an earlier place.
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
    bool Told;  // this side knows of it
  };
  Object& Flier() const { return Mover ? *Mover : Host(); }
  void FindCategory();

  std::string category_;
  int categoryLayer_ = 0;
  std::vector<Contact> contacts_;
  int place_ = -1;        // among those that are on
  uint32_t settled_ = 0;  // the changes that the last step has seen
  bool flying_ = false;
  Vec2 last_;  // where the mover stood at the last step
};
