#pragma once

#include "data/OptionData.h"
#include "save/combat/BuffData.h"

// A `UserBuff` is a buff of the squad that outlives the session.
struct UserBuff : BuffData {
  static constexpr std::string_view Team = "Team";

  std::string Owner;  // The owner is a character's id, or `Team`.
  std::string CharID;
  float Time = 0;  // This is the game clock's total when the buff was made.
  FIELDS_AFTER(BuffData, Owner, CharID, Time)

  static UserBuff Create(std::string_view owner, std::string_view charID, std::string_view id, std::string_view typeID,
                         float duration, float val1, float val2, float val3);
  bool IsSameOwner(std::string_view owner) const { return Owner == owner || Owner == Team; }
  // `ToOptionString` gives a text like "Damage +5%, Control +2", with each value raised by what `addValue` has for its
  // stat.
  std::string ToOptionString(const OptionDic& addValue, std::string_view separator) const;
};
