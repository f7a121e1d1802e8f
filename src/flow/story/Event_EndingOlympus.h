#pragma once

#include "engine/scene/Component.h"

// Not built yet: Voss's last stand in the Lantern, and the ending.
class Event_EndingOlympus : public Component {
 public:
  static void Create() {}
};
