#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/scene/Component.h"

// An `ObjectRoutine` runs routines by name. Starting a routine ends the previous routine of that name.
class ObjectRoutine : public Component {
 public:
  std::map<std::string, RoutineHandle, std::less<>> Routines;

  void Play(std::string_view key, Routine routine);
  bool Stop(std::string_view key);
  void Clear();
};

namespace WaitFor {
Routine Frames(int frameCount);  // A count below 1 throws.
}
