/*
 * Draws the range circle and moves it along with whatever it follows. Create takes it from the
 * pool and calls Init, which has to come before the setters because they use MyCircle without a
 * test.
 */
#include "combat/objects/TargetRange.h"

#include "combat/objects/ObjectManager.h"
#include "data/SortingLayerUtil.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/effects/Rings.h"

COMPONENT(TargetRange);

namespace {

constexpr int Segments = 100;
constexpr int SortingOrder = 1000;

}  // namespace

TargetRange* TargetRange::Create() {
  TargetRange* const range = ObjectPool::Spawn<TargetRange>(&ObjectManager::Inst().Host());
  if (range) range->Init();
  return range;
}

// An object that comes back from the pool may have its circle already, so it is used again and no
// second one is added.
void TargetRange::Init() { MyCircle = &Host().GetOrAdd<Circle>(); }

void TargetRange::Set(float radius, Vec3 center) {
  MyCircle->Set(radius, center, Segments);
  MyCircle->Line()->SortingLayer = SortingLayerUtil::Frame_ID();
  MyCircle->Line()->SortingOrder = SortingOrder;
}

void TargetRange::SetColor(Color color) { MyCircle->SetColor(color); }
void TargetRange::SetWidth(float width) { MyCircle->SetWidth(width); }

void TargetRange::OnLateFrame() {
  if (Follow) Trans().Position(Follow->Position());
}

void TargetRange::Remove() {
  // A circle that is used again must not start out following its former object.
  Follow = nullptr;
  SimpleObj::Remove();
  ObjectPool::Despawn(&Trans());
}
