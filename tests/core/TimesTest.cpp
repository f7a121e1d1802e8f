/*
 * Checks the conversions between moments and milliseconds since 1970, and the clock texts made
 * from durations. The fixture sets the process's time zone to three hours ahead of UTC, so that
 * mixing up local time and UTC shows as a wrong number, and sets UTC again afterwards.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "core/text/Times.h"
#include "tests/data/Tables.h"

namespace {

using enum eDateTimeKind;

class Times : public testing::Test {
 protected:
  // POSIX counts the offset westwards, so -3 means three hours east of UTC.
  void SetUp() override { Zone("<+03>-3"); }
  void TearDown() override { Zone("UTC"); }
  static void Zone(const char* name) {
    setenv("TZ", name, 1);
    // The C library takes over the changed TZ variable here.
    tzset();
  }
};

TEST_F(Times, MomentsAndMillisecondsConvertBothWays) {
  EXPECT_EQ(Util::DateTimeToMs(DateTime::Of(1970, 1, 1, 0, 0, 1, Utc)), 1000);
  EXPECT_EQ(Util::DateTimeToMs(DateTime::Of(1970, 1, 1, 3, 0, 1, Local)), 1000);
  // Without a kind the moment counts as local: 3:00:01 here is 0:00:01 UTC.
  EXPECT_EQ(Util::DateTimeToMs(DateTime::Of(1970, 1, 1, 3, 0, 1)), 1000);
  EXPECT_EQ(Util::DateTimeToTicks(DateTime::Of(1969, 12, 31, 23, 59, 59, Utc)), "-1000");
  EXPECT_EQ(Util::DateTimeToMs(DateTime(Util::UnixEpoch.Ticks() - 5000, Utc)), 0);

  EXPECT_EQ(Util::MsToDateTime(0), Util::UnixEpoch);
  EXPECT_EQ(Util::TicksToDateTime(""), DateTime());
  EXPECT_EQ(Util::TicksToDateTime(" 951782400000 "), DateTime::Of(2000, 2, 29));
  EXPECT_EQ(Util::TicksToDateTime("951782400000").Kind(), Utc);
  EXPECT_EQ(Util::MsToDateTime(951782400000).ToLocal(), DateTime::Of(2000, 2, 29, 3));
  // 951771600000 is 21:00 UTC on 28 February, which is midnight of the 29th here. One millisecond
  // less falls on the 28th, so the date has to be taken after the shift to local time.
  EXPECT_EQ(Util::MsToDateTime(951771600000 - 1).ToLocal().Date(), DateTime::Of(2000, 2, 28));

  EXPECT_THROW(Util::TicksToDateTime("soon"), std::invalid_argument);
  EXPECT_THROW(Util::MsToDateTime(INT64_MAX), std::out_of_range);
  // The first millisecond of the year 10000, one past the last moment that fits.
  EXPECT_THROW(Util::MsToDateTime(253402300800000), std::out_of_range);
  EXPECT_THROW(DateTime::Of(2001, 2, 29), std::out_of_range);
}

TEST_F(Times, DurationsShowAsClockTexts) {
  const Tables texts{{"TextData", {"Index=TEXT_DAYS|Eng=d"}}};
  // GetTimeText shows two parts unless told otherwise and leaves out empty ones: 3605 is 1 h 0 min
  // 5 s and gives "01:05". Under a minute the second part is hundredths, so 5.25 gives "05:25".
  // The others cut fractions and do not round: 3599.9 stays "59:59". GetTimeText_HMS lets hours
  // pass 24, and GetTimeText_MS lets minutes pass 60: 3725 is 62 min 5 s.
  const struct {
    std::string Text, Expected;
  } cases[] = {
      {Util::GetTimeText(3725.5f), "01:02"},
      {Util::GetTimeText(3725.5f, 3), "01:02:05"},
      {Util::GetTimeText(3605), "01:05"},
      {Util::GetTimeText(65.5f), "01:05"},
      {Util::GetTimeText(5.25f), "05:25"},
      {Util::GetTimeText(0.5f), "00:50"},
      {Util::GetTimeText(0), "00:00"},
      {Util::GetTimeText(5, 0), ""},
      {Util::GetTimeText_DHMS(90061), "1d 01:01:01"},
      {Util::GetTimeText_DHMS(3599.9), "59:59"},
      {Util::GetTimeText_DHMS(3600), "01:00:00"},
      {Util::GetTimeText_DHMS(-1), "00:00"},
      {Util::GetTimeText_HMS(90000), "25:00:00"},
      {Util::GetTimeText_HMS(59, true), "00:00:59"},
      {Util::GetTimeText_HMS(0, true), "00:00"},
      {Util::GetTimeText_MS(3725), "62:05"},
  };
  for (const auto& c : cases) EXPECT_EQ(c.Text, c.Expected);
}

}  // namespace
