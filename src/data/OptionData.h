#pragma once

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
