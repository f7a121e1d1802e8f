/*
 * Spawns the picture of a fish, tinted gray and scaled to its size; a failed spawn gives null.
 */
#include "world/pickups/FishItem.h"

#include "data/GameColor.h"
#include "data/places/FishInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/draw/SpriteRenderer.h"

COMPONENT(FishItem);

FishItem* FishItem::Craete(const FishInfo& data, Object* parent) {
  FishItem* const fish = ObjectPool::Spawn<FishItem>(parent);
  if (fish) fish->Set(data);
  return fish;
}

void FishItem::Set(const FishInfo& data) {
  SPRITE_INFO::SetSprite(Sprite, data.FishResource());
  Sprite->Tint = GameColor::Gray2;
  // A FishSize of 2 shows the sprite at its natural scale.
  Trans().LocalScale(data.FishSize / 2);
}
