#pragma once

#include "engine/ui/Widget.h"

class Toggle;

// At most one toggle of a group is on. All may be off, but a tap never switches off the toggle that is on.
class ToggleGroup final : public Component {
 public:
  void Join(Toggle& toggle);
  void OthersOff(const Toggle& on);

 private:
  std::vector<Ref<Toggle>> members_;
};

// A toggle is on or off. Setting it from code raises `Change` inside the call, unless it already has that state.
class Toggle : public Widget {
 public:
  Ref<Object> Mark;  // The mark is shown while the toggle is on.
  Action Change;     // Listeners get the new state.
  Action Click;      // Unlike `Change`, this is raised only when the player has switched the toggle.

  bool On() const { return on_; }
  void On(bool on);

  // A toggle belongs to the nearest group above it, unless it was given another.
  ToggleGroup* Group() const { return group_; }
  void Group(ToggleGroup* group);

  void Tap();  // `Tap` does what a finger's tap does, so that a key can work the toggle.

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Widget::VisitFields(self, visit);
    visit("Mark", self.Mark);
    visit("Change", self.Change);
    visit("Click", self.Click);
    visit("On", self.on_);
  }

 protected:
  void OnPlace() override;
  void OnTouchUp(bool clicked) override;
  bool Chosen() const override { return on_; }

 private:
  Ref<ToggleGroup> group_;
  bool on_ = false;
};
