#pragma once

#include "engine/scene/Component.h"

// Not built yet: the first sight of Stairfoot.
class Event_JoinCitadel : public Component {
 public:
  static void Create(bool /*isSinglePlay*/) {}
};
