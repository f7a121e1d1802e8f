#pragma once

#include <array>

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/Trigger.h"

// Colliders that take their measures from a sprite.

namespace Util {

void UpdateSpriteBoxCollider(const SpriteRenderer* sprite, Trigger* boxCollider);
Vec3 GetSpriteSize(const SpriteRenderer* sprite);  // zero if there is none

// Counter-clockwise from the lower left.
constexpr std::array<Vec2, 4> GenerateBoxPoints(Vec2 min, Vec2 max) {
  return {min, {max.x, min.y}, max, {min.x, max.y}};
}

}  // namespace Util

namespace Extension {
void UpdateBoxCollider2D(const SpriteRenderer& sprite);  // of the obstacle on its object, if that is a box
}

// For whoever draws a sprite's shape by hand: writes it down as a table has it.
class ConvertSpriteColliderData : public Component {
 public:
  SpriteRenderer* Sprite();
  Obstacle* PolygonCollider();
  Obstacle* BoxCollider();
  Obstacle* Collider();

  void Convert();  // to the clipboard
  void Clear() {}

 private:
  Ref<SpriteRenderer> sprite_;
  Ref<Obstacle> polygonCollider_, boxCollider_, collider_;
};

class PolygonColliderHelper : public Component {};
