/*
 * Fills the places of a format with values, and writes numbers by rounding their decimal digits as
 * text. `FormatList` walks the format and hands each place to `FormatValue::Append`, which copies
 * a text as it is and sends a number to `AppendNumber`. There `ReadForm` turns the form into
 * `Picture`s, `Decimal` takes the number apart, and the chosen `Picture` writes it. A failure
 * comes back as false before the number has added anything, and `FormatList` then returns the
 * format unchanged.
 */
#include "core/text/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/base/Text.h"

namespace {

// A number as people read it: its shortest digits, and how many of them stand before the point. Rounding works on
// these, so that 0.35 gives 0.4 although the stored fraction lies a trace below.
struct Decimal {
  // The value is 0.`Digits` times ten to the power of `Point`: 120 is "12" with 3, and 0.05 is "5"
  // with -1. Zeros at the end are dropped, and zero itself has no digits.
  std::string Digits;
  int Point = 0;
  bool Negative = false;

  template <class T>
  explicit Decimal(T value) : Negative(value < 0) {
    char text[64];
    char* end;
    if constexpr (std::is_integral_v<T>)
      end = std::to_chars(text, text + sizeof text, value).ptr;
    else
      end = std::to_chars(text, text + sizeof text, value, std::chars_format::scientific).ptr;
    const char* const exponent = std::find(text, end, 'e');
    for (const char c : std::string_view(text, exponent))
      if (c >= '0' && c <= '9') Digits += c;
    // Scientific form has one digit before its point, hence the 1: 0.35 comes as 3.5e-01 and gets
    // `Point` 0. A whole number has no exponent, and all its digits stand before the point.
    Point = exponent == end ? static_cast<int>(Digits.size()) : 1 + *ParseNumber<int>({exponent + 1, end});
    DropZeros();
  }

  void Round(int decimals) {
    // `keep` is how many digits stay. 9.96 to one decimal has the digits 996 and keeps two; the 6
    // rounds 99 up, which needs a new digit in front, so "1" with `Point` 2 is left, which is 10.
    const int keep = Point + decimals;
    if (keep >= static_cast<int>(Digits.size())) return;
    const bool up = At(keep) >= '5';
    Digits.resize(std::max(keep, 0));
    if (up) {
      int last = keep - 1;
      while (last >= 0 && Digits[last] == '9') Digits[last--] = '0';
      if (last >= 0) {
        ++Digits[last];
      } else {
        Digits.insert(0, 1, '1');
        ++Point;
      }
    }
    DropZeros();
  }

  bool Zero() const { return Digits.empty(); }
  char At(int place) const { return place >= 0 && place < static_cast<int>(Digits.size()) ? Digits[place] : '0'; }

 private:
  void DropZeros() {
    Digits.erase(Digits.find_last_not_of('0') + 1);
    if (Digits.empty()) Point = 0;
  }
};

// How a number is written: what stands before and after it, how many digits it has before the point at least, and how
// many decimals at least and at most.
struct Picture {
  std::string_view Before, After;
  int Whole = 1, Least = 0, Most = 0;

  bool Read(std::string_view form) {
    constexpr std::string_view places = "0#.", signs = "+- %";
    const size_t from = std::min(form.find_first_of(places), form.size());
    const size_t to = std::min(form.find_first_not_of(places, from), form.size());
    Before = form.substr(0, from);
    After = form.substr(to);
    const std::string_view number = form.substr(from, to - from);
    const size_t point = std::min(number.find('.'), number.size());
    const std::string_view whole = number.substr(0, point), rest = number.substr(std::min(point + 1, number.size()));
    // Counts from the first 0 of the whole part, so "#0" asks for one digit and "#" for none.
    // `Least` likewise reaches to the last 0 of the decimals; without one, `npos` + 1 wraps to 0.
    Whole = static_cast<int>(whole.size() - std::min(whole.find('0'), whole.size()));
    Least = static_cast<int>(rest.rfind('0') + 1);
    Most = static_cast<int>(rest.size());
    return Before.find_first_not_of(signs) == form.npos && After.find_first_not_of(signs) == form.npos &&
           rest.find('.') == rest.npos;
  }

  void Write(std::string& to, const Decimal& number) const {
    to += Before;
    // A start below zero gives the leading zeros: 5 under "00" has `Point` 1 and starts at -1,
    // which gives 05.
    for (int i = std::min(number.Point - Whole, 0); i < number.Point; ++i) to += number.At(i);
    // The number must already be rounded to `Most` decimals, or the clamp would cut digits off.
    const int decimals = std::clamp(static_cast<int>(number.Digits.size()) - number.Point, Least, Most);
    if (decimals > 0) to += '.';
    for (int i = 0; i < decimals; ++i) to += number.At(number.Point + i);
    to += After;
  }
};

// The forms for numbers above, below and at zero; the later ones may be missing.
std::vector<Picture> ReadForm(std::string_view form, bool whole) {
  if (form.empty()) return {{{}, {}, 1, 0, 400}};
  if (form[0] == 'D' || form[0] == 'F') {
    const int digits = ParseNumber<int>(form.substr(1)).value_or(-1);
    if (digits < 0 || digits > 30 || (form[0] == 'D' && !whole)) return {};
    return {form[0] == 'D' ? Picture{{}, {}, std::max(digits, 1)} : Picture{{}, {}, 1, digits, digits}};
  }
  std::vector<Picture> pictures;
  for (const std::string_view section : Split(form, ';'))
    if (!pictures.emplace_back().Read(section)) return {};
  if (pictures.size() > 3) return {};
  return pictures;
}

template <class T>
bool AppendNumber(std::string& to, T value, std::string_view form) {
  const auto pictures = ReadForm(form, std::is_integral_v<T>);
  if (pictures.empty() || !std::isfinite(static_cast<double>(value))) return false;
  Decimal number(value);
  // Further digits are noise of reckoning.
  if constexpr (std::is_floating_point_v<T>) number.Round((std::is_same_v<T, float> ? 7 : 15) - number.Point);
  const bool signed_ = number.Negative && pictures.size() > 1;
  const Picture& picture = pictures[signed_ ? 1 : 0];
  number.Round(picture.Most);
  // Checked only after rounding, so -0.04 under "0.0" is written as 0.0 without a minus.
  if (number.Zero()) {
    pictures[pictures.size() == 3 ? 2 : 0].Write(to, number);
    return true;
  }
  if (number.Negative && !signed_) to += '-';
  picture.Write(to, number);
  return true;
}

}  // namespace

bool FormatValue::Append(std::string& to, std::string_view form) const {
  if (const auto* text = std::get_if<std::string_view>(&value_)) {
    to += *text;
    return true;
  }
  if (const auto* whole = std::get_if<int64_t>(&value_)) return AppendNumber(to, *whole, form);
  if (const auto* single = std::get_if<float>(&value_)) return AppendNumber(to, *single, form);
  return AppendNumber(to, std::get<double>(value_), form);
}

std::string FormatList(std::string_view format, std::span<const FormatValue> values) {
  std::string filled;
  for (size_t at = 0; at < format.size(); ++at) {
    const char c = format[at];
    if (c != '{' && c != '}') {
      filled += c;
    } else if (at + 1 < format.size() && format[at + 1] == c) {
      filled += c;
      ++at;
    } else {
      const size_t end = format.find('}', at);
      if (c == '}' || end == format.npos) return std::string(format);
      // For "{1:D2}" the index is 1 and the form is D2; without a colon the form is empty.
      const std::string_view place = format.substr(at + 1, end - at - 1);
      const size_t colon = std::min(place.find(':'), place.size());
      const auto index = ParseNumber<size_t>(place.substr(0, colon));
      if (!index || *index >= values.size()) return std::string(format);
      if (!values[*index].Append(filled, place.substr(std::min(colon + 1, place.size())))) return std::string(format);
      at = end;
    }
  }
  return filled;
}
