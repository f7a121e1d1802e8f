/*
 * Checks the layer under all tables: how one list of columns yields fields, parser and schema, and
 * what happens to faulty text, changed files and reloads. SampleInfo holds the columns, Sample
 * writes lines for it, and SampleTable packs those lines unchecked and loads them. The later tests
 * use real tables through Tables instead, and change the stored files before reloading.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "data/Accessor.h"
#include "data/DataParserChecker.h"
#include "data/enums/Items.h"
#include "data/weapons/MuzzleInfo.h"
#include "data/weapons/ShellInfo.h"
#include "tests/Logged.h"
#include "tests/data/Tables.h"

namespace {

struct MaterialColumns : Row {
  COLUMNS(To<"ItemInfo">, ItemID);
  // The # stands for the number of the group, so the columns are M1Back and M2Back, while its
  // neighbours take the longer prefix Material1 or Material2.
  COLUMN(Int, Back, "M#Back");
  NUMBERED(0, 1, float, Q, Rate);
};

// Every kind of column that the tables have.
struct SampleInfo : Row {
  KEY(Text, SampleID);
  COLUMNS(Int, Count, Order);
  COLUMNS(bool, IsOpen);
  COLUMNS(double, Time);
  COLUMNS(eItemType, ItemType);
  COLUMNS(Vec3, Location);
  COLUMNS(::Color, Color);
  COLUMNS(Lines, Words);
  COLUMNS(std::vector<float>, Rates);
  COLUMNS(std::vector<eItemType>, Types);
  COLUMNS(ListTo<"sound">, Sounds);
  NUMBERED(0, 2, Text, Grade, Name);
  NUMBERED(1, 2, MaterialColumns, Material);
};
using SampleInfoTable = DataParser<SampleInfo>;

// Lives outside the tests, so it must find the rows of whichever table is loaded when it is asked.
const RowIndex byOrder(&SampleInfo::Order);

// A table stored as it stands, to see what becomes of mistakes.
struct SampleTable : Tables {
  // The base makes and loads an empty folder first, so File already points there when the packed
  // text is written over it. Pack names a path such as Data/SampleInfo, and File wants just the
  // part after the slash. Each stream is a temporary that closes at the end of its statement, so
  // the text is complete before Load.
  explicit SampleTable(const std::string& lines) : Tables({}) {
    const auto stored = DataParserChecker::Pack({{"SampleInfo", lines}});
    for (const auto& [path, text] : stored) std::ofstream(File(path.substr(path.find('/') + 1))) << text;
    DataParserChecker::Load();
  }
};

// Takes the first cells of a line and fills up the rest from a valid one. "B|1.0" replaces two
// cells, so the line goes on with "2|true". The extra cell and the carriage return at the end must
// both be tolerated.
std::string Sample(const std::string& start, const std::string& more = "|more") {
  const std::string full =
      "A|1|2|true|1,000.5|Head|(1, 2, 3)|#FF0000|a\\nb|50%&2|Head&Body|x&y|g0|g1|g2|m1|3|0.5|0.25|m2|4|1|2";
  size_t rest = 0;
  // Moves past one cell of the full line for each bar, counting the one added after start.
  for (const char c : start + "|") rest = c == '|' ? full.find('|', rest) + 1 : rest;
  return start + "|" + full.substr(rest) + more + "\r\n";
}

TEST(TableTest, OneListGivesFieldsParserAndSchema) {
  std::vector<Column> columns;
  {
    // While the reader is in scope, making a row records its columns in the order of their
    // declaration. The braces end that before real rows are read.
    const CellReader reader("SampleInfo", &columns);
    SampleInfo();
  }
  std::string names;
  for (const Column& column : columns) names += column.Name + " ";
  EXPECT_EQ(names,
            "SampleID Count Order IsOpen Time ItemType Location Color Words Rates Types Sounds Grade0Name Grade1Name "
            "Grade2Name Material1ItemID M1Back Material1Q0Rate Material1Q1Rate Material2ItemID M2Back Material2Q0Rate "
            "Material2Q1Rate ");
  EXPECT_EQ(columns[5].Type().Names, &NamesOf(eItemType()));
  EXPECT_TRUE(columns[8].Lines);
  EXPECT_EQ(columns[11].To, "sound");
  // Twelve single columns and three grades come before this one, the ItemID of the first material.
  EXPECT_EQ(columns[15].To, "ItemInfo");

  const SampleTable stored(Sample("A") + Sample("B"));
  const SampleInfoTable table;
  ASSERT_EQ(table.Keys(), (std::vector<std::string>{"A", "B"}));
  const SampleInfo& row = *table.GetData("A");
  EXPECT_EQ(row.Count(), 1);
  EXPECT_TRUE(row.IsOpen);
  // The comma in "1,000.5" groups thousands and doesn't end the number.
  EXPECT_EQ(row.Time, 1000.5);
  EXPECT_EQ(row.ItemType, eItemType::Head);
  EXPECT_EQ(row.Location, Vec3(1, 2, 3));
  EXPECT_EQ(row.Color, Color::Hex(0xFF0000));
  EXPECT_EQ(row.Words, "a\nb");
  EXPECT_EQ(row.Rates, (std::vector{0.5f, 2.f}));
  EXPECT_EQ(row.Types, (std::vector{eItemType::Head, eItemType::Body}));
  EXPECT_EQ(row.Sounds, (std::vector<std::string>{"x", "y"}));
  EXPECT_EQ(row.GradeName(2), "g2");
  // Numbers past the declared range give a blank value, here and for Material[3] below.
  EXPECT_EQ(row.GradeName(3), "");
  EXPECT_EQ(row.Material[2].ItemID(), "m2");
  EXPECT_EQ(row.Material[1].Back(), 3);
  EXPECT_EQ(row.Material[1].QRate[1], 0.25f);
  EXPECT_EQ(row.Material[3].QRate[1], 0);

  ASSERT_EQ(byOrder[2].size(), 2u);
  EXPECT_EQ(byOrder[2][1], table.GetData("B"));
  EXPECT_TRUE(byOrder[1].empty());
}

TEST(TableTest, MistakesAreLoggedAndCostACellOrARow) {
  const struct {
    std::string Line, Error;
    int Rows;
  } cases[] = {
      {Sample("B"), "", 2},
      {Sample("A "), "", 2},
      {Sample("A"), "repeats a key", 1},
      {Sample(""), "no key", 1},
      {Sample("B|1.0"), "Count can't be \"1.0\"", 2},
      {Sample("B|1|2|1"), "IsOpen can't be \"1\"", 2},
      {Sample("B||||0|head"), "ItemType can't be \"head\"", 2},
      {Sample("B||||0||(1, 2)"), "Location can't be \"(1, 2)\"", 1},
      {Sample("B||||0||||||Head&Foot"), "Types can't be \"Head&Foot\"", 1},
      {"B|1|2\n", "the line ends before IsOpen", 1},
      {"\n", "the line ends before Count", 1},
  };
  for (const auto& c : cases) {
    const SampleTable stored(Sample("A") + c.Line);
    if (!c.Error.empty()) ExpectError("Data/SampleInfo, line 2: " + c.Error);
    EXPECT_EQ(SampleInfoTable().Total(), c.Rows) << c.Line;
  }
}

TEST(TableTest, OneChangedCharacterOrLostFileEmptiesThatTableOnly) {
  const Tables tables{{"ShellInfo", {"ShellID=A"}}, {"MuzzleInfo", {"MuzzleResource=m|Offset=4"}}};
  EXPECT_EQ(SHELL_INFO::Total(), 1);
  std::fstream file(Tables::File("ShellInfo"));
  const char first = static_cast<char>(file.get());
  // Writes a character that surely differs from the first one. The seek is also needed to switch
  // the stream from reading to writing, and closing it gets the change onto the disk before the
  // reload.
  file.seekp(0).put(first == 'A' ? 'B' : 'A');
  file.close();
  ExpectError("Data/ShellInfo isn't the table that was packed");
  Tables::Reload();
  EXPECT_EQ(SHELL_INFO::Total(), 0);
  EXPECT_EQ(SHELL_INFO::Get("A"), nullptr);
  EXPECT_EQ(MUZZLE_INFO::GetOffset("m"), 1);

  std::filesystem::remove(Tables::File("ShellInfo"));
  ExpectError("Data/ShellInfo is missing");
  Tables::Reload();
  EXPECT_EQ(SHELL_INFO::Total(), 0);
  EXPECT_EQ(MUZZLE_INFO::Total(), 1);
}

TEST(TableTest, RowsAndWhatWasMadeFromThemSurviveAReload) {
  // Made before the tables exist, so it can't look up the row until it is first called.
  static FromTables<const ShellInfo*> first([] { return SHELL_INFO::Get("A"); });
  const Tables tables{{"ShellInfo", {"ShellID=A|Scale=2"}}};
  const ShellInfo* const before = first();
  Tables::Reload();
  // The addresses are sure to differ because the old row is still alive; a freed one could have
  // its address used again. The last check reads through the old pointer for the same reason.
  EXPECT_NE(SHELL_INFO::Get("A"), before);
  EXPECT_EQ(first(), SHELL_INFO::Get("A"));
  EXPECT_EQ(before->Scale, 2);
}

}  // namespace
