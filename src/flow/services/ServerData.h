#pragma once

#include <cstdint>

#include "core/text/DateTime.h"

// `ServerData` is the time as a server tells it.
struct ServerData {
  bool Valid = false;      // The time really came from a server.
  int64_t ServerTime = 0;  // ms since 1970 in UTC
  FIELDS(Valid, ServerTime)

  // `IsPossible` tells whether the calendar has such a time, and room for a clock to go on from there.
  static constexpr bool IsPossible(int64_t ms) {
    constexpr int64_t earliest = -DateTime::EpochTicks / DateTime::TicksPerMs,
                      latest = earliest + 9000 * 365 * 86400000LL;
    return ms >= earliest && ms < latest;
  }
};
