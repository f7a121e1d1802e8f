#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"
#include "data/items/ItemCounts.h"

// What the lab develops for the walker: lines of upgrades, level by level. A level replaces the one below.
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
  // `clamp` takes the nearest level that there is.
  static const BAUpgradeInfo* Get(std::string_view id, int level, bool clamp);
  static int GetMax(std::string_view id);
  static OptionList GetOptions(const BAUpgradeInfo* data);
  static std::string GetOptionString(const BAUpgradeInfo* data);
  static ItemCounts GetMaterials(const BAUpgradeInfo& data, bool isCompleted);  // nothing once it is completed

  template <class T>
  static T GetValue(const BAUpgradeInfo* data, eOptionType optionType) {
    return Rounded<T>(data ? SumOf(data->Option, optionType) : 0);
  }
};
