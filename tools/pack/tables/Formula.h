#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "tools/pack/Toml.h"

namespace Pack {

// Works out what a record says in words: "0.6 * Toughness" and "6.5 units" as numbers, "M100{n:2}" as a text. A name
// with a small letter is a value of the record, one with a capital a curve (and in a text, first, another column). Each
// is a number, a formula in `n`, or a list of values for n = 1, 2, ..., the last of which holds from there on. A curve
// is taken at the record's own `n`, or at another one: Toughness(4).
class Scope {
 public:
  Scope(const toml::table& curves, std::optional<double> n) : curves_(curves), n_(n) {}

  void Set(std::string_view name, const toml::node& value) { values_[std::string(name)] = &value; }

  const toml::node& Step(const toml::node& value) const;  // what a list has for `n`, else the value itself
  // Both throw what is wrong.
  double Number(std::string_view formula);
  std::string Text(std::string_view text);

  std::vector<std::string> Unused() const;  // values that nothing asked for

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
