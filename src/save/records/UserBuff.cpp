/*
 * Makes buffs and describes their effects as text. Create stamps a buff with the game's total time
 * and calls Init once the fields are filled. ToOptionString pairs the buff's values with the
 * option types in its data.
 */
#include "save/records/UserBuff.h"

#include "core/text/Texts.h"
#include "core/util/Collections.h"
#include "data/stats/AbilityInfo.h"
#include "data/stats/BuffInfo.h"
#include "save/facade/USER.h"

UserBuff UserBuff::Create(std::string_view owner, std::string_view charID, std::string_view id, std::string_view typeID,
                          float duration, float val1, float val2, float val3) {
  UserBuff made;
  made.ID = id;
  made.TypeID = typeID;
  made.RemainTime = duration;
  made.Value1 = val1;
  made.Value2 = val2;
  made.Value3 = val3;
  made.Owner = owner;
  made.CharID = charID;
  made.Time = static_cast<float>(USER::Data().GameTime.TotalTime);
  made.Init();
  return made;
}

std::string UserBuff::ToOptionString(const OptionDic& addValue, std::string_view separator) const {
  std::string text;
  // Without data the option types are unknown, so the text stays empty.
  if (!Data()) return text;
  const float values[] = {Value1, Value2, Value3};
  for (int i = 1; i <= 3; ++i) {
    // Option types are read from index 1, values from 0, so type 1 goes with Value1.
    const eOptionType type = Data()->OptionType[i];
    if (type == eOptionType::None) continue;
    Extension::AppendBefore(text, separator);
    text += ABILITY_INFO::ToString(type, values[i - 1] + Extension::Get(addValue, type), true, true);
  }
  return text;
}
