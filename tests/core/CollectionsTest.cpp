/*
 * Checks the helpers for dictionaries, lists and enumerations, above all at their edges: missing
 * keys, indexes out of range, crossed limits and values without a match. In most of these cases
 * the helpers answer with a default value instead of failing.
 */
#include <gtest/gtest.h>

#include <unordered_map>

#include "core/util/Collections.h"

namespace {

ENUMERATION(eSide, Left = 2, Right = -1, Back = 7)
ENUMERATION(eSex, Male, Female, Neither)

TEST(Collections, DictionariesReplaceAndDefault) {
  std::unordered_map<std::string, float> dic;
  Extension::Set(dic, "a", 1);
  Extension::Set(dic, "a", 2);
  EXPECT_EQ(dic.size(), 1u);
  EXPECT_EQ(Extension::Get(dic, "a"), 2);
  EXPECT_EQ(Extension::Get(dic, "b"), 0);
  // Reading a missing key must not insert it, as operator[] would.
  EXPECT_EQ(dic.size(), 1u);

  const Util::UntypedDictionary untyped{{std::string("data"), std::string("x")}, {std::string("none"), {}}};
  EXPECT_EQ((Util::ConvertDic<std::string, std::string>(untyped)),
            (std::map<std::string, std::string>{{"data", "x"}, {"none", ""}}));
  // An empty value turns into a default one, but a value of another type throws.
  EXPECT_THROW((Util::ConvertDic<std::string, int>(untyped)), std::bad_any_cast);
}

TEST(Collections, ListsAreReadWithinTheirBounds) {
  std::vector<int> list{4, 5, 6};
  Extension::AddConfirm(list, 5);
  // The 5 is already there and isn't added again; the 7 is new.
  Extension::AddConfirm(list, 7);
  EXPECT_EQ(list, (std::vector{4, 5, 6, 7}));
  Extension::Swap(list, 0, 3);
  EXPECT_EQ(Extension::GetAt(list, 3), 4);
  EXPECT_EQ(Extension::GetAt(list, 4), 0);
  EXPECT_EQ(Util::GetAt(list, -1), 0);
  EXPECT_EQ(Util::ConfirmArray(std::vector<std::string>(), 0), "");
  EXPECT_FALSE(Extension::CheckDifferent({1, 2}, std::vector{1, 2, 3}));
  EXPECT_TRUE(Extension::CheckDifferent({1, 3}, std::vector{1, 2, 3}));
  // This form stores the new value and returns the old one, the 7 that the swap above brought to
  // the front.
  EXPECT_EQ(Extension::Swap(1, list[0]), 7);
  EXPECT_EQ(list[0], 1);
  // When the limits are crossed, the lower one wins.
  EXPECT_EQ(Extension::Clamp(5, 6, 4), 6);
  EXPECT_EQ(Extension::Clamp(5.5f, 0, 5), 5);
}

TEST(Collections, EnumerationsAndGenders) {
  // The order is by value, -1, 2, 7, not by declaration.
  EXPECT_EQ(Util::GetEnumArray<eSide>(), (std::vector{eSide::Right, eSide::Left, eSide::Back}));
  EXPECT_EQ(Util::ToStringByArray(std::vector{0.5f, 2.f}), (std::vector<std::string>{"0.5", "2"}));
  EXPECT_EQ(Util::GetGenderValue(eSex::Male, "m", "f"), std::string("m"));
  EXPECT_EQ(Util::GetGenderValue(eSex::Female, 1, 2), 2);
  EXPECT_EQ(Util::GetGenderValue(eSex::Neither, 1, 2), 0);
}

}  // namespace
