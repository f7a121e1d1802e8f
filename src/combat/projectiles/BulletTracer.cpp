/*
 * Draws a streak that follows a projectile and outlives it briefly. Set ties the two together and
 * starts the trail, and Follow keeps it at the projectile's visible position. Despawn cuts the tie
 * and fades the streak, after which Remove gives the object back to the pool.
 */
#include "combat/projectiles/BulletTracer.h"

#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "engine/draw/Trail.h"
#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "save/combat/GameData.h"

COMPONENT(BulletTracer);

namespace {

constexpr float TrailTime = 0.6f, FadeTime = 0.3f;

}  // namespace

BulletTracer* BulletTracer::Create(Projectile& owner, eTracerType type) {
  BulletTracer* const tracer = ObjectPool::Spawn<BulletTracer>(ObjectManager::Node());
  if (tracer) tracer->Set(owner, type);
  return tracer;
}

void BulletTracer::OnWake() {
  Trail = Get<::Trail>();
  Host().MovesInSteps(true);
}

void BulletTracer::Set(Projectile& owner, eTracerType type) {
  if (type == eTracerType::None) return;
  Owner = &owner;
  Trail->Life = TrailTime;
  if (const GameData::TracerData* const look = GameData::Inst().GetTracer(type)) {
    look->Mat.Get();  // Looked up here, the picture is found once and not by every copy.
    Trail->Sprite = look->Mat;
    Trail->Tint = look->Color;
  }
  // A tracer that comes back from the pool may still have the alpha of 0 with which its last fade
  // ended.
  Alpha(1);
  // This must come before StartAt, or the streak would begin where the object was before.
  Follow();
  Trail->StartAt(Host().Position());
}

void BulletTracer::Follow() {
  if (!Owner) return;
  Host().Position(Owner->GetPos());
  Trail->SortingOrder = Owner->SortingOrder() - 1;
}

float BulletTracer::Alpha() const { return Trail->StartColor.a; }
void BulletTracer::Alpha(float alpha) { Trail->StartColor.a = Trail->EndColor.a = alpha; }

void BulletTracer::Despawn() {
  Follow();  // It ends exactly where the shot has struck.
  // From here on Follow does nothing, so the streak stays put while it fades.
  Owner = nullptr;
  Trail->Life = FadeTime;
  Tween::Play(this, Alpha(), 0.f, FadeTime, [](BulletTracer& tracer, float alpha) { tracer.Alpha(alpha); })
      .Ease(eEase::OutQuint)
      .OnEnd([this] { Remove(); });
}

void BulletTracer::Remove() {
  Trail->Life = 0;
  ObjectPool::Despawn(&Host());
}
