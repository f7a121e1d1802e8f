#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/FieldList.h"

// A reward is an item that is given `Count` times.
struct RewardItemData {
  std::string ID;
  int Count = 0, Quality = 0, Upgrade = 0;
  FIELDS(ID, Count, Quality, Upgrade)

  using QualityRule = int (*)(std::string_view id);

  // An id that is no item gives no value.
  static std::optional<RewardItemData> Create(std::string_view id, int count, int quality, int upgrade);
  static std::optional<RewardItemData> Create(std::string_view id, int count, QualityRule calQuality = nullptr);
  // `CreateRand` draws from a pool of `RandItemInfo`, which may give nothing.
  static std::optional<RewardItemData> CreateRand(std::string_view id, float bonus, QualityRule calQuality = nullptr);
};

using RewardList = std::vector<RewardItemData>;
