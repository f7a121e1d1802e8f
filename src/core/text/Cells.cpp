/*
 * Reads and writes the values of table cells. The readers of single values rest on a few helpers
 * that refuse words, scale percentages or split vectors. The list readers split the text and hand
 * each part to such a reader: `Numbers` stores whatever comes back, whereas `Filled` gives up on
 * the first broken part. Numbers are written through `ToData(float)`, which decides how they are
 * rounded.
 */
#include "core/text/Cells.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "engine/base/Text.h"
#include "engine/scene/ComponentClass.h"

namespace {

// Numbers here are digits; a word such as "nan" is none.
template <class T>
std::optional<T> Fraction(std::string_view text) {
  // "inf" holds an "n" as well, so this test keeps out infinity along with "nan".
  return text.find_first_of("nN") == text.npos ? ParseNumber<T>(text) : std::nullopt;
}

// Reads a number without its percent signs, by which it then counts a hundredth.
template <class T, class Read>
std::optional<T> Percent(std::string_view value, Read&& read) {
  // "5%" is read as 5 and gives 0.05. The percent sign is taken out before `read` sees the text,
  // so "(5%)" works with `Loose` and gives -0.05.
  if (value.find('%') == value.npos) return read(value);
  std::string plain(value);
  std::erase(plain, '%');
  const std::optional<T> number = read(plain);
  return number ? std::optional(*number * T(0.01)) : std::nullopt;
}

std::optional<double> Loose(std::string_view text) {
  text = Trim(text);
  const bool bracketed = text.starts_with('(') && text.ends_with(')');
  const bool signedBehind = text.ends_with('-') || text.ends_with('+');
  const bool negative = bracketed || text.ends_with('-');
  if (bracketed) text = Trim(text.substr(1, text.size() - 2));
  if (signedBehind) text.remove_suffix(1);
  // Brackets or a sign behind already settle the sign, so a second one in front, as in "(-2)" or
  // "-2-", makes the text invalid.
  if ((bracketed || signedBehind) && text.find_first_of("+-") == 0) return std::nullopt;

  // Commas are dropped only from the whole part; one behind the point stays and is left to the
  // parser. "(1,000.5)" becomes "1000.5" and gives -1000.5.
  const size_t point = std::min(text.find('.'), text.size());
  std::string plain(text.substr(0, point));
  std::erase(plain, ',');
  const auto number = Fraction<double>(plain.append(text.substr(point)));
  return number && negative ? -*number : number;
}

template <size_t Size>
std::optional<std::array<float, Size>> Components(std::string_view value) {
  std::array<float, Size> numbers{};
  if (!value.starts_with('(') || !value.ends_with(')')) return numbers;
  const auto parts = Split(value.substr(1, value.size() - 2), ',');
  // Parts beyond `Size` are ignored: "(1,2,3)" read as two components gives 1 and 2.
  if (parts.size() < Size) return std::nullopt;
  for (size_t i = 0; i < Size; ++i) {
    const auto number = Fraction<float>(parts[i]);
    if (!number) return std::nullopt;
    numbers[i] = *number;
  }
  return numbers;
}

// A broken part still takes its place, since the readers passed here give 0 for it: "1&x&3"
// becomes 1, 0, 3.
template <class T, class Read>
std::vector<T> Numbers(std::string_view value, char separator, Read&& read) {
  const auto parts = Split(value, separator);
  std::vector<T> numbers;
  if (parts[0].empty()) return numbers;
  for (const std::string_view part : parts) numbers.push_back(read(part));
  return numbers;
}

// `read` gives an optional here. One part without a value voids the whole list, so a broken part
// can't go unnoticed. Empty parts are passed over: "(1,2)&&(3,4)" gives two items.
template <class T, class Read>
std::optional<std::vector<T>> Filled(std::string_view value, char separator, Read&& read) {
  std::vector<T> items;
  for (const std::string_view part : Split(value, separator)) {
    if (part.empty()) continue;
    const std::optional<T> item = read(part);
    if (!item) return std::nullopt;
    items.push_back(*item);
  }
  return items;
}

std::string Bracketed(std::span<const float> numbers, int digits) {
  std::string text = "(";
  for (const float number : numbers) text += (text.size() > 1 ? ", " : "") + Extension::ToData(number, digits);
  return text + ")";
}

}  // namespace

namespace Extension {

std::optional<float> ParseSingle(std::string_view value) { return Percent<float>(value, Fraction<float>); }
std::optional<double> ParseDouble(std::string_view value) { return Percent<double>(value, Loose); }

std::optional<bool> ParseBool(std::string_view value) {
  const std::string word = ToUpper(Trim(value));
  return word == "TRUE" || word == "FALSE" ? std::optional(word == "TRUE") : std::nullopt;
}

std::optional<Color> ParseColor(std::string_view value) {
  std::string full(value);
  // The short forms have one digit per channel, which is doubled: "#F80" becomes "#FF8800", and
  // "#F80C" becomes "#FF8800CC".
  if (value.size() == 4 || value.size() == 5) {
    full = value[0];
    for (const char digit : value.substr(1)) full.append(2, digit);
  }
  Color color;
  return Color::FromText(full, color) ? std::optional(color) : std::nullopt;
}

std::optional<int> ParseMembers(const EnumNames& names, std::string_view value) {
  value = Trim(value);
  // A number is taken as it stands, whether or not a member has it.
  if (value.find_first_of("0123456789+-") == 0) return ParseNumber<int>(value);
  int all = 0;
  for (const std::string_view name : Split(value, ',')) {
    const auto number = names.NumberOf(Trim(name));
    if (!number) return std::nullopt;
    // Names are joined as bit flags: members 1 and 4 give 5. A single unknown name voids the whole
    // text.
    all |= *number;
  }
  return all;
}

int32_t ToInt32(std::string_view value) { return ParseNumber<int32_t>(value).value_or(0); }
int64_t ToInt64(std::string_view value) { return ParseNumber<int64_t>(value).value_or(0); }

std::optional<Vec2> ToVector2(std::string_view value) {
  const auto v = Components<2>(value);
  return v ? std::optional(Vec2{(*v)[0], (*v)[1]}) : std::nullopt;
}
std::optional<Vec3> ToVector3(std::string_view value) {
  const auto v = Components<3>(value);
  return v ? std::optional(Vec3{(*v)[0], (*v)[1], (*v)[2]}) : std::nullopt;
}
std::optional<Vec4> ToVector4(std::string_view value) { return Components<4>(value); }
std::optional<Rect> ToRect(std::string_view value) {
  const auto v = Components<4>(value);
  return v ? std::optional(Rect{(*v)[0], (*v)[1], (*v)[2], (*v)[3]}) : std::nullopt;
}

const ComponentClass* ToType(std::string_view value) { return ComponentClass::Find(value); }

std::vector<std::string> ToStringArray(std::string_view value, char separator) {
  const auto parts = Split(value, separator);
  // The parts are copied into strings of their own, so the result doesn't depend on the memory
  // behind `value`.
  return {parts.begin(), parts.end()};
}
std::vector<int32_t> ToInt32Array(std::string_view value, char separator) {
  return Numbers<int32_t>(value, separator, ToInt32);
}
std::vector<int64_t> ToInt64Array(std::string_view value, char separator) {
  return Numbers<int64_t>(value, separator, ToInt64);
}
std::vector<float> ToFloatArray(std::string_view value, char separator) {
  return Numbers<float>(value, separator, ToSingle);
}
std::optional<std::vector<uint8_t>> ToBoolArray(std::string_view value, char separator) {
  std::vector<uint8_t> flags;
  const auto parts = Split(value, separator);
  if (parts[0].empty()) return flags;
  for (const std::string_view part : parts) {
    // An empty part is no bool, so "true&&false" gives no value, unlike in the lists that skip
    // empty parts.
    const auto flag = ParseBool(part);
    if (!flag) return std::nullopt;
    flags.push_back(*flag);
  }
  return flags;
}
std::optional<std::vector<Vec2>> ToVector2Array(std::string_view value, char separator) {
  return Filled<Vec2>(value, separator, ToVector2);
}
std::optional<std::vector<Vec3>> ToVector3Array(std::string_view value, char separator) {
  return Filled<Vec3>(value, separator, ToVector3);
}
std::optional<std::vector<int>> ToMemberArray(const EnumNames& names, std::string_view value, char separator) {
  return Filled<int>(value, separator, [&](std::string_view part) { return ParseMembers(names, part); });
}

std::string ToData(float value, int digits) {
  const double scale = std::pow(10., digits);
  // Halves go to the even neighbour in the default rounding mode: 0.125 with 2 digits is 12.5,
  // then 12, and gives 0.12. Adding zero turns the -0 that -0.001 would leave into 0.
  const double rounded = std::nearbyint(value * scale) / scale + 0.;  // no "-0"
  char text[32];
  // Fifteen significant digits are few enough to hide the error of the division, and fit in `text`
  // together with sign, point and exponent.
  const auto end = std::to_chars(text, text + sizeof text, rounded, std::chars_format::general, 15).ptr;
  // Small values take an exponent: 0.00001 is written "1E-05".
  std::replace(text, end, 'e', 'E');
  return {text, end};
}
std::string ToData(Vec2 value, int digits) { return Bracketed(std::array{value.x, value.y}, digits); }
std::string ToData(Vec3 value, int digits, bool z) {
  return z ? Bracketed(std::array{value.x, value.y, value.z}, digits) : ToData(Vec2(value), digits);
}
std::string ToData(const Vec4& value, int digits) { return Bracketed(value, digits); }
std::string ToData(const Rect& value, int digits) {
  return Bracketed(std::array{value.x, value.y, value.width, value.height}, digits);
}
std::string ToData(const std::vector<std::string>& value, char separator) {
  std::string text;
  for (const std::string& item : value) {
    if (!text.empty()) text += separator;
    text += item;
  }
  return text;
}
std::string ToData(Color value) {
  std::string text = value.ToText();
  // Seven characters are "#" and six digits, which lack the alpha, so full alpha is added.
  return text.size() == 7 ? text + "FF" : text;
}

}  // namespace Extension
