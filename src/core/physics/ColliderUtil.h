#pragma once

#include <optional>

#include "engine/physics/Obstacle.h"
#include "engine/physics/Trigger.h"

// `ColliderUtil` finds where the outline of a collider lies nearest to a point.
namespace ColliderUtil {

// The result lies `far` beyond the outline, seen from `to`: outside the shape if `to` is inside, else further in. A
// box's outline counts as a little larger, so that what is put there stands free. A capsule gives no value.
std::optional<Vec3> ClosestPointOnSurface(const Obstacle* collider, Vec2 to, float far);

// For a trigger, the result lies exactly on the outline. A polygon gives no value.
std::optional<Vec3> ClosestPointOnSurface(const Trigger* collider, Vec2 to, float radius);

}  // namespace ColliderUtil
