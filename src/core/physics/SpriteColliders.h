#pragma once

#include <array>

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/Trigger.h"

// These helpers give colliders the measures of a sprite.

namespace Util {

void UpdateSpriteBoxCollider(const SpriteRenderer* sprite, Trigger* boxCollider);
Vec3 GetSpriteSize(const SpriteRenderer* sprite);  // The size is zero without a sprite.

// The corners run counter-clockwise from the lower left.
constexpr std::array<Vec2, 4> GenerateBoxPoints(Vec2 min, Vec2 max) {
  return {min, {max.x, min.y}, max, {min.x, max.y}};
}

}  // namespace Util

namespace Extension {
void UpdateBoxCollider2D(const SpriteRenderer& sprite);  // Only a box obstacle on the sprite's object is updated.
}

// `ConvertSpriteColliderData` helps whoever draws a sprite's shape by hand: it writes the shape in the form that tables
// use.
class ConvertSpriteColliderData : public Component {
 public:
  SpriteRenderer* Sprite();
  Obstacle* PolygonCollider();
  Obstacle* BoxCollider();
  Obstacle* Collider();

  void Convert();  // The text goes to the clipboard.
  void Clear() {}

 private:
  Ref<SpriteRenderer> sprite_;
  Ref<Obstacle> polygonCollider_, boxCollider_, collider_;
};

class PolygonColliderHelper : public Component {};
