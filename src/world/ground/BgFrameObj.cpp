/*
 * Fills a pooled piece of the border from its frame row and tells where one of its sprites blocks
 * the way. Load dresses the renderers, LayOutSprites strings them along the edge, and the row's
 * corrections come last. ID and Type read through Data, so they need Load to have run.
 */
#include "world/ground/BgFrameObj.h"

#include "core/object/ObjectPool.h"
#include "core/util/Collections.h"
#include "data/SortingLayerUtil.h"
#include "data/zones/MapFrameInfo.h"
#include "engine/draw/Extent.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(BgFrameObj);

BgFrameObj* BgFrameObj::Create(int index, const MapFrameInfo& data, Object* parent) {
  auto* const piece = ObjectPool::Spawn<BgFrameObj>(parent);
  if (piece) piece->Load(index, data);
  return piece;
}

void BgFrameObj::Load(int index, const MapFrameInfo& data) {
  Data = &data;
  Index = index;
  for (int i = 0; SpriteRenderer* const sprite : Sprites) {
    const std::string name = Extension::GetAt(data.Values, i++);
    SpriteCollectionExtension::Reset(sprite);
    sprite->Host().Active(!name.empty());
    sprite->Host().LocalPosition({});
    sprite->FlipX = false;
    if (!name.empty()) SpriteCollectionExtension::SetSprite(sprite, data.SCName(), name);
  }
  LayOutSprites();
  // The shift is added to the place that LayOutSprites gave, which would overwrite it if it ran
  // later. The obstacles are updated once the flip is set.
  for (const int i : data.ValueIndexs)
    if (SpriteRenderer* const sprite = Extension::GetAt(Sprites, i)) {
      sprite->Host().LocalPosition(sprite->Host().LocalPosition() + Vec3(0, data.ValueOffsetY));
      sprite->FlipX = data.ValueFlipX;
      SpriteCollectionExtension::UpdateObstacles(*sprite);
    }
}

void BgFrameObj::LayOutSprites() {
  using enum eMapFrameType;
  const Vec2 along = Type() == Top || Type() == Bottom ? Vec2(1, 0) : Type() == Conner ? Vec2() : Vec2(0, -1);
  float length = 0;
  // Sizes of 2, 3 and 2 put the sprites at 0, 2 and 5 along the edge, to the right or downward.
  // Sprites without a size stay at the origin, where Load put them.
  for (size_t i = 0; i < std::min(Data->ValueSizes.size(), Sprites.size()); ++i) {
    Sprites[i]->Host().LocalPosition(along * length);
    length += Data->ValueSizes[i];
    Sprites[i]->SortingLayer =
        i < Data->ValueLayers.size() ? SortingLayer::Find(Data->ValueLayers[i]) : SortingLayerUtil::DEFAULT_ID();
  }
}

// A piece that waits in the pool must not keep the map's pictures loaded.
void BgFrameObj::Remove() {
  for (SpriteRenderer* const sprite : Sprites) SpriteCollectionExtension::Reset(sprite);
  ObjectPool::Despawn(&Host());
}

std::string BgFrameObj::ID() const { return Data->FrameID(); }
eMapFrameType BgFrameObj::Type() const { return Data->MapFrameType; }

// The result is relative to the sprite's position. A picture without shapes counts as blocked over
// its whole size, measured from the origin.
Rect BgFrameObj::GetRect(int spriteIndex) const {
  const SpriteRenderer* const sprite = Extension::GetAt(Sprites, spriteIndex);
  if (!sprite || !sprite->Sprite) return {};
  const Vec2 scale = sprite->Host().Scale();
  if (sprite->Sprite->Shapes.empty()) return Rect::Between({}, sprite->Area().Size() * scale);

  // The corners of a box are not multiplied by the scale here, those of other shapes are.
  const Vec2 toUnits = (sprite->Sprite->IsBox ? Vec2(1, 1) : scale) / PointsPerUnit;
  Extent blocked;
  // Several shapes give the one rectangle that encloses them all.
  for (const std::vector<Vec2>& shape : sprite->Sprite->Shapes)
    for (const Vec2 corner : shape) blocked.Add(corner * toUnits);
  return blocked.Box();
}
