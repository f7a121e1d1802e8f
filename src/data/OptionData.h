#pragma once

#include <cmath>
#include <concepts>
#include <optional>
#include <unordered_map>
#include <vector>

#include "data/Row.h"
#include "data/enums/Options.h"

// One stat and what is added to it.
struct OptionData {
  eOptionType OptionType = eOptionType::None;
  float Value = 0;
  FIELDS(OptionType, Value)

  static std::optional<OptionData> Create(eOptionType optionType, float value);
};

using OptionList = std::vector<OptionData>;
using OptionDic = std::unordered_map<eOptionType, float>;

namespace OptionDataExtension {

void AddData(OptionList& list, eOptionType optionType, float value);  // passes over `None`
void AddValue(OptionDic& map, eOptionType optionType, float value);

}  // namespace OptionDataExtension

// The columns Option1Type, Option1Value, Option2Type, ... that many tables have.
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

// What the options of that type add up to.
template <int From, int To>
float SumOf(const Numbered<OptionColumns, From, To>& columns, eOptionType optionType) {
  float sum = 0;
  for (const OptionColumns& option : columns)
    if (option.Type == optionType) sum += option.Value;
  return sum;
}

// The sum for a rule that may count in whole numbers: then halves go to the even one, and 0 is for what is too large.
template <class T>
T Rounded(float value) {
  if constexpr (std::integral<T>)
    return std::abs(value) < 0x1p31f ? static_cast<T>(std::nearbyint(value)) : T();
  else
    return value;
}
