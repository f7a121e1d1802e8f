/*
 * Dresses a pooled sprite as a piece on a building's roof: Create takes it from the pool and loads
 * it, and Remove strips it and gives it back.
 */
#include "world/props/BgRoofObject.h"

#include "core/object/ObjectPool.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "save/map/MapData.h"

COMPONENT(BgRoofObject);

BgRoofObject* BgRoofObject::Create(const MapRoofData& data, const SpriteRenderer& roof) {
  auto* const piece = ObjectPool::Spawn<BgRoofObject>(&roof.Host());
  // The pool may give nothing, and then the caller gets null. Otherwise the piece is drawn one
  // step above the roof.
  if (piece) piece->Load(data, roof.SortingOrder + 1);
  return piece;
}

void BgRoofObject::Load(const MapRoofData& data, int sortingOrder) {
  SpriteCollectionExtension::SetSprite(Sprite, data.SCName, data.Sprite);
  SpriteCollectionExtension::RemoveObstacles(*Sprite);
  Sprite->SortingOrder = sortingOrder;
  Host().LocalPosition(data.GetPos());
}

void BgRoofObject::Remove() {
  SpriteCollectionExtension::Reset(Sprite);
  ObjectPool::Despawn(&Host());
}
