/*
 * Shows a sprite on the middle of a target and animates it in and out. Spawn attaches it with Set,
 * then shrinks it from double scale while it fades in. Despawn widens and fades it, then gives the
 * object back to the pool. In between, each late frame moves it to the target's position plus
 * Offset.
 */
#include "combat/objects/TargetLockOn.h"

#include "combat/objects/ObjectManager.h"
#include "core/object/BaseObject.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(TargetLockOn);

namespace {

constexpr float WideScale = 2;

void SetScale(TargetLockOn& mark, float scale) { mark.Host().LocalScale(scale); }
void SetAlpha(TargetLockOn& mark, float alpha) { mark.Alpha(alpha); }

}  // namespace

TargetLockOn* TargetLockOn::Create() { return ObjectPool::Spawn<TargetLockOn>(&ObjectManager::Inst().Host()); }

void TargetLockOn::Set(const BaseObject* target) {
  SetFollow(target ? &target->Trans() : nullptr);
  if (!target) return;
  Host().LocalScale(target->Scale());
  Offset = target->LocalCenter;
}

void TargetLockOn::Spawn(const BaseObject* target, float duration) {
  Set(target);
  Tween::Play(this, WideScale, 1.f, duration, SetScale);
  Tween::Play(this, 0.f, 1.f, duration, SetAlpha);
}

void TargetLockOn::Despawn(float duration) {
  Tween::StopAll(this);
  // Both tweens start from the present values, so a mark that is dismissed halfway through its
  // appearance goes on without a jump.
  Tween::Play(this, Host().LocalScale().x, WideScale, duration, SetScale);
  Tween::Play(this, Alpha(), 0.f, duration, SetAlpha).OnEnd([this] { RemovePooly(); });
}

void TargetLockOn::RemovePooly() {
  // A mark that is used again must not start out on its former target.
  Follow = nullptr;
  ObjectPool::Despawn(&Host());
}

float TargetLockOn::Alpha() const { return Sprite->Tint.a; }
void TargetLockOn::Alpha(float alpha) { Sprite->Tint.a = alpha; }

void TargetLockOn::UpdateFollow() {
  if (!Follow) return;
  const Vec3 pos = Follow->Position() + Offset;
  SetPos(pos.x, pos.y);
}
