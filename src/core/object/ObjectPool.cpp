/*
 * Keeps instances of templates in one queue per template name and lends them out. `Load` fills the
 * queues through `Make`. A spawn goes through `Take`, which notes in `spawned_` the queue that the
 * object belongs to, and then through `Pose`, which sets parent and place. `Despawn` leads to
 * `Return`, which uses that note to put the object at the end of its queue. `Load` should run
 * before the first spawn, because `Take` looks up entries by the names that `Make` writes.
 */
#include "core/object/ObjectPool.h"

#include "core/Hooks.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/draw/Particles.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"

COMPONENT(ObjectPool);

namespace {

// "Prefab/Bullet" gives "Bullet". Without a slash, `npos + 1` wraps to 0 and the whole path is the
// name.
std::string_view TemplateName(const ObjectPoolData& data) {
  return std::string_view(data.Prefab).substr(data.Prefab.rfind('/') + 1);
}

}  // namespace

bool ObjectPoolData::FromText(std::string_view text, ObjectPoolData& to) {
  const size_t space = text.find(' ');
  // A missing count means 1. An unreadable one becomes -1 and is rejected below like any negative
  // count, which leaves `to` untouched.
  const auto count = space == text.npos ? 1 : ParseNumber<int>(text.substr(space)).value_or(-1);
  if (text.empty() || count < 0) return false;
  to = {std::string(text.substr(0, space)), count, {}};
  return true;
}

std::string ObjectPoolData::ToText() const { return Prefab + " " + std::to_string(Count); }

void ObjectPool::OnWake() { instance_ = this; }

void ObjectPool::Load() {
  for (ObjectPoolData& data : DataList)
    for (int i = 0; i < data.Count; ++i) Make(data);
}

void ObjectPool::Reload() {
  Clear();
  Load();
}

// What is out in the world stays known, so that it can still come back.
void ObjectPool::Clear() {
  for (Object* child : Host().Children()) child->Destroy();
  // The queues are emptied but not erased, because `spawned_` points to them and a `std::map`
  // keeps its elements in place.
  for (auto& [name, queue] : free_) queue.clear();
}

void ObjectPool::ClearPool() {
  if (!instance_) return;
  instance_->Clear();
  instance_->Host().DestroyNow();
}

ObjectPoolData* ObjectPool::Find(std::string_view name) {
  const auto at = std::ranges::find(DataList, name, &ObjectPoolData::Name);
  // An entry of which none was made yet has an empty name, so an empty `name` would match it.
  return at == DataList.end() || name.empty() ? nullptr : &*at;
}

ObjectPool::Queue* ObjectPool::Make(ObjectPoolData& data) {
  const Template* const prefab = Template::Find(data.Prefab);
  if (!prefab) return nullptr;
  // It wakes here once if the template is active, long before anybody spawns it.
  Object& copy = prefab->Make();
  copy.Active(false);
  data.Name = TemplateName(data);
  copy.Name(data.Name);
  copy.Parent(&Host());
  if (LowSpec && Hooks::UseLowSpec(copy)) UpdateSpec(copy);
  Queue& queue = free_[data.Name];
  queue.emplace_back(&copy);
  return &queue;
}

void ObjectPool::UpdateSpec(const Object& instance) {
  for (Particles* particles : instance.GetAllBelow<Particles>()) {
    particles->Rate /= 2;
    for (ParticleBurst& burst : particles->Bursts)
      if (burst.Count > 1) burst.Count /= 2;
  }
}

Object* ObjectPool::Take(std::string_view name) {
  // Somebody may have destroyed one that waits here.
  const auto next = [](Queue* queue) {
    Object* object = nullptr;
    // The pop follows the body, so the object that is found leaves the queue too: from [destroyed,
    // A, B] the result is A, and [B] remains.
    for (; queue && !object && !queue->empty(); queue->pop_front()) object = queue->front();
    return object;
  };
  const auto known = free_.find(name);
  Queue* queue = known == free_.end() ? nullptr : &known->second;
  Object* object = next(queue);
  if (!object) {
    // An exhausted queue gets one more instance, so `Count` is a head start and not a limit.
    ObjectPoolData* const data = Find(name);
    queue = data ? Make(*data) : nullptr;
    object = next(queue);
  }
  if (!object) {
    Log::Warning("not found: " + std::string(name));
    return nullptr;
  }
  spawned_[object->Id()] = queue;
  object->Active(true);
  return object;
}

Object* ObjectPool::Spawn(std::string_view name, Object* parent) { return Spawn(name, {}, 0, {1, 1, 1}, parent); }

Object* ObjectPool::Spawn(std::string_view name, Vec3 pos, float rot, Vec3 scale, Object* parent) {
  return instance_ ? Pose(instance_->Take(name), pos, rot, scale, parent) : nullptr;
}

Object* ObjectPool::SpawnOriginal(std::string_view dataName, Object* parent) {
  Object* const object = instance_ ? instance_->Take(dataName) : nullptr;
  if (!object) return nullptr;
  const Template& prefab = *Template::Find(instance_->Find(dataName)->Prefab);
  // `Pose` clears the turn, so the template's own turn has to be set after it.
  Pose(object, prefab.At(), prefab.Angle(), prefab.Scale(), parent)->Turned(prefab.Turned());
  return object;
}

// This also finds a template of which none is made ahead, such as a room whose pictures would stay in memory with it.
Object* ObjectPool::SpawnInstantiate(std::string_view name) {
  if (!instance_) return nullptr;
  auto known = instance_->prefabs_.find(name);
  if (known == instance_->prefabs_.end()) {
    // The search goes by the path, because `Name` may still be empty here.
    const auto data = std::ranges::find(instance_->DataList, name, TemplateName);
    if (data == instance_->DataList.end()) return nullptr;
    known = instance_->prefabs_.emplace(name, data->Prefab).first;
  }
  return Pose(Template::Make(known->second), {}, 0, {1, 1, 1}, nullptr);
}

Object* ObjectPool::Pose(Object* object, Vec3 pos, float rot, Vec3 scale, Object* parent) {
  if (!object) return nullptr;
  // The parent is set first, since the local values below are relative to it.
  object->Parent(parent);
  object->LocalPosition(pos);
  object->LocalAngle(rot);
  object->Turned(false);
  object->LocalScale(scale);
  return object;
}

Object* ObjectPool::Place(Object* object, Vec3 pos, bool isWorldPos) {
  if (object) isWorldPos ? object->Position(pos) : object->LocalPosition(pos);
  return object;
}

void ObjectPool::Despawn(Object* t) {
  if (!t) return;
  instance_ ? instance_->Return(*t) : t->Destroy();
}

void ObjectPool::Return(Object& object) {
  // Taking the entry out makes a second `Despawn` do nothing, so an object can't be queued twice.
  const auto spawned = spawned_.extract(object.Id());
  if (!spawned) return;
  object.Active(false);
  object.EndLife();
  object.Parent(&Host());
  spawned.mapped()->emplace_back(&object);
}

void ObjectPool::Despawn(Object* t, float delay) {
  if (delay <= 0 || !instance_) return Despawn(t);
  instance_->StartRoutine(DespawnAfter(t, delay));
}

// If the object went back before the delay ends, `t` reads as absent and nothing happens, even if
// the object has been spawned again.
Routine ObjectPool::DespawnAfter(LifeRef<Object> t, float delay) {
  co_await Seconds(delay);
  Despawn(t);
}
