/*
 * Places a dark sprite on the ground and keeps it below what it follows. Create puts it down once,
 * while CreateFollow also ties it to an object that it trails in each late frame. SetPos stores
 * the place in CachedPos, and UpdateHeight lowers and shrinks the sprite from the stored place and
 * size without changing them, so repeated updates don't add up.
 */
#include "combat/objects/Shadow.h"

#include "combat/objects/ObjectManager.h"
#include "core/object/ObjectPool.h"
#include "data/SortingLayerUtil.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(Shadow);

namespace {

constexpr float FullAlpha = 0.5f;
constexpr int SortingOrder = 100;  // This is above all that lies flat on the ground.

}  // namespace

Shadow* Shadow::Create(Vec3 size, Vec3 pos, Object* parent) {
  Shadow* const shadow = ObjectPool::SpawnInstantiate<Shadow>(parent ? parent : ObjectManager::Node());
  if (shadow) shadow->Set(size, pos);
  return shadow;
}

Shadow* Shadow::CreateFollow(Vec3 size, Vec3 pos, Object* follow) {
  Shadow* const shadow = Create(size, pos);
  if (!shadow) return nullptr;
  shadow->SetFollow(follow);
  // This puts it in place at once instead of in the next late frame.
  shadow->UpdateFollow();
  return shadow;
}

void Shadow::OnWake() { Sprite = Get<SpriteRenderer>(); }

void Shadow::Set(Vec3 size, Vec3 pos) {
  SpriteCollectionExtension::SetSprite(Sprite, "Game", "shadow");
  SetAlpha(FullAlpha);
  SetSize(size);
  SetPos(pos.x, pos.y);
  Sprite->SortingLayer = SortingLayerUtil::BG_ID();
  Sprite->SortingOrder = SortingOrder;
}

void Shadow::Remove() { Host().DestroyNow(); }

void Shadow::SetAlpha(float alpha) { Sprite->Tint.a = alpha; }

void Shadow::SetSize(Vec3 size) {
  Size = size;
  Host().LocalScale(size);
}

void Shadow::SetPos(float x, float y) {
  CachedPos = {x, y};
  Host().LocalPosition(CachedPos);
}

void Shadow::UpdateFollow() {
  if (!Follow) return;
  if (const Vec3 pos = Follow->Position(); pos != CachedPos) {
    SetPos(pos.x, pos.y);
    CachedHeight = 0;  // It has to be lowered again from its new place.
  }
  if (Height != CachedHeight) UpdateHeight();
}

void Shadow::UpdateHeight() {
  Host().LocalPosition(CachedPos - Vec3(0, Height));
  // Up to a height of 1 it keeps its full size. At 1.6 it has 0.625 of it, and from 2 upwards it
  // stays at half.
  Host().LocalScale(Size * (Height > 1 ? std::max(0.5f, 1 / Height) : 1));
  CachedHeight = Height;
}
