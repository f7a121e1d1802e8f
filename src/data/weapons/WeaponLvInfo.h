#pragma once

#include "data/Accessor.h"
#include "data/OptionData.h"

// This table says what each level of weapon mastery gives, and the experience that leads to the next.
struct WeaponLvInfo : Row {
  KEY(Int, WeaponLv);
  COLUMNS(Int, Exp);
  NUMBERED(1, 4, OptionColumns, Option);
};

class WeaponLvInfoTable final : public DataParser<WeaponLvInfo> {};

class WEAPON_LV_INFO : public Accessor<WeaponLvInfoTable> {
 public:
  // With `checkLast`, a level beyond the table gets the last row.
  static const WeaponLvInfo* Get(int lv, bool checkLast);
  static int MAX_LEVEL();
  static int GetNeedExp(int curLevel, int curExp);  // This much is missing to the next level.
  static int GetMaxExp(int curLevel) { return GetNeedExp(curLevel, 0); }

  static float GetValue(const WeaponLvInfo* data, eOptionType optionType);
  static OptionList GetOptions(const WeaponLvInfo* data) { return data ? OptionsOf(data->Option) : OptionList(); }
  static std::string GetOptionString(const WeaponLvInfo* data);  // An empty line stands between the options.
  static std::vector<std::string> GetOptionStringList(const WeaponLvInfo* data);
};
