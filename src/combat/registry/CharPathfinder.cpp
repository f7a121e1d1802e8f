/*
 * Starts a character's walks afresh, has paths searched for it and reports its arrival through a
 * callback.
 */
#include "combat/registry/CharPathfinder.h"

#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(CharPathfinder);

void CharPathfinder::Init(bool use) {
  SetLock(false, use);
  Stop();
  Cached.End();
}

// The test takes the position as a single point, so the character's width doesn't count.
bool CharPathfinder::IsOverlap() const { return Obstacle::All().Any(Shape::Point(Host().Position()), PathGrid::Solid); }

void CharPathfinder::AddPath(Vec3 pos) const {
  std::vector<Vec2> corners;
  if (PathGrid* const grid = PathGrid::Now()) grid->Find(Host().Position(), pos, corners);
}

void CharPathfinder::OnTargetReached() {
  if (EndCallback) EndCallback();
}
