#pragma once

#include <exception>
#include <string_view>

class Component;
class Tracked;

// `Phases` calls the per-frame hooks of all running components, by order, then by when they were enabled.
class Phases {
 public:
  static void Step();
  static void Frame();
  static void LateFrame();

  static void Forget();  // Each frame, `Forget` drops the components that no longer run, before their memory is freed.

  // `Report` logs what a hook, routine or listener threw.
  static void Report(const Tracked& who, std::string_view step, std::exception_ptr thrown);
  static void Report(std::string_view who, std::string_view step, std::exception_ptr thrown);

 private:
  friend class Component;
  enum Kind : int { StepPhase, FramePhase, LatePhase, Count };

  static void Join(Component& component);
  static void Call(Kind kind);
};
