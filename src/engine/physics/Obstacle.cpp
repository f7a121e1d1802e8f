#include "engine/physics/Obstacle.h"

#include "engine/physics/ColliderTree.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(Obstacle);

// Never destroyed: colliders in other static objects may still leave it while the program ends.
ColliderTree& Obstacle::All() {
  static ColliderTree& tree = *new ColliderTree;
  return tree;
}
