#pragma once

#include "engine/scene/Component.h"

// Its object's template carries a light stand-in named after the sprite that takes its place.
class KeyedSpriteRenderer : public Component {
 protected:
  void OnWake() override;
};
