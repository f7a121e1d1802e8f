/*
 * Reads what a facility adds to the squad's stats at one grade. `Get` finds the row, and the other
 * readers take it, accept null and give a sum, a list or a text for the player. The list of
 * facility ids is shared and separate from this; `Init` fills it from the rows.
 */
#include "data/supports/StatObjectInfo.h"

#include "core/util/Collections.h"
#include "data/stats/AbilityInfo.h"

TABLE(StatObjectInfo);

static const RowIndex byNPC(&StatObjectInfo::NPCID);

void STAT_OBJECT_INFO::Init() {
  // Only a missing value counts as not set, so even an empty list stays. Setting `nullopt` lets
  // the next `Init` build the list anew.
  if (idList_) return;
  idList_.emplace();
  for (const StatObjectInfo& row : Rows()) Extension::AddConfirm(*idList_, row.NPCID());
}

const StatObjectInfo* STAT_OBJECT_INFO::Get(std::string_view id, int grade) {
  return byNPC.First(id, [&](const StatObjectInfo& row) { return row.Grade() == grade; });
}

float STAT_OBJECT_INFO::GetValue(const StatObjectInfo* data, eOptionType optionType) {
  return data && optionType != eOptionType::None ? SumOf(data->Option, optionType) : 0;
}

OptionList STAT_OBJECT_INFO::GetOptions(const StatObjectInfo* data) {
  return data ? OptionsOf(data->Option) : OptionList();
}

std::string STAT_OBJECT_INFO::GetOptionString(const StatObjectInfo* data) {
  std::string text;
  // The last line ends with a line break too, and a row without options gives an empty text.
  for (const OptionData& option : GetOptions(data))
    text += ABILITY_INFO::ToString(option.OptionType, option.Value, true, true) + "\n";
  return text;
}
