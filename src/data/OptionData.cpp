/*
 * Makes single options and collects them, either in a list that keeps each one apart or in a map
 * that sums them by type.
 */
#include "data/OptionData.h"

std::optional<OptionData> OptionData::Create(eOptionType optionType, float value) {
  return optionType == eOptionType::None ? std::nullopt : std::optional(OptionData{optionType, value});
}

void OptionDataExtension::AddData(OptionList& list, eOptionType optionType, float value) {
  if (const auto option = OptionData::Create(optionType, value)) list.push_back(*option);
}

// A missing type starts at 0, so adding 5 and then 3 leaves 8. Unlike AddData, this doesn't skip
// None.
void OptionDataExtension::AddValue(OptionDic& map, eOptionType optionType, float value) { map[optionType] += value; }
