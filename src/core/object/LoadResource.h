#pragma once

#include "engine/scene/Template.h"

// Objects made from the game's templates, by path. Callers get null where there is none.
namespace Util {

inline const Template* LoadPrefab(std::string_view path) { return Template::Find(path); }

inline Object* LoadResource(const Template* source) { return source ? &source->Make() : nullptr; }
// With `reset` it stands at its parent's origin in its own size, else where the template puts it in the world.
Object* LoadResource(std::string_view path, Object* parent = nullptr, bool active = true, bool reset = true);
template <class T>
T* LoadResource(std::string_view path, Object* parent = nullptr, bool active = true, bool reset = true) {
  Object* const made = LoadResource(path, parent, active, reset);
  return made ? made->Get<T>() : nullptr;
}

void ClearMemory();  // drops what was loaded and nothing uses any more

}  // namespace Util
