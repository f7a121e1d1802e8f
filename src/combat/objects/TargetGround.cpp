/*
 * Draws an ellipse on the ground around a target and animates it in and out. Spawn fits it with
 * Set, then tweens the extra width down and the alpha up; Despawn does the reverse and gives the
 * object back to the pool at the end. Radius holds the fitted size and add_ the extra width, so
 * the tweens never touch the fit.
 */
#include "combat/objects/TargetGround.h"

#include "combat/objects/ObjectManager.h"
#include "combat/objects/Shadow.h"
#include "core/object/BaseObject.h"
#include "data/SortingLayerUtil.h"
#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/effects/Rings.h"

COMPONENT(TargetGround);

namespace {

constexpr float Margin = 0.22f;    // It lies this far around the target's shadow.
constexpr int SortingOrder = 101;  // This is just above the shadows.
constexpr int Segments = 50;

void SetAdd(TargetGround& ring, float add) { ring.Add(add); }
void SetAlpha(TargetGround& ring, float alpha) { ring.MyEllipse->SetAlpha(alpha); }

}  // namespace

TargetGround* TargetGround::Create() { return ObjectPool::Spawn<TargetGround>(&ObjectManager::Inst().Host()); }

void TargetGround::OnWake() { MyEllipse = &Host().GetOrAdd<Ellipse>(); }

void TargetGround::Set(const BaseObject* target, float add) {
  SetFollow(target ? &target->Trans() : nullptr);
  if (!target) return;
  // With a target radius of 1 and both scales at 1, this is 1.5 * 1 * 0.5 + 0.22 = 0.97.
  Radius = Shadow::Diameter * (target->Radius() * target->ShadowScale() * RadiusSize) * 0.5f + Margin;
  add_ = add;
  Draw();
  MyEllipse->Line()->SortingLayer = SortingLayerUtil::BG_ID();
  MyEllipse->Line()->SortingOrder = SortingOrder;
}

void TargetGround::Add(float add) {
  // The ellipse is built again only if the width has really changed.
  if (std::exchange(add_, add) != add) Draw();
}

void TargetGround::Draw() { MyEllipse->Set(Radius + add_, (Radius + add_) * EllipseHeightRate, {}, 0, Segments); }

// A radius of 0.97 gives the lower limit of 0.5, and a radius of 4 gives 2.
float TargetGround::Widest() const { return std::clamp(Radius * 0.5f, 0.5f, 3.f); }

void TargetGround::Spawn(const BaseObject* target, float duration) {
  Set(target, 0);
  Tween::Play(this, Widest(), 0.f, duration, SetAdd);
  Tween::Play(this, 0.f, 1.f, duration, SetAlpha);
}

void TargetGround::Despawn(float duration) {
  // The ring may be dismissed while it is still closing in, and the old tweens would then write
  // the same values as the new ones.
  Tween::StopAll(this);
  Tween::Play(this, add_, Widest(), duration, SetAdd);
  Tween::Play(this, 1.f, 0.f, duration, SetAlpha).OnEnd([this] { RemovePooly(); });
}

void TargetGround::RemovePooly() {
  Follow = nullptr;
  ObjectPool::Despawn(&Host());
}

void TargetGround::UpdateFollow() {
  if (Follow) SetPos(Follow->Position().x, Follow->Position().y);
}
