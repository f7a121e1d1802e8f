#pragma once

#include <string>
#include <string_view>

#include "core/text/DateTime.h"

// Saved moments are whole milliseconds since 1970 in UTC, or those as decimal text ("ticks"). A value that doesn't fit
// the calendar or isn't a number throws. Durations are shown as short clock texts.

namespace Util {

inline constexpr DateTime UnixEpoch(DateTime::EpochTicks, eDateTimeKind::Utc);
inline constexpr std::string_view DefaultTimeText = "00:00";

int64_t DateTimeToMs(const DateTime& dt);
std::string DateTimeToTicks(const DateTime& dateTime);
DateTime MsToDateTime(int64_t ms);
DateTime TicksToDateTime(std::string_view ticks);  // An empty text gives the zero date.
constexpr bool ValidTime(std::string_view ticks) { return !ticks.empty(); }
inline int64_t CurTimeTicks() { return DateTime::Today().Ticks(); }
constexpr float MinuteToSecond(int m) { return m * 60.f; }

// `GetTimeText` shows up to `viewCount` of hours, minutes, seconds and hundredths. Hours or minutes that are 0 are left
// out, and hundredths show only below a minute.
std::string GetTimeText(float num, int viewCount = 2);
std::string GetTimeText_DHMS(double num);
std::string GetTimeText_HMS(double num, bool forceHour = false);
std::string GetTimeText_MS(double num);

}  // namespace Util

namespace Extension {

inline std::string GetTicks(const DateTime& dt) { return Util::DateTimeToTicks(dt); }
inline DateTime GetDateTime(std::string_view ticks) { return Util::TicksToDateTime(ticks); }
inline DateTime MStoDT(int64_t ms) { return Util::MsToDateTime(ms); }
inline int64_t DTtoMS(const DateTime& dt) { return Util::DateTimeToMs(dt); }
inline float DTtoSecond(const DateTime& dt) { return static_cast<float>(DTtoMS(dt)) / 1000; }

}  // namespace Extension
