#pragma once

#include <string_view>

#include "engine/draw/SpriteRenderer.h"

// These functions put pictures of collections on sprites of the world. A picture that blocks the way brings its
// obstacles along.
class SpriteCollectionExtension {
 public:
  // `SetSprite` returns false and changes nothing if there is no such picture. The obstacles are laid out as the sprite
  // is mirrored at that moment.
  static bool SetSprite(SpriteRenderer* sprite, std::string_view scName, std::string_view spriteName);
  static void Reset(SpriteRenderer* sprite);                  // The sprite loses its picture, look and obstacles.
  static void UpdateObstacles(const SpriteRenderer& sprite);  // Call this after the sprite was mirrored.
  static void RemoveObstacles(const SpriteRenderer& sprite);  // The picture stays, but no longer blocks the way.
  // `FindAttachPoint` gives a named point of the picture, counted from the pivot. An unknown name gives the pivot.
  static Vec3 FindAttachPoint(const SpriteRenderer* sprite, std::string_view name);
};
