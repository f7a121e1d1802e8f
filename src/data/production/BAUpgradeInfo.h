#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"
#include "data/items/ItemCounts.h"

// This table lists what the lab develops for the walker: lines of upgrades, level by level. A level replaces the one
// below.
struct BAUpgradeInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, BAUpgradeID);
  COLUMNS(Int, UpgradeNum);
  COLUMNS(To<"text">, UpgradeName);
  COLUMNS(To<"sprite">, UpgradeIcon);
  COLUMNS(Int, UpgradeMAX);
  NUMBERED(1, 3, OptionColumns, Option);
  NUMBERED(1, 5, ItemColumns, Material);
};

class BAUpgradeInfoTable final : public DataParser<BAUpgradeInfo> {};

class BA_UPGRADE_INFO : public Accessor<BAUpgradeInfoTable> {
 public:
  // With `clamp`, the nearest existing level is taken.
  static const BAUpgradeInfo* Get(std::string_view id, int level, bool clamp);
  static int GetMax(std::string_view id);
  static OptionList GetOptions(const BAUpgradeInfo* data);
  static std::string GetOptionString(const BAUpgradeInfo* data);
  // A completed upgrade needs no materials.
  static ItemCounts GetMaterials(const BAUpgradeInfo& data, bool isCompleted);

  template <class T>
  static T GetValue(const BAUpgradeInfo* data, eOptionType optionType) {
    return Rounded<T>(data ? SumOf(data->Option, optionType) : 0);
  }
};
