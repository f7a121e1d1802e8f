/*
 * Moves a pooled flier with a pooled picture below it from one point to another. Create leads to
 * Set, which spawns the picture, and Play starts the virtual Play_, which flies, runs the callback
 * and removes the flier.
 */
#include "world/finds/AirObject.h"

#include "combat/objects/ObjectManager.h"
#include "engine/scene/Time.h"

COMPONENT(AirObject);

AirObject* AirObject::Create(std::string_view name, Callback callback, float duration, float speed, Vec3 from,
                             Vec3 to) {
  AirObject* const flier = ObjectPool::Spawn<AirObject>(ObjectManager::Node());
  if (flier) flier->Set(name, std::move(callback), duration, speed, from, to);
  return flier;
}

void AirObject::Set(std::string_view name, Callback callback, float duration, float speed, Vec3 from, Vec3 to) {
  Obj = ObjectPool::Spawn(name, &Trans());
  Play(std::move(callback), duration, speed, from, to);
}

void AirObject::Play(Callback callback, float duration, float speed, Vec3 from, Vec3 to) {
  StartRoutine(Play_(duration, speed, from, to, std::move(callback)));
}

Routine AirObject::Play_(float duration, float speed, Vec3 from, Vec3 to, Callback callback) {
  co_await Fly(duration, speed, from, to);
  if (callback) callback();
  Remove();
}

Routine AirObject::Fly(float duration, float speed, Vec3 from, Vec3 to, std::function<void(float)> onFlown) {
  for (float flown = 0; flown <= duration;) {
    Trans().Position(from + (to - from) * Clamp01(Curve.At(duration > 0 ? flown / duration : 1)));
    co_await NextFrame();
    // Speed scales the time, so a duration of 4 at speed 2 takes 2 seconds. The last onFlown gets
    // a value beyond the duration, so anything due during the flight is still reached.
    flown += Time::Delta() * speed;
    if (onFlown) onFlown(flown);
  }
}

void AirObject::Remove() {
  // The picture came from the pool separately, so it is handed back separately.
  ObjectPool::Despawn(Obj);
  SimplePoolObj::Remove();
}
