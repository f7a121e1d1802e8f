#pragma once

#include "engine/scene/Template.h"

// These functions make objects from the game's templates, and give null if there is no such template.
namespace Util {

inline const Template* LoadPrefab(std::string_view path) { return Template::Find(path); }

inline Object* LoadResource(const Template* source) { return source ? &source->Make() : nullptr; }
// With `reset`, the object stands at its parent's origin in its own size; otherwise it stands where the template puts
// it in the world.
Object* LoadResource(std::string_view path, Object* parent = nullptr, bool active = true, bool reset = true);
template <class T>
T* LoadResource(std::string_view path, Object* parent = nullptr, bool active = true, bool reset = true) {
  Object* const made = LoadResource(path, parent, active, reset);
  return made ? made->Get<T>() : nullptr;
}

void ClearMemory();  // `ClearMemory` drops what was loaded and is no longer in use.

}  // namespace Util
