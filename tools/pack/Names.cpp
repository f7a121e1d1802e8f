/*
 * Keeps a sorted set of names for each kind, behind one mutex, so that threads may add and look up
 * names at the same time.
 */
#include "tools/pack/Names.h"

namespace Pack {

void Names::Add(std::string_view kind, std::string_view name) {
  const std::lock_guard lock(mutex_);
  known_[std::string(kind)].emplace(name);
}

bool Names::Has(std::string_view kind, std::string_view name) const {
  const std::lock_guard lock(mutex_);
  const auto of = known_.find(kind);
  return of != known_.end() && of->second.contains(name);
}

// Names with the same beginning stand together in the sorted set, so the walk ends at the first
// that differs. With `start` "Prefab/", "Prefab/TeamChar" gives "TeamChar".
std::vector<std::string> Names::All(std::string_view kind, std::string_view start) const {
  const std::lock_guard lock(mutex_);
  std::vector<std::string> found;
  if (const auto of = known_.find(kind); of != known_.end())
    for (auto name = of->second.lower_bound(start); name != of->second.end() && name->starts_with(start); ++name)
      found.push_back(name->substr(start.size()));
  return found;
}

}  // namespace Pack
