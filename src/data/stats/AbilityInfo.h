#pragma once

#include "data/Accessor.h"
#include "data/enums/Options.h"

// This table says how each kind of option is shown to the player.
struct AbilityInfo : Row {
  KEY(eOptionType, OptionType);
  COLUMNS(To<"text">, Name);
  COLUMNS(Text, ValueFormat, ValueFormatNoneSign);
  COLUMNS(float, ValueRate);
  COLUMNS(bool, IsGoliathActive);
  COLUMNS(To<"sprite">, Icon);
};

class AbilityInfoTable final : public DataParser<AbilityInfo> {};

// A kind without a row has no texts, and its values are shown as they are.
class ABILITY_INFO : public Accessor<AbilityInfoTable> {
 public:
  static std::string GetName(eOptionType type);
  static std::string GetIcon(eOptionType type);
  static std::string GetValueFormat(const AbilityInfo& data) { return data.ValueFormat(); }
  static std::string GetValueFormatNoneSign(const AbilityInfo& data) { return data.ValueFormatNoneSign(); }
  static bool IsGoliathActive(eOptionType type);

  // `ToString` gives a text such as "Damage +5%", with the name and the sign only if asked for.
  static std::string ToString(const AbilityInfo& data, float value, bool useName, bool sign);
  static std::string ToString(eOptionType type, float value, bool useName, bool sign);
  static float GetValue(eOptionType type, float value);  // The result is the number that the player is shown.
};

namespace GameUtil {
std::string ConvertCulture(std::string text);  // The text's numbers get the decimal sign of the player's language.
}
