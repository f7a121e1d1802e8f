#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Enumeration.h"
#include "engine/base/Math.h"
#include "engine/base/ValueType.h"

struct ComponentClass;

// These functions convert values as table cells and saved texts write them: 5% is 0.05, a place is (1.5, -2), a colour
// #RRGGBB or #RRGGBBAA, a list a&b&c. Most readers give zero for a text they can't read; those that return an optional
// leave it to the caller what a broken text means.

using Vec4 = std::array<float, 4>;

namespace Extension {

inline constexpr char DataSeparator = '&';

std::optional<float> ParseSingle(std::string_view value);
std::optional<double> ParseDouble(std::string_view value);  // The forms 1,000.5 and 2- and (2) are read too.
std::optional<bool> ParseBool(std::string_view value);      // "true" and "false" may be in any letter case.
std::optional<Color> ParseColor(std::string_view value);
std::optional<int> ParseMembers(const EnumNames& names, std::string_view value);

int32_t ToInt32(std::string_view value);
int64_t ToInt64(std::string_view value);
inline float ToSingle(std::string_view value) { return ParseSingle(value).value_or(0); }
inline double ToDouble(std::string_view value) { return ParseDouble(value).value_or(0); }

// A text without parentheses gives the zero vector; parentheses that hold no vector give no value.
std::optional<Vec2> ToVector2(std::string_view value);
std::optional<Vec3> ToVector3(std::string_view value);
std::optional<Vec4> ToVector4(std::string_view value);
std::optional<Rect> ToRect(std::string_view value);

inline Color ToColor(std::string_view value) { return ParseColor(value).value_or(Color{0, 0, 0, 0}); }
const ComponentClass* ToType(std::string_view value);

// `ToEnum` gives the member of exactly that name or number. Any other text gives the value 0, even if no member has it.
template <NamedEnum T>
T ToEnum(std::string_view value) {
  return ValueOf<T>(value).value_or(T{});
}
template <NamedEnum T>
T ToEnum(int value) {
  return NameOf(T{value}).empty() ? T{} : T{value};
}

std::vector<std::string> ToStringArray(std::string_view value, char separator = DataSeparator);
// These lists are empty if the first part of the text is empty.
std::vector<int32_t> ToInt32Array(std::string_view value, char separator = DataSeparator);
std::vector<int64_t> ToInt64Array(std::string_view value, char separator = DataSeparator);
std::vector<float> ToFloatArray(std::string_view value, char separator = DataSeparator);
std::optional<std::vector<uint8_t>> ToBoolArray(std::string_view value, char separator = DataSeparator);
// These lists skip empty parts of the text.
std::optional<std::vector<Vec2>> ToVector2Array(std::string_view value, char separator = DataSeparator);
std::optional<std::vector<Vec3>> ToVector3Array(std::string_view value, char separator = DataSeparator);
std::optional<std::vector<int>> ToMemberArray(const EnumNames& names, std::string_view value, char separator);

template <NamedEnum T>
std::optional<std::vector<T>> ToEnumArray(std::string_view value, char separator = DataSeparator) {
  const auto numbers = ToMemberArray(NamesOf(T{}), value, separator);
  if (!numbers) return std::nullopt;
  std::vector<T> members;
  for (const int number : *numbers) members.push_back(T{number});
  return members;
}

template <class T>
std::vector<std::string> ToStringList(const std::vector<T>& list) {
  std::vector<std::string> texts;
  for (const T& item : list) texts.push_back(ValueToText(TypeOf<T>(), &item));
  return texts;
}

std::string ToData(float value, int digits = 8);
std::string ToData(Vec2 value, int digits = 8);
std::string ToData(Vec3 value, int digits = 8, bool z = true);
std::string ToData(const Vec4& value, int digits = 8);
std::string ToData(const Rect& value, int digits = 8);
std::string ToData(const std::vector<std::string>& value, char separator = DataSeparator);
std::string ToData(Color value);

}  // namespace Extension

namespace Util {

// `EnumParse` takes a number, one name or several joined by commas.
template <NamedEnum T>
bool EnumParse(std::string_view value, T& result) {
  const auto number = Extension::ParseMembers(NamesOf(T{}), value);
  result = T{number.value_or(0)};
  return number.has_value();
}

}  // namespace Util
