#pragma once

#include <optional>

#include "data/Accessor.h"

// Each row gives the experience needed to leave a level, and the damage that grows with the level. Experience starts at
// 0 on each level.
struct CharLvInfo : Row {
  KEY(Int, CharLv);
  COLUMNS(Int, Exp, GrenadeDmg, BombingDmg);
};

class CharLvInfoTable final : public DataParser<CharLvInfo> {};

class CHAR_LV_INFO : public Accessor<CharLvInfoTable> {
 public:
  // With `checkLast`, a level beyond the table gets the row of the highest level.
  static const CharLvInfo* Get(int lv, bool checkLast = false);
  static int MAX_LEVEL() { return LastLevel.value_or(50); }
  static int GetNeedExp(int curLv, int curExp);
  static int GetMaxExp(int curLv) { return GetNeedExp(curLv, 0); }

  inline static std::optional<int> LastLevel;  // The last level is known once a look-up has had to search for it.
};
