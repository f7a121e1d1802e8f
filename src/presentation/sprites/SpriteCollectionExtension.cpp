/*
 * Puts atlas pictures on sprites and keeps the matching obstacles on the sprite's object.
 * SetSprite and UpdateObstacles first remove the obstacles of the previous picture and then add
 * one for each shape of the new one. The private obstacle type marks which ones may be removed.
 */
#include "presentation/sprites/SpriteCollectionExtension.h"

#include "engine/physics/Obstacle.h"
#include "presentation/sprites/SpriteCollectionManager.h"

namespace {

// An obstacle that came with a picture and goes with it, unlike those that the object has of its own.
class PictureObstacle final : public Obstacle {};

// The shape is taken by value because its corners are converted in place, while the picture's own
// shapes must stay unchanged for other sprites.
void AddObstacle(const SpriteRenderer& sprite, std::vector<Vec2> shape) {
  // One factor converts points to world units and mirrors each flipped axis.
  const Vec2 scale = Vec2{sprite.FlipX ? -1.f : 1.f, sprite.FlipY ? -1.f : 1.f} / PointsPerUnit;
  for (Vec2& corner : shape) corner = corner * scale;
  Obstacle& obstacle = sprite.Host().Add<PictureObstacle>();
  // Corners 0 and 2 of a box lie opposite each other. If they are (0, 0) and (-2, 1) after
  // mirroring, the centre is (-1, 0.5) and the size 2 by 1. Without the absolute values the width
  // would be negative.
  if (sprite.Sprite->IsBox)
    obstacle.Box((shape[0] + shape[2]) / 2, {std::abs(shape[2].x - shape[0].x), std::abs(shape[2].y - shape[0].y)});
  else
    obstacle.Polygon({}, std::move(shape));
}

}  // namespace

bool SpriteCollectionExtension::SetSprite(SpriteRenderer* sprite, std::string_view scName,
                                          std::string_view spriteName) {
  const auto collection = SpriteCollectionManager::Inst().Find(scName, true);
  auto picture = collection ? collection->Find(spriteName) : nullptr;
  // The sprite is checked only after the lookup, so even a null sprite gets the collection loaded.
  if (!sprite || !picture) return false;
  sprite->Sprite = std::move(picture);
  UpdateObstacles(*sprite);
  return true;
}

void SpriteCollectionExtension::Reset(SpriteRenderer* sprite) {
  if (!sprite) return;
  sprite->Sprite = {};
  sprite->Effect = {};
  RemoveObstacles(*sprite);
}

void SpriteCollectionExtension::UpdateObstacles(const SpriteRenderer& sprite) {
  RemoveObstacles(sprite);
  if (!sprite.Sprite) return;
  for (const auto& shape : sprite.Sprite->Shapes) AddObstacle(sprite, shape);
}

// Get gives one obstacle at a time, so the loop runs until none of this type is left.
void SpriteCollectionExtension::RemoveObstacles(const SpriteRenderer& sprite) {
  while (Obstacle* const obstacle = sprite.Get<PictureObstacle>()) sprite.Host().Remove(*obstacle);
}

Vec3 SpriteCollectionExtension::FindAttachPoint(const SpriteRenderer* sprite, std::string_view name) {
  // A null sprite, a missing picture and an unknown name all end in the zero vector.
  const Vec2* const point = sprite && sprite->Sprite ? sprite->Sprite->FindPoint(name) : nullptr;
  return point ? *point / PointsPerUnit : Vec2();
}
