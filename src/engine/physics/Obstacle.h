#pragma once

#include "engine/physics/Collider.h"

// What stands in the way: walls, buildings, props. It raises no events; rays, searches and the path grid find it.
class Obstacle : public Collider {
 public:
  Obstacle() : Collider(All()) {}
  static ColliderTree& All();
};
