#pragma once

#include <deque>
#include <map>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/scene/Component.h"

class Template;

// An `ObjectPoolData` names a pooled template and how many instances are made ahead. It is written "Prefab/Bullet 40".
struct ObjectPoolData {
  std::string Prefab;
  int Count = 1;
  std::string Name;  // The template's name is known once its first instance is made.
  FIELDS(Prefab, Count, Name)

  static bool FromText(std::string_view text, ObjectPoolData& to);
  std::string ToText() const;
};

// Everything short-lived or repeated, such as shots, effects and list rows, comes from the pool and goes back to be
// used again. A name without an entry gives null. Typed calls return the component of that class, and without a name
// they use the template named after the class.
class ObjectPool : public Component {
 public:
  std::vector<ObjectPoolData> DataList;
  FIELDS(DataList)

  inline static bool LowSpec = false;  // `LowSpec` halves the particles of instances made from now on.

  void Load();
  void Reload();

  static bool IsValid() { return instance_; }
  static constexpr bool IsLoading() { return false; }
  static void ClearPool();

  static Object* Spawn(std::string_view name, Object* parent = nullptr);
  static Object* Spawn(std::string_view name, Vec3 pos, float rot, Vec3 scale, Object* parent);
  static Object* SpawnOriginal(std::string_view dataName, Object* parent);  // The object is posed as its template is.
  // `SpawnInstantiate` makes an instance outside the pool, which the caller has to destroy.
  static Object* SpawnInstantiate(std::string_view name);

  // `Despawn` takes back a spawned object, now or after some game time; every LifeRef to it then reads as absent. An
  // object that the pool never gave out stays as it is. If there is no pool, the object is destroyed.
  static void Despawn(Object* t);
  static void Despawn(Object* t, float delay);

  template <class T>
  static T* Spawn(std::string_view name, Object* parent = nullptr) {
    return In<T>(Spawn(name, parent));
  }
  template <class T>
  static T* Spawn(Object* parent = nullptr, bool isWorldPos = false) {
    return Spawn<T>(Vec3(), parent, isWorldPos);
  }
  template <class T>
  static T* Spawn(Vec3 pos, Object* parent = nullptr, bool isWorldPos = false) {
    return In<T>(Place(Spawn(TypeName<T>(), parent), pos, isWorldPos));
  }
  template <class T>
  static T* SpawnOriginal(Object* parent) {
    return In<T>(SpawnOriginal(TypeName<T>(), parent));
  }
  template <class T>
  static T* SpawnInstantiate(std::string_view name = TypeName<T>()) {
    return In<T>(SpawnInstantiate(name));
  }
  template <class T>
  static T* SpawnInstantiate(Object* parent) {
    return SpawnInstantiate<T>(Vec3(), 0, {1, 1, 1}, parent);
  }
  template <class T>
  static T* SpawnInstantiate(Vec3 pos, float rot, Vec3 scale, Object* parent) {
    return In<T>(Pose(SpawnInstantiate(TypeName<T>()), pos, rot, scale, parent));
  }
  template <class T>
  static T* SpawnInstantiate(Vec3 pos, Object* parent = nullptr, bool isWorldPos = false) {
    return In<T>(Place(Pose(SpawnInstantiate(TypeName<T>()), {}, 0, {1, 1, 1}, parent), pos, isWorldPos));
  }

 protected:
  void OnWake() override;

 private:
  template <class T>
  static T* In(Object* object) {
    return object ? object->Get<T>() : nullptr;
  }
  static Object* Pose(Object* object, Vec3 pos, float rot, Vec3 scale, Object* parent);
  static Object* Place(Object* object, Vec3 pos, bool isWorldPos);

  using Queue = std::deque<Ref<Object>>;

  void Clear();
  ObjectPoolData* Find(std::string_view name);
  Queue* Make(ObjectPoolData& data);
  static void UpdateSpec(const Object& instance);
  Object* Take(std::string_view name);
  void Return(Object& object);
  static Routine DespawnAfter(LifeRef<Object> t, float delay);

  // Free objects queue by template name, in the order in which they came back.
  std::map<std::string, Queue, std::less<>> free_;
  std::unordered_map<int, Queue*> spawned_;  // This maps a spawned object's id to the queue that it goes back to.
  // A map is built by thousands of calls for a few names, so their templates needn't be looked for among all others.
  std::map<std::string, std::string, std::less<>> prefabs_;

  inline static Ref<ObjectPool> instance_;
};
