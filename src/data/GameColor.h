/*
 * Gathers the colours as compile-time constants, next to functions that choose one from a value.
 * The constants are `inline`, so all files that include them share one definition of each. Grades
 * and qualities come both as a text code and as a `Color`, and the second is worked out from the
 * first, so a change to the code changes both.
 */
#pragma once

#include <optional>
#include <string_view>

#include "data/enums/Squad.h"
#include "engine/base/Math.h"

// `GameColor` has the named colours of the interface and of combat, and those that stand for a grade, quality or state.
namespace GameColor {

// `Yellow` and `Emerland` have the same values as the codes for quality 2 and 1, but those are
// written out separately, so a change here doesn't reach them.
inline constexpr Color Yellow = Color::Hex(0xF1C40F), Orange = Color::Hex(0xFFC000), Orange2 = Color::Hex(0xFFF36B),
                       Gray = Color::Hex(0xA8A8A8), Gray2 = Color::Hex(0xBFBFBF), Red = Color::Hex(0xFF0000),
                       Emerland = Color::Hex(0x2ECC71);
inline constexpr Color LearderName = Color::Hex(0x92D050), NeedRepair = Color::Hex(0xE60000),
                       NotEnough = Color::Hex(0x7F7F7F), NotEnoughItem = Color::Hex(0xC00000),
                       InteractionBar = Color::Hex(0x44546A), BurstBar = Color::Hex(0x203864);
inline constexpr Color Dmg = Color::Hex(0xFF8127), DmgHead = Color::Hex(0xFF3E3E), Heal = Color::Hex(0x70AD47),
                       Block = Color::Hex(0xF1C40F), LevelUp = Color::Hex(0xFEBF0F), CharDmg = Color::Hex(0x800000),
                       CharDied = Color::Hex(0x808080), Buff = Color::Hex(0x3498DB), Debuff = Color::Hex(0xE74C3C),
                       BeaconLight = Color::Hex(0xF1C40F);
inline constexpr Color ComparePositive = Color::Hex(0x3EBC1A), CompareNegative = Color::Hex(0xFF4445),
                       CompareSame = Color::Hex(0xBCA31A), DisableItem = Color::Hex(0x021E34),
                       LvUp = Color::Hex(0x00D9FF), Laser = Color::Hex(0xB7B7B7, 0.8f),
                       Interaction = Color::Hex(0x87F32D), Mission = Color::Hex(0x00B0F0),
                       DurabilityWarning = Color::Hex(0xFFF26B), DurabilityBroken = Color::Hex(0xFF0000),
                       NotInGatheringObj = Color::Hex(0x7F7F7F), Upgrade = Color::Hex(0xFFFF70);

// The view points to a string literal, so it stays valid for the whole run.
std::string_view GetGradeCode(int grade, bool isGear);
Color GetGrade(int grade, bool isGear);
std::string_view GetQualityCode(int quality);
Color GetQuality(int quality);
Color GetDurability(float durability, std::optional<Color> defaultColor = {});  // `durability` is a share from 0 to 1.
// `Dying` gives `Red`, and any other type shares one colour.
Color GetInjury(eInjuryType type);

}  // namespace GameColor
