/*
 * Translates enum numbers to names and back by binary search over two sorted lists of indexes,
 * while the members themselves stay in declared order.
 */
#include "engine/base/Enumeration.h"

#include <algorithm>
#include <numeric>

EnumNames::EnumNames(std::string_view type, std::vector<Member> members) : type_(type), members_(std::move(members)) {
  // The macro hands over the whole declaration, so `Green = 5` is cut to `Green`.
  for (Member& m : members_) m.Name = m.Name.substr(0, m.Name.find_first_of(" ="));
  byName_.resize(members_.size());
  std::iota(byName_.begin(), byName_.end(), uint16_t{0});
  byNumber_ = byName_;
  std::ranges::sort(byName_, {}, [&](uint16_t i) { return members_[i].Name; });
  // The sort must be stable: members that share a number stay in declared order, and `NameOf`
  // finds the first.
  std::ranges::stable_sort(byNumber_, {}, [&](uint16_t i) { return members_[i].Number; });
}

std::string_view EnumNames::NameOf(int number) const {
  const auto at = std::ranges::lower_bound(byNumber_, number, {}, [&](uint16_t i) { return members_[i].Number; });
  return at != byNumber_.end() && members_[*at].Number == number ? members_[*at].Name : std::string_view();
}

std::optional<int> EnumNames::NumberOf(std::string_view name) const {
  const auto at = std::ranges::lower_bound(byName_, name, {}, [&](uint16_t i) { return members_[i].Name; });
  return at != byName_.end() && members_[*at].Name == name ? std::optional(members_[*at].Number) : std::nullopt;
}
