/*
 * Checks how enumerations, structs and curves are described at run time and read from text. The
 * enumeration and the two structs declare themselves through macros, and the tests then reach
 * names, values and fields through the resulting descriptions. A text that does not fit must be
 * refused and must leave the old value alone.
 */
#include <gtest/gtest.h>

#include "engine/base/Curve.h"
#include "engine/base/Math.h"
#include "engine/base/ValueType.h"

namespace {

ENUMERATION(eGrade, None, Common, Rare = 5, Elite, Best = Elite)

struct Part {
  Vec2 At;
  eGrade Grade = eGrade::Common;
  FIELDS(At, Grade)
};

struct Whole : Part {
  std::string Name = "none";
  std::vector<int> Counts{1, 2};
  Color Paint;
  float Rate = 0.1f;
  FIELDS_AFTER(Part, Name, Counts, Paint, Rate)
};

TEST(ValueType, EnumerationsKnowTheirMembers) {
  EXPECT_EQ(NameOf(eGrade::Rare), "Rare");
  // Best and Elite share the value 6, and the name declared first wins; read as text, both names
  // work.
  EXPECT_EQ(NameOf(eGrade::Best), "Elite");
  EXPECT_EQ(ValueOf<eGrade>("Best"), eGrade::Elite);
  EXPECT_EQ(ValueOf<eGrade>("rare"), std::nullopt);
  // Members are counted by their place in the declaration, so Rare is at 2 although its value is
  // 5.
  EXPECT_EQ(NamesOf(eGrade{}).Members()[2].Name, "Rare");
}

TEST(ValueType, FieldsAreFoundInOrderAndReadFromText) {
  const ValueType& type = TypeOf<Whole>();
  std::string names;
  for (const Field& f : type.Fields) names += std::string(f.Name) + " ";
  EXPECT_EQ(names, "At Grade Name Counts Paint Rate ");

  Whole w;
  const struct {
    std::string_view Field, Text;
    bool Fits;
  } cases[] = {{"At", "1.5, -2", true}, {"At", "1.5", false},      {"Grade", "Rare", true},
               {"Grade", "Raw", false}, {"Counts", "3,4,5", true}, {"Paint", "#FF0080", true},
               {"Paint", "red", false}, {"Rate", "1e-3x", false}};
  // The cases share one object: "Raw" is refused after "Rare" was read, and Grade is still Rare
  // below.
  for (const auto& c : cases)
    EXPECT_EQ(ValueFromText(type.Find(c.Field)->Type(), c.Text, type.Find(c.Field)->In(&w)), c.Fits) << c.Text;
  EXPECT_EQ(w.At, Vec2(1.5f, -2));
  EXPECT_EQ(w.Grade, eGrade::Rare);
  EXPECT_EQ(w.Counts, (std::vector{3, 4, 5}));
  EXPECT_EQ(w.Paint.ToText(), "#FF0080");
  EXPECT_EQ(w.Rate, 0.1f);
  EXPECT_EQ(ValueToText(TypeOf<float>(), &w.Rate), "0.1");
}

TEST(ValueType, CurvesRunThroughTheirKeys) {
  Curve c;
  EXPECT_EQ(c.At(1), 0);
  ASSERT_TRUE(Curve::FromText("0 1, 1 3, 3 3", c));
  EXPECT_EQ(c.At(-1), 1);
  EXPECT_EQ(c.At(1), 3);
  // Halfway between the values 1 and 3 a straight line would give 2; the bound leaves room for a
  // bent one.
  EXPECT_GT(c.At(0.5f), 1.5f);
  EXPECT_EQ(c.Duration(), 3);
  // Keys must not run backwards in time, and a refused text leaves the three old keys.
  EXPECT_FALSE(Curve::FromText("1 0, 0 0", c));
  EXPECT_EQ(c.Keys.size(), 3u);
}

}  // namespace
