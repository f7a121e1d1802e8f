#include "core/object/LoadResource.h"

#include "engine/draw/Atlas.h"

namespace Util {

Object* LoadResource(std::string_view path, Object* parent, bool active, bool reset) {
  if (reset) return Template::Make(path, parent, active);
  const Template* const source = LoadPrefab(path);
  if (!source) return nullptr;
  Object& made = source->Make(nullptr, false);
  made.Parent(parent);
  made.Active(active);
  return &made;
}

void ClearMemory() { Atlas::ForgetUnused(); }

}  // namespace Util
