#pragma once

#include <cstdint>

#include "engine/base/FieldList.h"

// The time as a server tells it.
struct ServerData {
  bool Valid = false;      // it comes from one
  int64_t ServerTime = 0;  // ms since 1970 in UTC
  FIELDS(Valid, ServerTime)
};
