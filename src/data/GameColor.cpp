/*
 * Picks colours for grades, qualities, durability and injuries, parsing the text codes where a
 * `Color` is wanted.
 */
#include "data/GameColor.h"

#include "core/text/Cells.h"

std::string_view GameColor::GetGradeCode(int grade, bool isGear) {
  constexpr std::string_view codes[] = {"#92D050", "#00B0F0", "#AC75D5", "#FFD85D"};
  // Grade 4 takes `codes[2]`, `#AC75D5`. `isGear` matters only outside 2 to 5.
  return grade >= 2 && grade <= 5 ? codes[grade - 2] : isGear ? "#D6D6D6" : "#FFFFFF";
}

Color GameColor::GetGrade(int grade, bool isGear) { return Extension::ToColor(GetGradeCode(grade, isGear)); }

std::string_view GameColor::GetQualityCode(int quality) {
  return quality == 2 ? "#F1C40F" : quality == 1 ? "#2ECC71" : "#FFFFFF";
}

Color GameColor::GetQuality(int quality) { return Extension::ToColor(GetQualityCode(quality)); }

Color GameColor::GetDurability(float durability, std::optional<Color> defaultColor) {
  // Only exactly 0 is broken; 0.31 still warns, and 0.5 gives the default.
  if (durability == 0) return DurabilityBroken;
  return durability <= 0.31f ? DurabilityWarning : defaultColor.value_or(Color());
}

Color GameColor::GetInjury(eInjuryType type) { return type == eInjuryType::Dying ? Red : Color::Hex(0x964ACE); }
