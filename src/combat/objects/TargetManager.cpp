/*
 * Keeps the lists of rings and strike marks, and sets the look of the range circle. Add and
 * AddLockOn spawn a marker and record it with its target. Del and DelLockOn go through Dismiss,
 * which drops the entry at once and leaves the marker to fade by itself. Rings that come and go
 * also set IsTargeting, which together with the time of day decides the circle's colour and width.
 */
#include "combat/objects/TargetManager.h"

#include "combat/objects/TargetGround.h"
#include "combat/objects/TargetLockOn.h"
#include "combat/objects/TargetRange.h"
#include "combat/rules/Surroundings.h"
#include "core/object/SceneObjects.h"
#include "engine/scene/ComponentClass.h"
#include "flow/world/GameTimeManager.h"

COMPONENT(TargetManager);

namespace {

constexpr float SpawnTime = 0.3f, DespawnTime = 0.7f;
constexpr float IdleWidth = 0.08f, TargetingWidth = 0.12f;

// Lets the first marker of that target fade, and answers whether there was one.
template <class Data, class Marker>
bool Dismiss(std::vector<Data>& datas, Ref<Marker> Data::* marker, const BaseObject* target) {
  // A target that has vanished reads as null, so a search for null finds the markers left behind.
  // A target that was entered twice needs two calls.
  const auto data = std::ranges::find_if(datas, [&](const Data& d) { return d.Target.Get() == target; });
  if (data == datas.end()) return false;
  if (Marker* const shown = (*data).*marker) shown->Despawn(DespawnTime);
  datas.erase(data);
  return true;
}

}  // namespace

void TargetManager::OnAwake() { Range = TargetRange::Create(); }

// A target that went back to the pool can't ask for its marker to be taken away any more.
void TargetManager::OnFrame() {
  // This clears at most one leftover of each kind per frame; further ones go in the next frames.
  Del(nullptr);
  DelLockOn(nullptr);
}

void TargetManager::Add(BaseObject* target) {
  TargetGround* const ring = TargetGround::Create();
  if (ring) ring->Spawn(target, SpawnTime);
  // The entry is kept even if no ring could be spawned, so that Del still finds it and ends the
  // targeting.
  Datas.push_back({target, ring});
  SetTargeting(true);
}

void TargetManager::Del(BaseObject* target) {
  // After a named target the circle goes idle whatever is left in the list, but after a sweep with
  // null it stays as long as there are entries. If nothing was found the look isn't touched, which
  // matters because OnFrame calls this every frame.
  if (Dismiss(Datas, &TargetData::Ground, target)) SetTargeting(!target && !Datas.empty());
}

void TargetManager::SetTargeting(bool isTargeting) {
  IsTargeting = isTargeting;
  UpdateTargeting();
}

void TargetManager::UpdateTargeting() {
  if (GameUtil::IsDay())
    SetColor(IsTargeting ? ColorTargetDay : ColorDay);
  else
    SetColor(IsTargeting ? ColorTargetNight : ColorNight);
  SetWidth(IsTargeting ? TargetingWidth : IdleWidth);
}

void TargetManager::UpdateRange(Object* follow, Vec3 offset, float radius) {
  SetFollow(follow);
  if (Range) Range->Set(radius, offset);
}

void TargetManager::SetFollow(Object* follow) {
  if (Range) Range->SetFollow(follow);
}

void TargetManager::SetColor(Color color) {
  if (Range) Range->SetColor(color);
}

void TargetManager::SetWidth(float width) {
  if (Range) Range->SetWidth(width);
}

void TargetManager::SetActive(bool active) { Util::SetActive(Range, active); }

void TargetManager::AddLockOn(BaseObject* target) {
  TargetLockOn* const mark = TargetLockOn::Create();
  if (mark) mark->Spawn(target, SpawnTime);
  LockOnDatas.push_back({target, mark});
}

void TargetManager::DelLockOn(BaseObject* target) { Dismiss(LockOnDatas, &LockOnData::LockOn, target); }

// The first entry's own target is sure to be found, so each pass erases one entry and the loop
// ends.
void TargetManager::RemoveAllLockOn() {
  while (!LockOnDatas.empty()) DelLockOn(LockOnDatas.front().Target);
}

Routine TargetManager::AutoLockOn_(LifeRef<BaseObject> target, float duration) {
  AddLockOn(target);
  // With a duration of 4, the target is watched for 3 seconds and loses its mark early if it dies.
  // The last second is just waited out.
  for (const float end = GameTimeManager::time + duration * 0.75f; GameTimeManager::time < end;) {
    co_await NextFrame();
    if (target && !target->IsLive()) DelLockOn(target);
  }
  co_await Seconds(duration * 0.25f);
  DelLockOn(target);
}
