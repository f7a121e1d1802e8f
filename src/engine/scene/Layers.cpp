/*
 * Keeps the layer names in one list and turns them into places and masks; until `Names` has been
 * called, no name is known.
 */
#include "engine/scene/Layers.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace {
std::vector<std::string> list;
}

void Layers::Names(std::vector<std::string> names) {
  if (names.size() > Most) Log::Error("more than 32 layers");
  list = std::move(names);
}

int Layers::Find(std::string_view name) {
  const auto at = std::ranges::find(list, name);
  return at == list.end() ? -1 : static_cast<int>(at - list.begin());
}

std::string_view Layers::Name(int layer) {
  return layer >= 0 && layer < static_cast<int>(list.size()) ? std::string_view(list[layer]) : "";
}

// An unknown name becomes -1 and thus an empty mask, while a name at place 3 gives 8.
Layers::Mask Layers::Only(std::string_view name) { return Only(Find(name)); }

Layers::Mask Layers::Only(std::initializer_list<std::string_view> names) {
  Mask mask = 0;
  for (const std::string_view name : names) mask |= Only(name);
  return mask;
}
