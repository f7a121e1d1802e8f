#pragma once

#include "engine/scene/Component.h"

// Shifts the picture of a projectile away from its pivot. Such a projectile isn't turned to where it flies.
class BulletResourceUtil : public Component {
 public:
  Vec3 Offset;
  FIELDS(Offset)

  bool UseOffset() const { return Offset.x != 0 || Offset.y != 0; }
};
