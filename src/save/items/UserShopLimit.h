#pragma once

#include <string>

#include "engine/base/Enumeration.h"

ENUMERATION(eLimitedType, None, Daily, Limit)

// Counts something that may happen so many times a day, or in all.
struct UserShopLimit {
  std::string Key;
  eLimitedType LimitedType = eLimitedType::None;
  int Count = 0, Max = 0;
  std::string LastUpdateTime;  // ms since 1970
  FIELDS(Key, LimitedType, Count, Max, LastUpdateTime)

  void UpdateTime();  // begins anew on another day
  bool Valid();
  bool Invalid() { return !Valid(); }
  bool CountUp();
};
