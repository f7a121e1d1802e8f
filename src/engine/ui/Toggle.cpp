/*
 * Switching a toggle on switches the rest of its group off through the same `On`, so their marks,
 * looks and listeners are done before its own `Change` is raised.
 */
#include "engine/ui/Toggle.h"

#include <algorithm>

COMPONENT(Toggle);
COMPONENT(ToggleGroup);

void ToggleGroup::Join(Toggle& toggle) {
  std::erase_if(members_, [&](const Ref<Toggle>& member) { return !member || member == &toggle; });
  members_.emplace_back(&toggle);
}

void ToggleGroup::OthersOff(const Toggle& on) {
  const auto members = members_;  // what a change calls may bring new ones
  // A toggle given another group stays in this list, so its present group is checked too.
  for (Toggle* const member : members)
    if (member && member != &on && member->Group() == this) member->On(false);
}

void Toggle::OnPlace() {
  if (!group_) Group(Host().GetAbove<ToggleGroup>());
  if (Mark) Mark->Active(on_);
}

void Toggle::Group(ToggleGroup* group) {
  group_ = group;
  if (group) group->Join(*this);
}

void Toggle::On(bool on) {
  if (on == on_) return;
  on_ = on;
  if (Mark) Mark->Active(on);
  if (Running()) Refresh();
  if (on && group_) group_->OthersOff(*this);
  Change(*this, on);
}

void Toggle::OnTouchUp(bool clicked) {
  // Tapping the lit toggle of a group raises nothing, not even `Click`.
  if (!clicked || (on_ && group_)) return;
  Click(*this);
  On(!on_);
}

void Toggle::Tap() {
  if (Usable() && !Held()) OnTouchUp(true);
}
