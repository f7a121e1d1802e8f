#include "core/object/LoadResource.h"

#include "engine/draw/Atlas.h"
#include "engine/draw/Sheets.h"

namespace Util {

Object* LoadResource(std::string_view path, Object* parent, bool active, bool reset) {
  const Template* const source = LoadPrefab(path);
  if (!source) return nullptr;
  // It wakes first, also where it is to be inactive, so that it can be used before it is shown.
  Object& made = reset ? *Template::Make(path, parent && parent->Live() ? parent : nullptr) : source->Make();
  made.Parent(parent, !reset);
  made.Active(active);
  return &made;
}

void ClearMemory() {
  Atlas::ForgetUnused();
  Sheets::Empty();
}

}  // namespace Util
