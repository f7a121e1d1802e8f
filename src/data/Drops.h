#pragma once

#include <utility>

#include "data/RewardItemData.h"
#include "data/items/ItemCounts.h"
#include "data/items/QualityRandInfo.h"

// `DropsOf` gives what a monster or container yields: its fixed items, then what each of its pools gives.
template <class Items, class Pools>
RewardList DropsOf(const Items& items, RewardItemData::QualityRule quality, const Pools& pools, float bonus) {
  RewardList drops;
  const auto add = [&](std::optional<RewardItemData> drop) {
    if (drop) drops.push_back(std::move(*drop));
  };
  for (const ItemColumns& item : items) add(RewardItemData::Create(item.ID(), item.Count(), quality));
  for (const SecureText& pool : pools)
    add(RewardItemData::CreateRand(pool(), bonus, QUALITY_RAND_INFO::GetDropQuality));
  return drops;
}
