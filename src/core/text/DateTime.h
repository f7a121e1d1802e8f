#pragma once

#include <compare>
#include <cstdint>
#include <stdexcept>

#include "engine/base/Enumeration.h"

ENUMERATION(eDateTimeKind, Unspecified, Utc, Local)

// A `DateTime` is a moment in the years 1 to 9999. A moment that isn't marked as UTC counts as the device's local time.
class DateTime {
 public:
  static constexpr int64_t TicksPerMs = 10000, TicksPerSecond = 1000 * TicksPerMs, TicksPerDay = 86400 * TicksPerSecond;
  static constexpr int64_t EpochTicks = 719162 * TicksPerDay, EndTicks = 3652059 * TicksPerDay;

  constexpr DateTime() = default;  // The default is the zero date: midnight of the first day of year 1.
  // A moment outside the calendar throws.
  constexpr explicit DateTime(int64_t ticks, eDateTimeKind kind = eDateTimeKind::Unspecified)
      : ticks_(ticks), kind_(kind) {
    if (ticks < 0 || ticks >= EndTicks) throw std::out_of_range("no date has this time");
  }
  static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
                     eDateTimeKind kind = eDateTimeKind::Unspecified);
  static DateTime UtcNow();
  static DateTime Now();
  static DateTime Today();  // `Today` is the midnight that began the current local day.

  constexpr int64_t Ticks() const { return ticks_; }  // tenths of microseconds since the zero date
  eDateTimeKind Kind() const { return kind_; }

  DateTime ToUtc() const;
  DateTime ToLocal() const;
  DateTime Date() const;  // `Date` is the midnight that began this moment's day.
  DateTime AddSeconds(double seconds) const;

  double operator-(const DateTime& other) const {  // in seconds
    return static_cast<double>(ticks_ - other.ticks_) / TicksPerSecond;
  }
  // Moments are compared by their ticks alone, whether they are UTC or local.
  bool operator==(const DateTime& other) const { return ticks_ == other.ticks_; }
  auto operator<=>(const DateTime& other) const { return ticks_ <=> other.ticks_; }

 private:
  int64_t ticks_ = 0;
  eDateTimeKind kind_ = eDateTimeKind::Unspecified;
};
