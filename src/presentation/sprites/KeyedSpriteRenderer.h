#pragma once

#include "engine/scene/Component.h"

// On waking, a `KeyedSpriteRenderer` replaces its object's stand-in sprite by the sprite of the same name in
// `SpriteInfo`.
class KeyedSpriteRenderer : public Component {
 protected:
  void OnWake() override;
};
