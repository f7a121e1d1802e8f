/*
 * Finds one level of an upgrade line among the rows that share its ID, and reads the maximum,
 * options and materials from such a row. An upgrade that isn't found is a null row, which gives 0
 * or an empty result.
 */
#include "data/production/BAUpgradeInfo.h"

#include "core/text/Texts.h"
#include "core/util/Collections.h"
#include "data/stats/AbilityInfo.h"

TABLE(BAUpgradeInfo);

static const RowIndex lines(&BAUpgradeInfo::BAUpgradeID);

const BAUpgradeInfo* BA_UPGRADE_INFO::Get(std::string_view id, int level, bool clamp) {
  if (id.empty()) return nullptr;
  return lines.First(id, [&](const BAUpgradeInfo& data) {
    // If the maximum is 5, clamping turns level 0 into 1 and level 9 into 5. Without it, the level
    // must match exactly.
    return data.UpgradeNum() == (clamp ? Extension::Clamp(level, 1, data.UpgradeMAX()) : level);
  });
}

int BA_UPGRADE_INFO::GetMax(std::string_view id) {
  // The maximum is repeated on the rows of a line, so the first level is enough to read it.
  const BAUpgradeInfo* const first = Get(id, 1, true);
  return first ? first->UpgradeMAX() : 0;
}

OptionList BA_UPGRADE_INFO::GetOptions(const BAUpgradeInfo* data) {
  return data ? OptionsOf(data->Option) : OptionList();
}

std::string BA_UPGRADE_INFO::GetOptionString(const BAUpgradeInfo* data) {
  std::string text;
  for (const OptionData& option : GetOptions(data))
    Extension::AppendBeforeLine(text, ABILITY_INFO::ToString(option.OptionType, option.Value, true, true), 1);
  return text;
}

ItemCounts BA_UPGRADE_INFO::GetMaterials(const BAUpgradeInfo& data, bool isCompleted) {
  ItemCounts materials;
  if (!isCompleted)
    for (const ItemColumns& material : data.Material) SetCount(materials, material.ID(), material.Count());
  return materials;
}
