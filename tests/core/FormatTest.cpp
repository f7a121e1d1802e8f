/*
 * Checks the text formatter against a table of forms, values and results, then its handling of
 * several places, doubled braces and faulty texts. A text that can't be filled comes back
 * unchanged instead of throwing.
 */
#include <gtest/gtest.h>

#include <limits>

#include "core/text/Format.h"

namespace {

TEST(Format, WritesNumbersInTheFormAskedFor) {
  // Rounding follows the decimal form a reader would expect, not the binary value: 0.35f is stored
  // slightly below 0.35 and still gives 0.4. A negative value that rounds to zero loses its sign.
  const struct {
    std::string_view Form;
    FormatValue Value;
    std::string_view Text;
  } cases[] = {
      {"{0}", 100000.f, "100000"},
      {"{0}", std::numeric_limits<int64_t>::min(), "-9223372036854775808"},
      {"{0}", -0.25, "-0.25"},
      {"{0}", 0.028f * 100, "2.8"},
      {"{0}", 0.07 * 100, "7"},
      {"{0:D2}", 5, "05"},
      {"{0:D2}", -5, "-05"},
      {"{0:D2}", 123, "123"},
      {"{0:00}", 7.4f, "07"},
      {"{0:F2}", 1, "1.00"},
      {"{0:F2}", 0.006, "0.01"},
      {"{0:F1}", 0.35f, "0.4"},
      {"{0:F0}", 99.5f, "100"},
      {"{0:F0}", -0.4f, "0"},
      {"{0:0.0}", 16.66f, "16.7"},
      {"{0:0.}", 59.94f, "60"},
      {"{0:0.##}", 2.5f, "2.5"},
      {"{0:0.##}", 9.999f, "10"},
      {"{0:#.#}", 0.5f, ".5"},
      {"{0:#.#}", 3.f, "3"},
      {"{0:+0.##;-0.##;0}%", 5.25f, "+5.25%"},
      {"{0:+0.##;-0.##;0}%", -5, "-5%"},
      {"{0:+0.##;-0.##;0}%", 0.001f, "0%"},
      {"{0:0;(0)}", 1, "{0:0;(0)}"},
      {"{0:0.#;-0.#}", -1.5f, "-1.5"},
  };
  for (const auto& c : cases) EXPECT_EQ(Format(c.Form, c.Value), c.Text) << c.Form;
}

TEST(Format, FillsPlacesAndShowsAWrongTextAsItStands) {
  EXPECT_EQ(Format("{1} of {0}, {1}", "ten", 2), "2 of ten, 2");
  // Doubled braces stand for one brace, so only the middle pair is a place.
  EXPECT_EQ(Format("{{{0}}}", 1), "{1}");
  // Some of these are wrong only for this call: "{2}" has no argument, and D needs a whole number,
  // not 1.5.
  for (const std::string_view wrong :
       {"{2}", "{0", "0}", "{}", "{-1}", "{x}", "{0:D2}", "{0:F}", "{0:F99}", "{0:N0}", "{0:0.0.0}", "{0:0;0;0;0}"})
    EXPECT_EQ(Format(wrong, 1.5f), wrong);
}

}  // namespace
