/*
 * Finds the point of a collider's outline nearest to `to`. Boxes are worked out here in the
 * object's local space, so that a turned box is handled like an upright one; the other supported
 * kinds ask their world shape.
 */
#include "core/physics/ColliderUtil.h"

#include "engine/base/Log.h"

namespace ColliderUtil {
namespace {

// To the nearer side of the box, each of its dimensions larger by `wider`. A point as far from both goes up or down.
Vec2 ClosestOnBox(const Collider& box, Vec2 to, float wider) {
  const Vec2 half = (box.Size() + Vec2(wider, wider)) / 2, from = box.Host().ToLocal(to) - box.Offset();
  // Clamping puts an outside point on a side already; one inside still has to move. With `half`
  // (2, 1) and `from` (1.5, 0), the right side is 0.5 away and the top 1, so `at` becomes (2, 0).
  Vec2 at{std::clamp(from.x, -half.x, half.x), std::clamp(from.y, -half.y, half.y)};
  if (half.x - std::abs(at.x) < half.y - std::abs(at.y))
    at.x = at.x < 0 ? -half.x : half.x;
  else
    at.y = at.y < 0 ? -half.y : half.y;
  return box.Host().ToWorld(at + box.Offset());
}

}  // namespace

std::optional<Vec3> ClosestPointOnSurface(const Obstacle* collider, Vec2 to, float far) {
  constexpr float Gap = 0.1f;
  if (!collider || collider->Kind() == eCollider::Capsule) return std::nullopt;
  const Vec2 at = collider->Kind() == eCollider::Box ? ClosestOnBox(*collider, to, Gap)
                                                     : collider->InWorld().ClosestOnOutline(to).At;
  // From `to` at x = 1 and `at` at x = 2, a `far` of 3 leads to x = 5.
  return at + (at - to).Normalized() * far;
}

std::optional<Vec3> ClosestPointOnSurface(const Trigger* collider, Vec2 to, float /*radius*/) {
  if (!collider) return std::nullopt;
  if (collider->Kind() == eCollider::Polygon) {
    Log::Error("Trigger polygon on " + collider->Host().Name() + " has no ClosestPointOnSurface");
    return std::nullopt;
  }
  return collider->Kind() == eCollider::Box ? ClosestOnBox(*collider, to, 0)
                                            : collider->InWorld().ClosestOnOutline(to).At;
}

}  // namespace ColliderUtil
