#pragma once

#include "engine/scene/Component.h"

// Not built yet: the bombing run over Long Field, which ends with the flight to Third Post.
class Event_M1004 : public Component {
 public:
  static void Create() {}
};
