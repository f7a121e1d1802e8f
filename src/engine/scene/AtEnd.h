#pragma once

#include <exception>
#include <utility>

#include "engine/scene/Phases.h"

// An `AtEnd` in a routine says how what it has begun ends. That then happens in any case, whether the routine comes to
// its last line or is stopped on the way:
//
//   Routine Door::Open() {
//     Sound->Play();
//     const AtEnd end([this] { Sound->Stop(); });
//     ...
template <class Action>
class AtEnd {
 public:
  explicit AtEnd(Action action) : action_(std::move(action)) {}
  AtEnd(const AtEnd&) = delete;
  AtEnd& operator=(const AtEnd&) = delete;
  ~AtEnd() {
    try {
      action_();
    } catch (...) {
      Phases::Report("A routine", "AtEnd", std::current_exception());
    }
  }

 private:
  Action action_;
};
