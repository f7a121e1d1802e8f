#pragma once

#include "core/object/AnimObject.h"

// `Droppod` is the pod in which the night's hunter falls onto the map.
// Not built yet: the pod itself. `Create` answers null, and the hunter then appears without one.
class Droppod : public AnimObject {
 public:
  static Droppod* Create(Vec3 /*pos*/) { return nullptr; }

  Routine Drop() { co_return; }
  Routine Open() { co_return; }
};
