#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/FieldList.h"

// An item that is given, as often as `Count` says.
struct RewardItemData {
  std::string ID;
  int Count = 0, Quality = 0, Upgrade = 0;
  FIELDS(ID, Count, Quality, Upgrade)

  using QualityRule = int (*)(std::string_view id);

  // Nothing for what is no item.
  static std::optional<RewardItemData> Create(std::string_view id, int count, int quality, int upgrade);
  static std::optional<RewardItemData> Create(std::string_view id, int count, QualityRule calQuality = nullptr);
  // Drawn from a pool of `RandItemInfo`, which may give nothing.
  static std::optional<RewardItemData> CreateRand(std::string_view id, float bonus, QualityRule calQuality = nullptr);
};

using RewardList = std::vector<RewardItemData>;
