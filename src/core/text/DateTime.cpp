/*
 * Builds calendar moments from ticks and moves them between UTC and the device's time zone. The C
 * library counts in whole seconds since 1970, so `Shift` turns ticks into seconds, asks for the
 * offset and adds it to the full ticks, which keeps the fraction.
 */
#include "core/text/DateTime.h"

#include <algorithm>
#include <chrono>
#include <ctime>

#include "engine/scene/Time.h"

namespace {

// Moves a moment by what lies between the device's clock and UTC then, as `offset` finds it for whole seconds.
DateTime Shift(int64_t ticks, eDateTimeKind kind, int64_t (*offset)(time_t)) {
  const int64_t sinceEpoch = ticks - DateTime::EpochTicks;
  // Rounds down, also before 1970: one tick before the epoch belongs to second -1, not 0.
  const int64_t seconds = sinceEpoch / DateTime::TicksPerSecond - (sinceEpoch % DateTime::TicksPerSecond < 0);
  // Clamped because the constructor throws outside the calendar, which a shift near either end
  // could reach.
  return DateTime(std::clamp<int64_t>(ticks + offset(seconds) * DateTime::TicksPerSecond, 0, DateTime::EndTicks - 1),
                  kind);
}

}  // namespace

DateTime DateTime::Of(int year, int month, int day, int hour, int minute, int second, eDateTimeKind kind) {
  const auto date = std::chrono::year(year) / month / day;
  if (!date.ok()) throw std::out_of_range("no such date");
  const int64_t seconds = (hour * 60 + minute) * int64_t{60} + second;
  return DateTime(
      EpochTicks + std::chrono::sys_days(date).time_since_epoch().count() * TicksPerDay + seconds * TicksPerSecond,
      kind);
}

DateTime DateTime::UtcNow() { return DateTime(EpochTicks + Time::UtcMs() * TicksPerMs, eDateTimeKind::Utc); }
DateTime DateTime::Now() { return UtcNow().ToLocal(); }
DateTime DateTime::Today() { return Now().Date(); }

DateTime DateTime::ToUtc() const {
  if (kind_ == eDateTimeKind::Utc) return *this;
  // `shown` is taken apart as if it were UTC and put together as local time. Two hours ahead of
  // UTC, a shown 12:00 gives 10:00, an offset of -7200.
  return Shift(ticks_, eDateTimeKind::Utc, [](time_t shown) -> int64_t {
    tm fields;
    gmtime_r(&shown, &fields);
    // Lets `mktime` find out whether summer time applies; `gmtime_r` has just set the field to 0.
    fields.tm_isdst = -1;
    return mktime(&fields) - shown;
  });
}

DateTime DateTime::ToLocal() const {
  if (kind_ == eDateTimeKind::Local) return *this;
  return Shift(ticks_, eDateTimeKind::Local, [](time_t utc) -> int64_t {
    tm fields;
    return localtime_r(&utc, &fields)->tm_gmtoff;
  });
}

DateTime DateTime::Date() const { return DateTime(ticks_ - ticks_ % TicksPerDay, kind_); }

DateTime DateTime::AddSeconds(double seconds) const {
  return DateTime(ticks_ + static_cast<int64_t>(seconds * TicksPerSecond), kind_);
}
