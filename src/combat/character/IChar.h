#pragma once

#include <string>

#include "engine/scene/Ref.h"

// A component in the world that can be spoken of by name: a character or an NPC.
class IChar {
 public:
  virtual std::string GetName() const = 0;

  // This conversion lets `Ref` and `LifeRef` point at an `IChar`.
  operator const Tracked&() const { return dynamic_cast<const Tracked&>(*this); }

 protected:
  ~IChar() = default;
};
