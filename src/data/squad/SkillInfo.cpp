/*
 * Gives the names, maximum levels, option values and descriptions of skills. For totals and option
 * lists, `Works` first decides whether the skill counts under the condition and in a Goliath, and
 * then each option is read at the given level. `GetDesc` puts the condition in front of the
 * options that it gets this way.
 */
#include "data/squad/SkillInfo.h"

#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "core/util/Collections.h"
#include "data/items/ItemRules.h"
#include "data/stats/AbilityInfo.h"

TABLE(SkillInfo);

namespace {

// Without a condition of its own, a skill passes under any condition unless `conditionOnly` is
// set. Even then it passes if the caller asks for `None`, because the two conditions are equal.
// The Goliath test applies in each case.
bool Works(const SkillInfo& data, eActiveCondition activeCondition, bool conditionOnly, bool useGoliath) {
  const bool always = data.ActiveCondition == eActiveCondition::None && !conditionOnly;
  return (always || data.ActiveCondition == activeCondition) && (data.IsGoliathActive || !useGoliath);
}

}  // namespace

std::string SKILL_INFO::GetName(std::string_view id) {
  const SkillInfo* const data = Get(id);
  return data ? STRING::Get(data->SkillName()) : "";
}

int SKILL_INFO::GetMaxLevel(std::string_view id) {
  const SkillInfo* const data = Get(id);
  return data ? data->SkillMaxLv() : 0;
}

float SKILL_INFO::GetValue(const SkillInfo& data, int index, int level) {
  // Values start with level 1 at position 0, so level 3 reads position 2. The index goes to the
  // options directly and must be within their range.
  return Util::GetAt(data.Option[index].Value, level - 1);
}

float SKILL_INFO::GetValue(const SkillInfo* data, eOptionType optionType, int level, eActiveCondition activeCondition,
                           bool conditionOnly, bool useGoliath) {
  if (!data || optionType == eOptionType::None || !Works(*data, activeCondition, conditionOnly, useGoliath)) return 0;
  float sum = 0;
  // Several options can have the same type, and their values add up: 5 and 3 at this level give 8.
  for (const auto& option : data->Option)
    if (option.Type == optionType) sum += Util::GetAt(option.Value, level - 1);
  return sum;
}

OptionList SKILL_INFO::GetOptions(const SkillInfo* data, int level, eActiveCondition activeCondition,
                                  bool conditionOnly, bool useGoliath) {
  OptionList options;
  if (!data || !Works(*data, activeCondition, conditionOnly, useGoliath)) return options;
  for (const auto& option : data->Option)
    OptionDataExtension::AddData(options, option.Type, Util::GetAt(option.Value, level - 1));
  return options;
}

std::string SKILL_INFO::GetCondition(const SkillInfo& data) {
  if (data.ActiveCondition == eActiveCondition::None) return {};
  if (data.ActiveCondition == eActiveCondition::Night) return STRING::Get("TXT_SKILL_NIGHTCOMBAT");
  // Any condition that gets here must have the same name as an `eItemSubType`, because the result
  // of the look-up is dereferenced at once. A new condition that isn't an item kind needs a branch
  // above, like `Night`.
  return STRING::GetFormat("TXT_SKILL_ACTIVE_CONDITION",
                           GameUtil::GetItemSubTypeText(*ValueOf<eItemSubType>(NameOf(data.ActiveCondition))));
}

std::string SKILL_INFO::GetDesc(const SkillInfo& data, int level) {
  std::string text = GetCondition(data);
  if (!text.empty()) text = "<" + text + ">";
  // Passing the skill's own condition makes `Works` succeed, so the options are listed whatever
  // the condition is.
  for (const OptionData& option : GetOptions(&data, level, data.ActiveCondition, false, false))
    Extension::AppendBeforeLine(text, ABILITY_INFO::ToString(option.OptionType, option.Value, true, true), 1);
  return text;
}
