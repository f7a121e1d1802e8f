#include "world/finds/Cargo.h"

#include "combat/objects/ObjectManager.h"
#include "world/map/BgManager.h"

COMPONENT(Cargo);

namespace {

constexpr float SecondsPerUnit = 0.05f;
constexpr float Margin = 5;  // it appears and vanishes this far beyond the map

// How far a diagonal runs before it has covered one of the two distances.
float Diagonal(Vec2 room) { return std::min(room.x, room.y) * std::sqrt(2.f); }

}  // namespace

Cargo* Cargo::Create(Vec3 pos, Callback callback) {
  Cargo* const cargo = ObjectPool::Spawn<Cargo>(ObjectManager::Node());
  if (cargo) cargo->Set(pos, std::move(callback));
  return cargo;
}

void Cargo::Set(Vec3 pos, Callback callback) {
  const Vec3 dir = Vec2{1, 1}.Normalized();
  const Rect map = BgManager::RECT();
  const float before = Diagonal(Vec2(pos) - map.Min()) + Margin, after = Diagonal(map.Max() - pos) + Margin;
  Duration = (before + after) * SecondsPerUnit;
  DropTime = before * SecondsPerUnit;
  AirObject::Set("cas_ap_c17_cargo", std::move(callback), Duration, 1, pos - dir * before, pos + dir * after);
}

Routine Cargo::Play_(float duration, float speed, Vec3 from, Vec3 to, Callback callback) {
  const auto dropWhenDue = [&](float flown) {
    if (callback && flown >= DropTime) std::exchange(callback, nullptr)();
  };
  co_await Fly(duration, speed, from, to, dropWhenDue);
  Remove();
}
