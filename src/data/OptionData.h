#pragma once

#include <cmath>
#include <concepts>
#include <optional>
#include <unordered_map>
#include <vector>

#include "data/Row.h"
#include "data/enums/Options.h"

// An option is one stat and what is added to it.
struct OptionData {
  eOptionType OptionType = eOptionType::None;
  float Value = 0;
  FIELDS(OptionType, Value)

  static std::optional<OptionData> Create(eOptionType optionType, float value);
};

using OptionList = std::vector<OptionData>;
using OptionDic = std::unordered_map<eOptionType, float>;

namespace OptionDataExtension {

void AddData(OptionList& list, eOptionType optionType, float value);  // The type `None` is skipped.
void AddValue(OptionDic& map, eOptionType optionType, float value);

}  // namespace OptionDataExtension

// These are the columns Option1Type, Option1Value, Option2Type, ... that many tables have.
struct OptionColumns : Row {
  COLUMNS(eOptionType, Type);
  COLUMNS(float, Value);
};

template <int From, int To>
OptionList OptionsOf(const Numbered<OptionColumns, From, To>& columns) {
  OptionList options;
  for (const OptionColumns& option : columns) OptionDataExtension::AddData(options, option.Type, option.Value);
  return options;
}

// `SumOf` adds up the options of one type.
template <int From, int To>
float SumOf(const Numbered<OptionColumns, From, To>& columns, eOptionType optionType) {
  float sum = 0;
  for (const OptionColumns& option : columns)
    if (option.Type == optionType) sum += option.Value;
  return sum;
}

// `Rounded` converts a sum to the type that a rule counts in. For whole numbers, halves go to the even number, and a
// value that is too large gives 0.
template <class T>
T Rounded(float value) {
  if constexpr (std::integral<T>)
    return std::abs(value) < 0x1p31f ? static_cast<T>(std::nearbyint(value)) : T();
  else
    return value;
}
