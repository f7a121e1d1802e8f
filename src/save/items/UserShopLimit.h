#pragma once

#include <string>

#include "engine/base/Enumeration.h"

ENUMERATION(eLimitedType, None, Daily, Limit)

// A `UserShopLimit` counts something that may happen so many times a day, or in all.
struct UserShopLimit {
  std::string Key;
  eLimitedType LimitedType = eLimitedType::None;
  int Count = 0, Max = 0;
  std::string LastUpdateTime;  // ms since 1970
  FIELDS(Key, LimitedType, Count, Max, LastUpdateTime)

  void UpdateTime();  // A daily count starts again on a new day.
  bool Valid();
  bool Invalid() { return !Valid(); }
  bool CountUp();
};
