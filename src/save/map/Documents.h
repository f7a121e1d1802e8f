#pragma once

#include <string>
#include <unordered_map>

#include "core/text/StoredText.h"
#include "data/Accessor.h"

// `Document` gives the document of a map, a building or the like, or null. Documents never change while the game runs
// and are asked for often, so each is read once, and anew when the tables are.
template <class T>
std::shared_ptr<const T> Document(std::string path) {
  using Known = std::unordered_map<std::string, std::shared_ptr<const T>>;
  static FromTables<std::shared_ptr<Known>> known([] { return std::make_shared<Known>(); });
  const auto [document, isNew] = known()->try_emplace(std::move(path));
  if (isNew) document->second = Util::LoadJson<T>(document->first);
  return document->second;
}
