/*
 * Reads the mastery levels: the row of a level, the highest level, the experience still missing,
 * and the options as values or text. The row with the highest level is found once for the table
 * and shared by `Get` and `MAX_LEVEL`.
 */
#include "data/weapons/WeaponLvInfo.h"

#include "core/text/Texts.h"
#include "data/stats/AbilityInfo.h"

TABLE(WeaponLvInfo);

static FromTables<const WeaponLvInfo*> LastData([] {
  const WeaponLvInfo* last = nullptr;
  // Levels are compared, so the rows may stand in any order.
  for (const WeaponLvInfo& data : WEAPON_LV_INFO::Rows())
    if (!last || data.WeaponLv() > last->WeaponLv()) last = &data;
  return last;
});

const WeaponLvInfo* WEAPON_LV_INFO::Get(int lv, bool checkLast) {
  const WeaponLvInfo* const last = checkLast ? LastData() : nullptr;
  // If the highest level is 10, level 12 gets that row with `checkLast`; without it, or with an
  // empty table, the plain lookup decides.
  return last && lv >= last->WeaponLv() ? last : Accessor::Get(lv);
}

int WEAPON_LV_INFO::MAX_LEVEL() {
  const WeaponLvInfo* const last = LastData();
  // An empty table counts as having 10 levels.
  return last ? last->WeaponLv() : 10;
}

int WEAPON_LV_INFO::GetNeedExp(int curLevel, int curExp) {
  const WeaponLvInfo* const data = Get(curLevel, false);
  // With `Exp` 100 and 30 gained, 70 is missing; experience beyond `Exp` makes the result
  // negative.
  return data ? data->Exp() - curExp : 0;
}

float WEAPON_LV_INFO::GetValue(const WeaponLvInfo* data, eOptionType optionType) {
  return data && optionType != eOptionType::None ? SumOf(data->Option, optionType) : 0;
}

std::string WEAPON_LV_INFO::GetOptionString(const WeaponLvInfo* data) {
  std::string text;
  for (const std::string& option : GetOptionStringList(data)) Extension::AppendBeforeLine(text, option, 2);
  return text;
}

std::vector<std::string> WEAPON_LV_INFO::GetOptionStringList(const WeaponLvInfo* data) {
  std::vector<std::string> texts;
  for (const OptionData& option : GetOptions(data))
    texts.push_back(ABILITY_INFO::ToString(option.OptionType, option.Value, true, true));
  return texts;
}
