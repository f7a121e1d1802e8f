/*
 * Moves a thrown item along an arc and opens it for pickup where it lands. PlayDrop starts Fly,
 * which waits for CompletedSprite, then moves item and shadow frame by frame and ends in OnDrop,
 * where the trigger is switched on. Width has to be set by then, because the shadow takes its size
 * from it.
 */
#include "world/pickups/BaseDropItem.h"

#include "combat/objects/Shadow.h"
#include "combat/rules/Placing.h"
#include "core/math/Geometry.h"
#include "data/SortingLayerUtil.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/Time.h"
#include "world/map/BgManager.h"

namespace {

constexpr float ArcHeight = 4;
constexpr float SecondsPerUnit = 0.3f, ShortestFlight = 0.1f;
// The flight begins slowly and gathers speed, so that the item seems to fall.
constexpr float StartSpeed = 0.5f, TopSpeed = 2, Acceleration = 4;
constexpr float ShadowShrink = 0.5f;  // for each unit of height

}  // namespace

void BaseDropItem::Init() {
  BaseObject::Init();
  CompletedSprite = false;
  EndDropDelay = 0;
  MyCollider = Get<Trigger>();
  SetSortingLayer(SortingLayerUtil::OBJECT_ID());
}

void BaseDropItem::Remove() {
  RemoveShadow();
  MyCollider->Enabled(false);
  BaseObject::Remove();
}

void BaseDropItem::LoadShadow(bool enable, float scale) {
  RemoveShadow();
  if (enable) MyShadow = Shadow::Create({scale, scale, scale}, {});
}

void BaseDropItem::PlaceShadow(Vec3 ground, float size) {
  if (!MyShadow) return;
  MyShadow->SetPos(ground.x, ground.y);
  MyShadow->SetSize({size, size, size});
}

void BaseDropItem::RemoveShadow() {
  if (MyShadow) MyShadow->Remove();
}

void BaseDropItem::UpdateCollider(const ::Bounds& bounds, float scale) {
  MyCollider->Box(bounds.Center * scale, bounds.Size * scale);
  Width = bounds.Size.x * scale;
  CompletedSprite = true;
}

void BaseDropItem::PlayDrop(Vec3 from, Vec3 to, float delay) {
  // An earlier flight still running would fight this one over the position.
  StopRoutines();
  SetActive(true);
  SetAlpha(0);
  StartRoutine(Fly(from, to, delay));
}

Routine BaseDropItem::Fly(Vec3 from, Vec3 to, float delay) {
  while (!CompletedSprite) co_await NextFrame();
  SetAlpha(1);
  LoadShadow(IsLoadShadow, Width);

  const float duration = std::max(ShortestFlight, SecondsPerUnit * (to - from).Length());
  // A throw of 2 units gets a duration of 0.6, but elapsed grows by speed times the frame time, so
  // these are not real seconds.
  for (float elapsed = 0, speed = StartSpeed; elapsed < duration;) {
    const float t = elapsed / duration;
    const Vec3 pos = Lerp(from, to, t, ArcHeight), ground{pos.x, ::Lerp(from.y, to.y, t)};
    SetPos(pos);
    // One unit up the shadow has half its width, and from two units on none.
    PlaceShadow(ground, Width * std::max(0.f, 1 - ShadowShrink * std::abs(ground.y - pos.y)));
    SetSortingOrder(GameUtil::CalSortingOrder(ground));
    speed = Util::IncrementSpeed(speed, TopSpeed, Acceleration);
    elapsed += Time::Delta() * speed;
    co_await NextFrame();
  }

  // The loop ends before t reaches 1, so the target itself is set here.
  SetPos(Extension::To2D(to));
  OnDrop();
  EndDropDelay = Time::Now() + delay;
}

void BaseDropItem::OnDrop() {
  MyCollider->Enabled(true);
  SetPos(BgManager::Inst().GetValidPoint(Trans().Position()));
  PlaceShadow(Trans().Position(), Width);
}

Vec3 BaseDropItem::Lerp(Vec3 a, Vec3 b, float t, float p) {
  const Vec3 way = b - a;
  const Vec2 along = Vec2(way).Normalized();
  // The sign of the sideways part turns the bulge up the screen, whichever way the item flies.
  const Vec3 lift = Vec3(-along.y, along.x) * (way.Length() * p / 3 * along.x);
  // For a level throw with a p of 4 the inner points lie 4/3 of its length up, and the curve
  // reaches 3/4 of that at t = 0.5, which is the full length. Straight up or down, along.x is 0
  // and nothing bulges.
  return Util::BezierCurve(std::min(t, 1.f), a, a + way / 3 + lift, a + way * 2 / 3 + lift, b);
}
