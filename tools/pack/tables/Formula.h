#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "tools/pack/Toml.h"

namespace Pack {

// A `Scope` works out the formulas of a record: "0.6 * Toughness" and "6.5 units" as numbers, "M100{n:2}" as a text. A
// name that begins with a small letter is a value of the record. A name with a capital is a curve, though in a text
// another column of that name comes first. Values and curves are a number, a formula in `n`, or a list for n = 1, 2,
// ..., whose last entry holds from there on. A curve is taken at the record's own `n`, unless another is given:
// Toughness(4).
class Scope {
 public:
  Scope(const toml::table& curves, std::optional<double> n) : curves_(curves), n_(n) {}

  void Set(std::string_view name, const toml::node& value) { values_[std::string(name)] = &value; }

  // A list gives its entry for `n`; any other value gives itself.
  const toml::node& Step(const toml::node& value) const;
  // Both functions throw if the formula is faulty.
  double Number(std::string_view formula);
  std::string Text(std::string_view text);

  std::vector<std::string> Unused() const;  // No formula asked for these values.

 private:
  friend class Formula;

  double Of(std::string_view name, std::optional<double> at);
  const toml::node* Own(std::string_view name);

  const toml::table& curves_;
  std::optional<double> n_;
  std::map<std::string, const toml::node*, std::less<>> values_;
  std::set<std::string, std::less<>> used_;
  int depth_ = 0;
};

}  // namespace Pack
