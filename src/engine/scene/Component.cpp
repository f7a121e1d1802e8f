/*
 * Brings a component in line with its object: `Refresh` compares what should run with what does
 * and calls hooks only for the difference, so calling it again changes nothing.
 */
#include "engine/scene/Component.h"

#include "engine/scene/Phases.h"

// Who gets here once needn't be called again.
void Component::OnStep() { idle_ |= 1 << Phases::StepPhase; }
void Component::OnFrame() { idle_ |= 1 << Phases::FramePhase; }
void Component::OnLateFrame() { idle_ |= 1 << Phases::LatePhase; }

void Component::Enabled(bool enabled) {
  enabled_ = enabled;
  if (host_) Refresh();
}

void Component::Call(std::string_view step, void (Component::*hook)()) {
  try {
    (this->*hook)();
  } catch (...) {
    Phases::Report(*this, step, std::current_exception());
  }
}

void Component::Refresh() {
  if (Live() && !woken_) {
    woken_ = true;
    Call("OnWake", &Component::OnWake);
  }
  const bool running = woken_ && enabled_ && Live();  // waking may have changed either
  if (!Live()) StopRoutines();
  if (running == running_) return;
  // This is set before the hook is called, so that a `Refresh` from inside it doesn't repeat the
  // hook.
  running_ = running;
  if (running) Phases::Join(*this);
  Call(running ? "OnEnable" : "OnDisable", running ? &Component::OnEnable : &Component::OnDisable);
}
