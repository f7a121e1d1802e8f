/*
 * Reads names, sorting and sizes of sprites and converts between points, map units and pixels.
 * Null sprites give empty names or layer 0, and setting their order does nothing.
 */
#include "core/view/Sprites.h"

#include <stdexcept>

namespace Extension {
namespace {

// Sizes are kept in points. A sprite 2 map units wide counts as 200 pixels, whatever the
// resolution of its picture.
Vec3 SizeOf(const Sprite& sprite, bool isTexelSize) {
  return sprite.Size * (isTexelSize ? SpritePixelsPerUnit : 1) / PointsPerUnit;
}

}  // namespace

std::string GetDefName(const SpriteRenderer* sprite) { return sprite && sprite->Sprite ? sprite->Sprite->Name : ""; }

std::string GetCollectionName(const SpriteRenderer* sprite, bool removePlatform) {
  if (!sprite || !sprite->Sprite) return "";
  const std::string& name = sprite->Sprite->Collection;
  // "rocks@pc" becomes "rocks". Without an "@" the search gives `npos`, and the whole name is
  // kept.
  return removePlatform ? name.substr(0, name.find('@')) : name;
}

int GetSortingLayer(const Drawable* sprite) { return sprite ? int{sprite->SortingLayer} : 0; }
void SetSortingLayer(Drawable* sprite, int sortingLayerID) {
  if (sprite) sprite->SortingLayer = sortingLayerID;
}
void SetSortingOrder(Drawable* sprite, int sortingOrder) {
  if (sprite) sprite->SortingOrder = sortingOrder;
}
void SetSortingLayer(Drawable* sprite, int sortingLayerID, int sortingOrder) {
  SetSortingLayer(sprite, sortingLayerID);
  SetSortingOrder(sprite, sortingOrder);
}

Vec3 GetSpriteSize(const Atlas& collection, std::string_view spriteName, bool isTexelSize) {
  const auto sprite = collection.Find(spriteName);
  // An unknown name throws here, whereas the overload for a renderer gives a zero size when it has
  // no sprite.
  if (!sprite) throw std::invalid_argument("no sprite " + collection.Name() + "/" + std::string(spriteName));
  return SizeOf(*sprite, isTexelSize);
}
Vec3 GetSpriteSize(const SpriteRenderer& sprite, bool isTexelSize) {
  return sprite.Sprite ? SizeOf(*sprite.Sprite, isTexelSize) : Vec3();
}

void SetDimensionsX(SpriteRenderer& sprite, float pixels) {
  // Both sides are written together, so the present height is carried over. 50 pixels make a width
  // of 0.5.
  sprite.Size = {pixels / SpritePixelsPerUnit, sprite.Area().height};
}
void SetDimensionsY(SpriteRenderer& sprite, float pixels) {
  sprite.Size = {sprite.Area().width, pixels / SpritePixelsPerUnit};
}

}  // namespace Extension
