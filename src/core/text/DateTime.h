#pragma once

#include <compare>
#include <cstdint>
#include <stdexcept>

#include "engine/base/Enumeration.h"

ENUMERATION(eDateTimeKind, Unspecified, Utc, Local)

// A moment on the calendar of the years 1 to 9999. What isn't marked as UTC is read by the device's clock.
class DateTime {
 public:
  static constexpr int64_t TicksPerMs = 10000, TicksPerSecond = 1000 * TicksPerMs, TicksPerDay = 86400 * TicksPerSecond;
  static constexpr int64_t EpochTicks = 719162 * TicksPerDay, EndTicks = 3652059 * TicksPerDay;

  constexpr DateTime() = default;  // the zero date: midnight of the first day of year 1
  // Throws for a moment outside the calendar.
  constexpr explicit DateTime(int64_t ticks, eDateTimeKind kind = eDateTimeKind::Unspecified)
      : ticks_(ticks), kind_(kind) {
    if (ticks < 0 || ticks >= EndTicks) throw std::out_of_range("no date has this time");
  }
  static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
                     eDateTimeKind kind = eDateTimeKind::Unspecified);
  static DateTime UtcNow();
  static DateTime Now();
  static DateTime Today();  // midnight of the current local day

  constexpr int64_t Ticks() const { return ticks_; }  // tenths of microseconds since the zero date
  eDateTimeKind Kind() const { return kind_; }

  DateTime ToUtc() const;
  DateTime ToLocal() const;
  DateTime Date() const;  // midnight of that day
  DateTime AddSeconds(double seconds) const;

  double operator-(const DateTime& other) const {  // in seconds
    return static_cast<double>(ticks_ - other.ticks_) / TicksPerSecond;
  }
  // By what the clock shows, whichever clock that is.
  bool operator==(const DateTime& other) const { return ticks_ == other.ticks_; }
  auto operator<=>(const DateTime& other) const { return ticks_ <=> other.ticks_; }

 private:
  int64_t ticks_ = 0;
  eDateTimeKind kind_ = eDateTimeKind::Unspecified;
};
