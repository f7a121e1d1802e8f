/*
 * Builds rewards through a chain: the random draw picks an item and a count, the next step works
 * out the quality, and the last one checks the id. An empty result at any step means that there is
 * no reward.
 */
#include "data/RewardItemData.h"

#include "core/math/Chance.h"
#include "data/items/ItemInfo.h"
#include "data/items/RandItemInfo.h"

std::optional<RewardItemData> RewardItemData::Create(std::string_view id, int count, int quality, int upgrade) {
  if (!ITEM_INFO::Valid(id)) return {};
  return RewardItemData{std::string(id), count, quality, upgrade};
}

// Without a rule the quality is 0. The rule runs before the id is checked, so it must cope with an
// id that is no item.
std::optional<RewardItemData> RewardItemData::Create(std::string_view id, int count, QualityRule calQuality) {
  return Create(id, count, calQuality ? calQuality(id) : 0, 0);
}

std::optional<RewardItemData> RewardItemData::CreateRand(std::string_view id, float bonus, QualityRule calQuality) {
  const RandItemInfo* const data = RAND_ITEM_INFO::Get(id, bonus, 1);
  if (!data) return {};
  return Create(data->ItemID(), Util::RandRange(data->ItemCountMin(), data->ItemCountMax()), calQuality);
}
