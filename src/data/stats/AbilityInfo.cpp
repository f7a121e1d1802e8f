/*
 * Turns a stat and its raw value into what the player reads: the row's rate scales the value, one
 * of its two formats writes it, and the decimal sign is then set for the language. The lookups by
 * kind fall back to an empty text, to false or to the unscaled value if there is no row.
 */
#include "data/stats/AbilityInfo.h"

#include <algorithm>

#include "core/Hooks.h"
#include "core/text/STRING.h"

TABLE(AbilityInfo);

std::string ABILITY_INFO::GetName(eOptionType type) {
  const AbilityInfo* const data = Get(type);
  return data ? STRING::Get(data->Name()) : "";
}

std::string ABILITY_INFO::GetIcon(eOptionType type) {
  const AbilityInfo* const data = Get(type);
  return data ? data->Icon() : "";
}

bool ABILITY_INFO::IsGoliathActive(eOptionType type) {
  const AbilityInfo* const data = Get(type);
  return data && data->IsGoliathActive;
}

std::string ABILITY_INFO::ToString(const AbilityInfo& data, float value, bool useName, bool sign) {
  const std::string format = sign ? GetValueFormat(data) : GetValueFormatNoneSign(data);
  // The rate is applied before the format, so with a rate of 100 a value of 0.05 is written as 5.
  const std::string number = GameUtil::ConvertCulture(Format(format, data.ValueRate * value));
  return useName ? Format("{0} {1}", STRING::Get(data.Name()), number) : number;
}

std::string ABILITY_INFO::ToString(eOptionType type, float value, bool useName, bool sign) {
  const AbilityInfo* const data = Get(type);
  return data ? ToString(*data, value, useName, sign) : "";
}

float ABILITY_INFO::GetValue(eOptionType type, float value) {
  const AbilityInfo* const data = Get(type);
  return data ? data->ValueRate * value : value;
}

std::string GameUtil::ConvertCulture(std::string text) {
  // This replaces every point in the text, not just a decimal one, so `ToString` converts the
  // number alone and adds the name afterwards.
  if (Hooks::Language() == eLanguage::VNM) std::ranges::replace(text, '.', ',');
  return text;
}
