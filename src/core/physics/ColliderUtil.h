#pragma once

#include <optional>

#include "engine/physics/Obstacle.h"
#include "engine/physics/Trigger.h"

// Where the outline of a shape lies nearest to a point.
namespace ColliderUtil {

// Carried on by `far`, away from the point: out of the shape if the point is in it, else further in. The outline of a
// box lies a little outside, so that what is put there is free. Nothing for a capsule.
std::optional<Vec3> ClosestPointOnSurface(const Obstacle* collider, Vec2 to, float far);

// Exactly on the outline; nothing for a polygon.
std::optional<Vec3> ClosestPointOnSurface(const Trigger* collider, Vec2 to, float radius);

}  // namespace ColliderUtil
