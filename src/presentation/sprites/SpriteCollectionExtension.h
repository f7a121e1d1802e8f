#pragma once

#include <string_view>

#include "engine/draw/SpriteRenderer.h"

// Pictures of collections on sprites of the world. A picture that blocks the way brings its obstacles along.
class SpriteCollectionExtension {
 public:
  // False, and nothing changes, if there is no such picture. Obstacles lie as the sprite is mirrored by then.
  static bool SetSprite(SpriteRenderer* sprite, std::string_view scName, std::string_view spriteName);
  static void Reset(SpriteRenderer* sprite);                  // without picture, look and obstacles
  static void UpdateObstacles(const SpriteRenderer& sprite);  // after it was mirrored
  static void RemoveObstacles(const SpriteRenderer& sprite);  // for a picture that is only to be seen
  // A named point of its picture, from its pivot; the pivot if there is none.
  static Vec3 FindAttachPoint(const SpriteRenderer* sprite, std::string_view name);
};
