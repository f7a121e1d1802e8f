/*
 * Finds the upgrade levels of an item group and reads their options and materials. An index
 * gathers the rows that share an `ItemUpgradeID`, and the lookups by level and the sorted list
 * start from it. The option functions pick their number through `AtQuality`, so a quality means
 * the same column in each.
 */
#include "data/items/ItemUpgradeInfo.h"

#include <algorithm>

TABLE(ItemUpgradeInfo);

namespace {

const RowIndex CacheDic(&ItemUpgradeInfo::ItemUpgradeID);

float AtQuality(const ItemUpgradeInfo::OptionColumns& option, int quality) {
  return quality == 1 ? option.Q1Value : quality == 2 ? option.Q2Value : option.Value;
}

}  // namespace

const ItemUpgradeInfo* ITEM_UPGRADE_INFO::Get(std::string_view id, int upgrade) {
  // Levels are matched by number and not by position, so gaps and unsorted rows do not matter.
  for (const ItemUpgradeInfo* const step : CacheDic[id])
    if (step->UpgradeNum() == upgrade) return step;
  return nullptr;
}

bool ITEM_UPGRADE_INFO::TryGet(std::string_view id, int upgrade, const ItemUpgradeInfo*& data) {
  // Level 0 or below skips the lookup and gives null, which `Sum` accepts and counts as 0.
  data = upgrade > 0 ? Get(id, upgrade) : nullptr;
  return data;
}

ITEM_UPGRADE_INFO::List ITEM_UPGRADE_INFO::Get(std::string_view id) {
  List steps = CacheDic[id];
  std::ranges::stable_sort(steps, {}, [](const ItemUpgradeInfo* step) { return step->UpgradeNum(); });
  return steps;
}

int ITEM_UPGRADE_INFO::GetMax(std::string_view id) {
  const List steps = Get(id);
  // The list is sorted, so the last row has the highest level: rows 3, 1, 2 give 3.
  return steps.empty() ? 0 : steps.back()->UpgradeNum();
}

OptionList ITEM_UPGRADE_INFO::GetOptions(const ItemUpgradeInfo& data, int quality) {
  OptionList options;
  for (const auto& option : data.Option) OptionDataExtension::AddData(options, option.Type, AtQuality(option, quality));
  return options;
}

OptionDic ITEM_UPGRADE_INFO::GetOptionDic(const ItemUpgradeInfo& data, int quality) {
  OptionDic options;
  for (const auto& option : data.Option)
    OptionDataExtension::AddValue(options, option.Type, AtQuality(option, quality));
  return options;
}

float ITEM_UPGRADE_INFO::Sum(const ItemUpgradeInfo* data, eOptionType optionType, int quality) {
  float sum = 0;
  if (data)
    for (const auto& option : data->Option)
      if (option.Type == optionType) sum += AtQuality(option, quality);
  return sum;
}

ItemCounts ITEM_UPGRADE_INFO::GetMaterials(const ItemUpgradeInfo& data, bool isDisassemble) {
  ItemCounts materials;
  // `Count` is what the upgrade needs, and `DisCount` what taking the item apart gives back.
  for (const auto& material : data.Material)
    SetCount(materials, material.ID(), isDisassemble ? material.DisCount() : material.Count());
  return materials;
}
