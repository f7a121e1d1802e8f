#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/scene/Component.h"

// Routines by name: starting one ends the one before it.
class ObjectRoutine : public Component {
 public:
  std::map<std::string, RoutineHandle, std::less<>> Routines;

  void Play(std::string_view key, Routine routine);
  bool Stop(std::string_view key);
  void Clear();
};

namespace WaitFor {
Routine Frames(int frameCount);  // throws for less than one
}
