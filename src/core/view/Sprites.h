#pragma once

#include <string>
#include <string_view>

#include "engine/base/Curve.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/SpriteRenderer.h"

// These helpers name, sort and measure sprites in the world.

// The rules count this many pixels of a sprite to a map unit, however finely the sprite is drawn.
inline constexpr float SpritePixelsPerUnit = 100;

namespace Extension {

inline float GetDuration(const Curve& curve) { return curve.Duration(); }

std::string GetDefName(const SpriteRenderer* sprite);  // The name is empty without a sprite.
// A name may end in "@" and the platform that it was made for.
std::string GetCollectionName(const SpriteRenderer* sprite, bool removePlatform = true);

int GetSortingLayer(const Drawable* sprite);
void SetSortingLayer(Drawable* sprite, int sortingLayerID);
void SetSortingLayer(Drawable* sprite, int sortingLayerID, int sortingOrder);
void SetSortingOrder(Drawable* sprite, int sortingOrder);
inline void SetSorting(Drawable* sprite, int layer, int order) { SetSortingLayer(sprite, layer, order); }
// Masks cut what lies below their object and have no place of their own in the order.
inline void SetSortingMask(const SpriteRenderer*, int /*sortingLayerID*/, int /*sortingOrder*/) {}

inline void ReloadTexture(const Atlas*) {}  // Pages are loaded again by themselves when needed.

// The size is in map units or, with `isTexelSize`, in pixels. It includes the margin around the picture.
Vec3 GetSpriteSize(const Atlas& collection, std::string_view spriteName, bool isTexelSize = false);
Vec3 GetSpriteSize(const SpriteRenderer& sprite, bool isTexelSize = false);
void SetDimensionsX(SpriteRenderer& sprite, float pixels);
void SetDimensionsY(SpriteRenderer& sprite, float pixels);

}  // namespace Extension
