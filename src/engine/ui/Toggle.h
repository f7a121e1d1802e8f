#pragma once

#include "engine/ui/Widget.h"

class Toggle;

// Of its toggles at most one is on. None is fine too, but a tap doesn't switch the one off that is on.
class ToggleGroup final : public Component {
 public:
  void Join(Toggle& toggle);
  void OthersOff(const Toggle& on);

 private:
  std::vector<Ref<Toggle>> members_;
};

// On or off. Setting it from code tells `Change` inside the call, and does nothing if that is what it is already.
class Toggle : public Widget {
 public:
  Ref<Object> Mark;  // shown while it is on
  Action Change;     // told the new state

  bool On() const { return on_; }
  void On(bool on);

  // The nearest one above, unless it was given another.
  ToggleGroup* Group() const { return group_; }
  void Group(ToggleGroup* group);

  void Tap();  // for keys

  template <class Self, class Visitor>
  static void VisitFields(Self& self, Visitor&& visit) {
    Widget::VisitFields(self, visit);
    visit("Mark", self.Mark);
    visit("Change", self.Change);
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
