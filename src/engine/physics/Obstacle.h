#pragma once

#include "engine/physics/Collider.h"

// An obstacle stands in the way, like a wall, a building or a prop. It raises no events; rays, searches and the path
// grid find it.
class Obstacle : public Collider {
 public:
  Obstacle() : Collider(All()) {}
  static ColliderTree& All();
};
