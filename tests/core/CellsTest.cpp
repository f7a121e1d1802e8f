/*
 * Pins down how table cells are read into values, how values are written back as text, and how
 * scrambled numbers and texts are restored. The readers run through one table of cases: READ pairs
 * a reader's name with a call to it, and Shown turns whatever comes back into text, so that
 * results of different types can be compared alike. The writers and the scrambling are checked by
 * direct calls.
 */
#include <gtest/gtest.h>

#include "core/text/Cells.h"
#include "core/text/SecureConverter.h"

namespace {

// The gap between 1 and 4 allows a number that is no member, and Weapon, being 0, is what failed
// readings fall back to.
ENUMERATION(eKind, None = -1, Weapon, Shield, Head = 4)

// What a reader made of a cell, as one text to compare.
template <class T>
std::string Shown(const T& value) {
  // The order of the branches matters: a string has a capacity too and must be caught before the
  // lists. An optional is unwrapped and shown again, or becomes "error" when empty.
  if constexpr (std::is_integral_v<T> || std::is_enum_v<T>)
    return std::to_string(static_cast<int64_t>(value));
  else if constexpr (std::is_same_v<T, double>)
    return ValueToText(TypeOf<double>(), &value);
  else if constexpr (std::is_same_v<T, std::string>)
    return "'" + value + "'";
  else if constexpr (requires { value.has_value(); })
    return value ? Shown(*value) : "error";
  else if constexpr (requires { value.capacity(); }) {
    std::string text;
    for (const auto& item : value) text += Shown(item) + ";";
    return text;
  } else
    return Extension::ToData(value);
}

// Fills the first two fields of a case. The lambda captures nothing, so it converts to the plain
// function pointer in Read.
#define READ(reader) #reader, [](std::string_view cell) { return Shown(Extension::reader(cell)); }

TEST(Cells, ReadersFollowTheGrammar) {
  const struct {
    const char* Reader;
    std::string (*Read)(std::string_view);
    const char *Cell, *Result;
  } cases[] = {
      {READ(ToInt64), " 42 ", "42"},
      {READ(ToInt64), "-7", "-7"},
      {READ(ToInt64), "+7", "7"},
      {READ(ToInt64), "+-7", "0"},
      {READ(ToInt64), "1.0", "0"},
      {READ(ToInt64), "7-", "0"},
      {READ(ToSingle), "50%", "0.5"},
      {READ(ToSingle), "%12.5", "0.125"},
      {READ(ToSingle), " -1.5e-3", "-0.0015"},
      {READ(ToSingle), "1,5", "0"},
      {READ(ToSingle), "nan", "0"},
      {READ(ToSingle), "", "0"},
      {READ(ToDouble), "1,000.5", "1000.5"},
      {READ(ToDouble), "(2.5)", "-2.5"},
      {READ(ToDouble), "2.5-", "-2.5"},
      {READ(ToDouble), "(-2.5)", "0"},
      {READ(ToDouble), "25%", "0.25"},
      {READ(ToVector2), "(1.5, -2)", "(1.5, -2)"},
      {READ(ToVector2), "(1, 2, 3)", "(1, 2)"},
      {READ(ToVector2), "1, 2", "(0, 0)"},
      {READ(ToVector2), "", "(0, 0)"},
      {READ(ToVector2), "(1)", "error"},
      {READ(ToVector2), "(1, x)", "error"},
      {READ(ToVector3), "( 0.5 , 1 , 2 )", "(0.5, 1, 2)"},
      {READ(ToVector4), "(1, 2, 3, 4)", "(1, 2, 3, 4)"},
      {READ(ToRect), "(1, 2, 3)", "error"},
      {READ(ToColor), "#FF000080", "#FF000080"},
      {READ(ToColor), "#0f0", "#00FF00FF"},
      {READ(ToColor), "red-ish", "#00000000"},
      {READ(ToEnum<eKind>), "Head", "4"},
      {READ(ToEnum<eKind>), "head", "0"},
      {READ(ToEnum<eKind>), "4", "0"},
      {READ(ToStringArray), "a&&b", "'a';'';'b';"},
      {READ(ToStringArray), "", "'';"},
      {READ(ToInt32Array), "1&&3", "1;0;3;"},
      {READ(ToInt32Array), "&1", ""},
      {READ(ToFloatArray), "5%&x", "0.05;0;"},
      {READ(ToFloatArray), "", ""},
      {READ(ToBoolArray), "TRUE& false", "1;0;"},
      {READ(ToBoolArray), "true&", "error"},
      {READ(ToVector2Array), "(1, 2)&&(3, 4)&", "(1, 2);(3, 4);"},
      {READ(ToVector3Array), "(1, 2)", "error"},
      {READ(ToEnumArray<eKind>), "Weapon&& 4 &Shield,Head", "0;4;5;"},
      {READ(ToEnumArray<eKind>), "Weapon&Sword", "error"},
  };
  for (const auto& c : cases) EXPECT_EQ(c.Read(c.Cell), c.Result) << c.Reader << " of \"" << c.Cell << '"';
  // One more than the largest 32-bit number gives 0 instead of wrapping round.
  EXPECT_EQ(Extension::ToInt32("2147483648"), 0);
  EXPECT_EQ(Extension::ToEnum<eKind>(4), eKind::Head);
  EXPECT_EQ(Extension::ToEnum<eKind>(3), eKind::Weapon);
  // Starting from Head shows that a failed parse still overwrites its output.
  eKind kind = eKind::Head;
  EXPECT_FALSE(Util::EnumParse("Sword", kind));
  EXPECT_EQ(kind, eKind::Weapon);
}

TEST(Cells, WritersRoundAndKeepTheForm) {
  using Extension::ToData;
  // As a float, 1.005 lies slightly below that value, so it rounds down to 1.
  EXPECT_EQ(ToData(Vec2(1.005f, 3), 2), "(1, 3)");
  EXPECT_EQ(ToData(Vec3(1, 2, 3), 2, false), "(1, 2)");
  // The small negative part rounds to 0 and must not keep its minus sign.
  EXPECT_EQ(ToData(Vec3(12.345f, -4.1f, -0.001f), 2), "(12.35, -4.1, 0)");
  EXPECT_EQ(ToData(0.00001f), "1E-05");
  // An exact half goes to the even digit, so 0.125 gives 0.12.
  EXPECT_EQ(ToData(0.125f, 2), "0.12");
  EXPECT_EQ(ToData(Rect{1, 2, 3, 4}), "(1, 2, 3, 4)");
  // An empty first item leaves no separator, but one in the middle does.
  EXPECT_EQ(ToData(std::vector<std::string>{"", "a", "", "b"}), "a&&b");
  // Half of 255 is 127.5, written as 80 in hexadecimal; the 2 is cut to FF.
  EXPECT_EQ(ToData(Color{1, 0.5f, 2, 1}), "#FF80FFFF");
  EXPECT_EQ(Extension::ToStringList(std::vector{eKind::Head, eKind::None}), (std::vector<std::string>{"Head", "None"}));
}

TEST(SecureConverter, ScramblingTwiceGivesTheValueBack) {
  using namespace SecureConverter;
  EXPECT_EQ(Secure(Secure(-7)), -7);
  EXPECT_LT(Secure(-7), 0);
  EXPECT_EQ(Secure(Secure(1.05)), 1.05);
  // Among all codes some turn a letter into half of a pair; it then stays as it is.
  const std::u16string text = u"Ложись 엎드려 \uFF21 01";
  for (int code = 0; code < 30000; code += 7) {
    const std::u16string scrambled = SecureString(text, code);
    // The length must stay the same, since the text is changed unit by unit.
    ASSERT_EQ(scrambled.size(), text.size());
    ASSERT_EQ(SecureString(scrambled, code), text) << code;
  }
}

TEST(SecureConverter, ScrambledTextsAreReadAndCompared) {
  for (const std::string_view text : {"", "38002", "엎드려"}) {
    const SecureText secure(text);
    EXPECT_EQ(secure(), text);
    EXPECT_TRUE(secure == text);
    // 3800 is the beginning of 38002, so a comparison that stops at the shorter text would fail
    // here.
    EXPECT_FALSE(secure == "3800");
  }
  EXPECT_EQ(SecureInt(12)(), 12);
  EXPECT_EQ(SecureInt()(), 0);
}

}  // namespace
