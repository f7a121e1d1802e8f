#pragma once

#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <variant>

// `Format` fills "{0} of {1:D2}" with values. Numbers use "." whatever the device's language, and may be given a form:
//   D2 and 00     a whole number of at least two digits
//   F2            exactly two decimals
//   0.0 0.## #.#  0 is always there, # only if it isn't an idle zero: 5.0 5 5, and 0.5 0.5 .5
//   +0.#;-0.#;0   forms for above, below and at zero, each with its own signs
// "{{" and "}}" are the braces themselves. Players' texts are formats too, in many languages: one with a mistake in it
// is shown as it stands.
class FormatValue {
 public:
  template <std::integral T>
    requires(!std::same_as<T, bool> && !std::same_as<T, char>)
  FormatValue(T v) : value_(static_cast<int64_t>(v)) {}
  FormatValue(float v) : value_(v) {}
  FormatValue(double v) : value_(v) {}
  FormatValue(std::string_view v) : value_(v) {}
  FormatValue(const std::string& v) : value_(std::string_view(v)) {}
  FormatValue(const char* v) : value_(std::string_view(v)) {}

  // `Append` returns false if `form` doesn't suit the value.
  bool Append(std::string& to, std::string_view form) const;

 private:
  std::variant<int64_t, float, double, std::string_view> value_;
};

std::string FormatList(std::string_view format, std::span<const FormatValue> values);

template <class... Values>
std::string Format(std::string_view format, const Values&... values) {
  return FormatList(format, std::initializer_list<FormatValue>{values...});
}
