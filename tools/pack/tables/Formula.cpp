/*
 * Formulas are parsed and worked out in one pass, with no tree kept: Value asks Sum, which asks
 * Product, Power and Single, each binding tighter than the one before. A name leads from the
 * parser back into Scope::Of, which may start a new Formula for the text it finds. What these
 * nested runs share lies in the scope: the current n, the depth and the names asked for. So Unused
 * has an answer only once the record's formulas have been worked out.
 */
#include "tools/pack/tables/Formula.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <stdexcept>

#include "engine/base/Text.h"

namespace Pack {
namespace {

std::string Quoted(std::string_view text) { return "\"" + std::string(text) + "\""; }
bool IsLetter(char c) { return std::isalpha(static_cast<unsigned char>(c)) || c == '_'; }
bool IsDigit(char c) { return std::isdigit(static_cast<unsigned char>(c)); }
// A number by such a name is a curve's: the column itself is what is being worked out.
bool IsColumn(std::string_view name) { return std::isupper(static_cast<unsigned char>(name[0])); }

}  // namespace

// Reads + - * / ^, brackets, numbers and names. What stands side by side is a product: "2 hours".
// `up` and `round` give whole numbers.
class Formula {
 public:
  Formula(Scope& scope, std::string_view text) : scope_(scope), text_(text) {}

  double Value() {
    const double value = Sum();
    // Whatever is left over is a fault: "2 3" stops before the 3, since only a letter or a bracket
    // can follow as a factor without a sign.
    if (Next()) throw std::runtime_error(Quoted(text_) + " is no formula");
    return value;
  }

 private:
  char Next() {
    while (at_ < text_.size() && text_[at_] == ' ') ++at_;
    return at_ < text_.size() ? text_[at_] : '\0';
  }
  bool Take(char c) {
    if (Next() != c) return false;
    ++at_;
    return true;
  }

  double Sum() {
    double value = Product();
    for (;;)
      if (Take('+'))
        value += Product();
      else if (Take('-'))
        value -= Product();
      else
        return value;
  }
  double Product() {
    double value = Power();
    // This runs from left to right, so "6 / 2 n" is (6 / 2) * n. A minus is left to Sum: "2 -3" is
    // -1.
    for (;;)
      if (Take('*') || Next() == '(' || IsLetter(Next()))
        value *= Power();
      else if (Take('/'))
        value /= Power();
      else
        return value;
  }
  double Power() {
    // The sign waits for the power, so -2^2 is -4. The exponent is a Power too, so 2^3^2 is 2^9 =
    // 512.
    if (Take('-')) return -Power();
    const double base = Single();
    return Take('^') ? std::pow(base, Power()) : base;
  }
  double Single() {
    if (Take('(')) {
      const double value = Sum();
      if (!Take(')')) throw std::runtime_error(Quoted(text_) + " lacks a )");
      return value;
    }
    Next();
    const size_t start = at_;
    if (at_ < text_.size() && IsLetter(text_[at_])) {
      while (at_ < text_.size() && (IsLetter(text_[at_]) || IsDigit(text_[at_]))) ++at_;
      const std::string_view name = text_.substr(start, at_ - start);
      // Only a bracket right behind the name makes a call: "n (2)" is n times 2.
      if (at_ == text_.size() || text_[at_] != '(') return scope_.Of(name, {});
      const double at = Single();
      // Taking off a trifle keeps rounding errors from costing a whole unit: 3.0000000001 goes up
      // to 3, but 3.01 to 4.
      return name == "up" ? std::ceil(at - 1e-9) : name == "round" ? std::nearbyint(at) : scope_.Of(name, at);
    }
    while (at_ < text_.size() && (IsDigit(text_[at_]) || text_[at_] == '.')) ++at_;
    const auto number = ParseNumber<double>(text_.substr(start, at_ - start));
    if (!number) throw std::runtime_error(Quoted(text_) + " is no number");
    return *number;
  }

  Scope& scope_;
  std::string_view text_;
  size_t at_ = 0;
};

double Scope::Number(std::string_view formula) {
  const double value = Formula(*this, formula).Value();
  if (!std::isfinite(value)) throw std::runtime_error(Quoted(formula) + " has no value");
  return value;
}

const toml::node* Scope::Own(std::string_view name) {
  const auto own = values_.find(name);
  if (own == values_.end()) return nullptr;
  used_.insert(own->first);
  return &Step(*own->second);
}

const toml::node& Scope::Step(const toml::node& value) const {
  const toml::array* const steps = value.as_array();
  if (!steps || steps->empty()) return value;
  // Of three entries, n = 5 takes the third, n = 2.7 the second, and no n at all the first.
  return *steps->get(static_cast<size_t>(std::clamp(n_.value_or(1), 1., double(steps->size()))) - 1);
}

double Scope::Of(std::string_view name, std::optional<double> at) {
  const auto outer = n_;
  if (at) n_ = at;
  if (name == "n" && n_) return *n_;
  // Capitals skip the record's values, so the column Toughness can be "0.6 * Toughness" without
  // asking for itself.
  const toml::node* value = IsColumn(name) ? nullptr : Own(name);
  if (!value && curves_.contains(name)) value = &Step(*curves_.get(name));
  // The depth ends values that name each other in a ring.
  if (!value || depth_ > 20) throw std::runtime_error("nothing says what " + std::string(name) + " is");
  const auto formula = value->value<std::string_view>();
  ++depth_;
  const double result = formula ? Number(*formula) : value->value_or(0.);
  --depth_;
  n_ = outer;
  return result;
}

// "{name}" and "{n + 1:2}", which has at least two digits. Other brackets are the game's: "{0}".
std::string Scope::Text(std::string_view text) {
  std::string filled;
  for (size_t at = 0; at < text.size(); ++at) {
    const size_t end = text.find('}', at);
    // A formula in a text has to begin with a letter: "{n * 2}" is worked out, "{2 * n}" stays as
    // it is.
    if (text[at] != '{' || end == text.npos || !IsLetter(text[at + 1])) {
      filled += text[at];
      continue;
    }
    const std::string_view inside = text.substr(at + 1, end - at - 1), value = inside.substr(0, inside.find(':'));
    const toml::node* const own = Own(value);
    if (const auto words = own ? own->value<std::string_view>() : std::nullopt) {
      if (++depth_ > 20) throw std::runtime_error(Quoted(text) + " names itself");
      filled += Text(*words);
      --depth_;
    } else {
      const size_t digits = value == inside ? 0 : ParseNumber<uint8_t>(inside.substr(value.size() + 1)).value_or(0);
      // With n = 4, "{n + 1:2}" becomes "05"; a longer number keeps all its digits.
      const std::string number = std::to_string(std::lround(Number(value)));
      filled.append(std::max(digits, number.size()) - number.size(), '0') += number;
    }
    at = end;
  }
  return filled;
}

std::vector<std::string> Scope::Unused() const {
  std::vector<std::string> names;
  for (const auto& [name, value] : values_)
    if (!IsColumn(name) && !used_.contains(name)) names.push_back(name);
  return names;
}

}  // namespace Pack
