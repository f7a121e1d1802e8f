#pragma once

#include <functional>

#include "engine/scene/Component.h"

// Not built yet: the evening before the launch.
class Event_ReadyOlympus : public Component {
 public:
  static void Create(bool /*isSinglePlay*/, std::function<void()> /*callback*/) {}
};
