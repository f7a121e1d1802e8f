/*
 * Finds the row of a level, capped on request, and works out the experience still missing.
 */
#include "data/squad/CharLvInfo.h"

TABLE(CharLvInfo);

const CharLvInfo* CHAR_LV_INFO::Get(int lv, bool checkLast) {
  // The search runs until it has found a row, then its result is reused. With an empty table, the
  // level stays uncapped.
  if (checkLast && !LastLevel)
    for (const CharLvInfo& row : Rows()) LastLevel = std::max(row.CharLv(), LastLevel.value_or(0));
  return Accessor::Get(checkLast ? std::min(lv, LastLevel.value_or(lv)) : lv);
}

int CHAR_LV_INFO::GetNeedExp(int curLv, int curExp) {
  const CharLvInfo* const data = Get(curLv);
  // If a level needs 100 and 30 are gained, 70 remain. An unknown level gives 0.
  return data ? data->Exp() - curExp : 0;
}
