/*
 * Converts saved moments between `DateTime` and milliseconds, and writes durations as clock texts.
 * Moments go through UTC ticks counted from `UnixEpoch`. `GetTimeText_DHMS` and `GetTimeText_HMS`
 * share `Clock` and fall back on `GetTimeText_MS` for short durations, which also answers for zero
 * and below.
 */
#include "core/text/Times.h"

#include <cmath>
#include <stdexcept>

#include "core/text/Format.h"
#include "core/text/STRING.h"
#include "engine/base/Text.h"

namespace Util {
namespace {

constexpr int64_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

// The hours come separately so that the caller decides about days; `seconds` is the whole
// duration, so 1 and 3725 give 01:02:05.
std::string Clock(int64_t hours, int64_t seconds) {
  return Format("{0:D2}:{1:D2}:{2:D2}", hours, seconds / Minute % 60, seconds % 60);
}

}  // namespace

int64_t DateTimeToMs(const DateTime& dt) { return (dt.ToUtc().Ticks() - UnixEpoch.Ticks()) / DateTime::TicksPerMs; }

std::string DateTimeToTicks(const DateTime& dateTime) { return std::to_string(DateTimeToMs(dateTime)); }

DateTime MsToDateTime(int64_t ms) {
  int64_t ticks;
  // Overflow of signed numbers is undefined, so both steps are checked before the result is used.
  if (__builtin_mul_overflow(ms, DateTime::TicksPerMs, &ticks) ||
      __builtin_add_overflow(ticks, UnixEpoch.Ticks(), &ticks))
    throw std::out_of_range("no date has this time");
  return DateTime(ticks, eDateTimeKind::Utc);
}

DateTime TicksToDateTime(std::string_view ticks) {
  if (ticks.empty()) return {};
  const auto ms = ParseNumber<int64_t>(ticks);
  if (!ms) throw std::invalid_argument("not a time: " + std::string(ticks));
  return MsToDateTime(*ms);
}

std::string GetTimeText(float num, int viewCount) {
  if (num <= 0) return std::string(DefaultTimeText);
  const auto s = static_cast<int64_t>(num);
  const int64_t hours = s / Hour, minutes = s % Hour / Minute;
  const struct {
    bool Shown;
    int64_t Value;
  } fields[] = {{hours > 0, hours},
                {minutes > 0, minutes},
                {true, s % 60},
                {hours == 0 && minutes == 0, static_cast<int64_t>((num - std::floor(num)) * 100)}};
  std::string text;
  // Only a shown field uses up `viewCount`: 5.25 seconds skip hours and minutes and give 05:25.
  for (const auto& field : fields)
    if (field.Shown && viewCount-- > 0) text += Format(text.empty() ? "{0:D2}" : ":{0:D2}", field.Value);
  return text;
}

std::string GetTimeText_DHMS(double num) {
  const auto s = static_cast<int64_t>(num);
  if (num <= 0 || s < Hour) return GetTimeText_MS(num);
  // 90061 seconds are one day and 01:01:01.
  const std::string clock = Clock(s % Day / Hour, s);
  if (s >= Day) return Format("{0}{1} {2}", s / Day, STRING::Get("TEXT_DAYS"), clock);
  return clock;
}

std::string GetTimeText_HMS(double num, bool forceHour) {
  const auto s = static_cast<int64_t>(num);
  // The hours don't wrap at a day: 90000 seconds give 25:00:00.
  return num > 0 && (s >= Hour || forceHour) ? Clock(s / Hour, s) : GetTimeText_MS(num);
}

std::string GetTimeText_MS(double num) {
  if (num <= 0) return std::string(DefaultTimeText);
  const auto s = static_cast<int64_t>(num);
  // The minutes don't wrap at an hour either: 3725 seconds give 62:05.
  return Format("{0:D2}:{1:D2}", s / Minute, s % 60);
}

}  // namespace Util
