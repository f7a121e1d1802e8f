#pragma once

#include <initializer_list>
#include <ranges>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Widget.h"

// These helpers accept objects that may be missing: for null they do nothing, and return false or null.

namespace Util {

void SetPos(Object* t, Vec3 pos, bool isWorld);
void SetXPos(Object* go, float value);
void SetYWorldPos(Object* go, float value);
void SetXLocalPos(Object* go, float value);
void SetYLocalPos(Object* go, float value);
inline void SetZLocalPos(Object*, float) {}  // The world is flat, so there is nothing to set.
void SetXLocalScale(Object* go, float value);
void SetYLocalScale(Object* go, float value);
void AddXPos(Object* go, float x);
void AddYPos(Object* t, float y, bool local);
bool Flip(Object& go);  // The result is whether the object is now mirrored.

// `IsActive` reads the object's own flag, whatever is above the object.
inline bool IsActive(const Object* go) { return go && go->Active(); }
inline bool IsActive(const Component* com) { return com && com->Host().Active(); }
void SetActive(Object* go, bool value);
inline void SetActive(const Component* com, bool value) { SetActive(com ? &com->Host() : nullptr, value); }
template <std::ranges::input_range Several>
void SetActive(const Several& all, bool value) {
  for (const auto& one : all) SetActive(one, value);
}

inline void SetEnable(Widget* btn, bool enabled) {
  if (btn) btn->Interactable(enabled);
}
template <std::ranges::input_range Several>
void SetEnable(const Several& behaviours, bool enabled) {
  for (const auto& one : behaviours) one->Enabled(enabled);
}

inline void Destroy(Object* go) {
  if (go) go->Destroy();
}
inline void Destroy(const Component* comp) { Destroy(comp ? &comp->Host() : nullptr); }

// These searches remember what they found in `target`, a field of the caller.
Object* Find(const Object* trans, std::string_view path, Ref<Object>& target);
inline Object* FindName(const Object* trans, std::string_view name) { return trans ? trans->FindBelow(name) : nullptr; }
template <class T>
T* FindComponent(const Object* go, Ref<T>& obj) {
  if (!obj && go) obj = go->Get<T>();
  return obj;
}
template <class T>
T* FindComponentBelow(const Object* go, Ref<T>& obj) {
  if (!obj && go) obj = go->GetBelow<T>();
  return obj;
}
template <class T>
T* FindComponent(const Component* com, Ref<T>& obj) {
  return FindComponent(com ? &com->Host() : nullptr, obj);
}
template <class T>
T* FindComponentBelow(const Component* com, Ref<T>& obj) {
  return FindComponentBelow(com ? &com->Host() : nullptr, obj);
}
template <class T>
T* FindComponentAbove(const Component* com, Ref<T>& obj) {
  if (!obj && com) obj = com->Host().GetAbove<T>();
  return obj;
}
inline const ComponentClass* GetType(std::string_view typeName) { return ComponentClass::Find(typeName); }

// The routines run one after the other, each starting when the one before has ended.
Routine StartArrayRoutine_(Ref<Component> owner, std::vector<Routine> routines);
inline void StopCroutine(const Component* owner, RoutineHandle co) {
  if (owner) co.Stop();
}

}  // namespace Util

namespace Extension {

inline void SetXPos(Object& transform, float value) { Util::SetXPos(&transform, value); }
inline void SetYPos(Object& transform, float value) { Util::SetYWorldPos(&transform, value); }
inline void SetXLocalPos(Object& transform, float value) { Util::SetXLocalPos(&transform, value); }
inline void SetYLocalPos(Object& transform, float value) { Util::SetYLocalPos(&transform, value); }
void ResetLocal(Object& t);
// `SetEuler` takes degrees about all three axes, as tables write them. In a flat world, only the angle about z and a
// half turn about y count.
void SetEuler(Object& t, Vec3 rot);

void SetLayer(Object& t, int layer, bool child);
void SetChildLayer(Object& t, int layer);
// The path leads from the top of the tree, whose own name shows only with `parent`: "b/c" or "/a/b/c".
std::string GetPath(const Object& current, bool parent);
bool CompareTag(const Component* comp, std::initializer_list<std::string_view> tags);

template <class T>
T& AddSingleComponent(Object& go) {
  return go.GetOrAdd<T>();
}

}  // namespace Extension
