#include "tools/pack/Names.h"

namespace Pack {
namespace {

bool Contains(const auto& names, std::string_view kind, std::string_view name) {
  const auto of = names.find(kind);
  return of != names.end() && of->second.contains(name);
}

}  // namespace

void Names::Add(std::string_view kind, std::string_view name) {
  const std::lock_guard lock(mutex_);
  known_[std::string(kind)].emplace(name);
}

bool Names::Has(std::string_view kind, std::string_view name) const {
  const std::lock_guard lock(mutex_);
  return Contains(known_, kind, name) || Contains(awaited_, kind, name);
}

std::vector<std::string> Names::All(std::string_view kind, std::string_view start) const {
  const std::lock_guard lock(mutex_);
  std::vector<std::string> found;
  if (const auto of = known_.find(kind); of != known_.end())
    for (auto name = of->second.lower_bound(start); name != of->second.end() && name->starts_with(start); ++name)
      found.push_back(name->substr(start.size()));
  return found;
}

void Names::Expect(std::vector<Expected> names) {
  const std::lock_guard lock(mutex_);
  expected_ = std::move(names);
  for (const Expected& e : expected_) awaited_[e.Kind].insert(e.Name);
}

std::vector<Names::Expected> Names::Exist() const {
  const std::lock_guard lock(mutex_);
  std::vector<Expected> exist;
  for (const Expected& e : expected_)
    if (Contains(known_, e.Kind, e.Name)) exist.push_back(e);
  return exist;
}

int Names::Awaited() const { return static_cast<int>(expected_.size()); }

}  // namespace Pack
