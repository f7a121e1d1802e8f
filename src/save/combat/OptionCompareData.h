#pragma once

#include <optional>

#include "data/enums/Options.h"

// An `OptionCompareData` sets a stat of an item beside that of the item it would replace.
struct OptionCompareData {
  eOptionType OptionType = eOptionType::None;
  float Owner = 0, Target = 0;

  float Value() const { return Owner - Target; }
  bool IsNew() const { return Target == 0; }

  // `Create` gives no value if neither item has the stat.
  static std::optional<OptionCompareData> Create(eOptionType optionType, float owner, float target) {
    if (optionType == eOptionType::None || (owner == 0 && target == 0)) return {};
    return OptionCompareData{optionType, owner, target};
  }
};
