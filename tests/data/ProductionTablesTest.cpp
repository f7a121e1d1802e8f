/*
 * Follows goods through the production, cooking and upgrade tables: what they cost, how many can
 * be made, in which order they are listed and what a facility's grade unlocks. The stock of items,
 * the facility's grade and the story are supplied by overridden hooks, and the rows by `Tables`.
 * Lists of rows are compared as one text of keys, so both content and order count.
 */
#include <gtest/gtest.h>

#include <limits>

#include "data/Hooks.h"
#include "data/production/BAUpgradeInfo.h"
#include "data/production/CookingInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/production/ProductionTypeInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

// Joins what the given member function returns for each row, with a space after each, so expected
// texts end in a space too.
template <class List, class Name>
std::string Names(const List& rows, Name name) {
  std::string names;
  for (const auto* row : rows) names += (row->*name)() + " ";
  return names;
}

TEST(ProductionTables, RecipesNeedMaterialsAndAFacility) {
  // No value stands for a facility that isn't there. Both are static so that the lambdas can read
  // them without a capture while the cases change them.
  static std::optional<int> grade;
  static eStoryStepState joined = eStoryStepState::None;
  const Override held(Hooks::TotalCount, [](std::string_view item) { return item == "1" ? 10 : item == "2" ? 5 : 0; });
  const Override facility(Hooks::NPCGrade, [](std::string_view, bool) { return grade; });
  const Override story(Hooks::StoryStepState, [](std::string_view) { return joined; });
  const Tables tables{
      {"ItemInfo", {"ItemID=1", "ItemID=2", "ItemID=3"}},
      {"ProductionTypeInfo", {"ProductTypeID=T|DisplayOrder=2", "ProductTypeID=U|DisplayOrder=1"}},
      {"ProductionInfo",
       {"ProductID=A|ProductTypeID=T|DisplayOrder=2|ProductItemID=X|Material1ItemID=1|Material1ItemCount=3"
        "|M1DisassembleCount=1|Material4ItemID=?|Material4ItemCount=99|Material5ItemID=2|Material5ItemCount=2",
        "ProductID=B|ProductTypeID=T|DisplayOrder=1|ProductItemID=X|ProductCondition=NPC",
        "ProductID=C|ProductTypeID=T|IsOnlyDisassemble=true|ProductItemID=Y", "ProductID=D|ProductTypeID=Consumables",
        "ProductID=E|ProductTypeID=T|DisplayOrder=1|ProductCondition=Upgrade2",
        "ProductID=F|Material1ItemID=3|Material1ItemCount=1", "ProductID=G|Material1ItemID=1"}}};
  const ProductionInfo& recipe = *PRODUCTION_INFO::Get("A");
  // Four times the recipe: 3 * 4 and 2 * 4. Material 4 has no item row and is left out.
  EXPECT_EQ(PRODUCTION_INFO::GetMaterials(recipe, false, 4), (ItemCounts{{"1", 12}, {"2", 8}}));
  // Taking apart uses its own counts, 1 * 4 = 4. Item 2 has none, yet stays in the list with 0.
  EXPECT_EQ(PRODUCTION_INFO::GetMaterials(recipe, true, 4), (ItemCounts{{"1", 4}, {"2", 0}}));
  // 10 / 3 gives 3 and 5 / 2 gives 2, so the scarcer material decides. A recipe without materials
  // has no limit.
  EXPECT_EQ(PRODUCTION_INFO::GetMakeCount(recipe), 2);
  EXPECT_EQ(PRODUCTION_INFO::GetMakeCount(*PRODUCTION_INFO::Get("B")), std::numeric_limits<int>::max());

  EXPECT_EQ(Names(PRODUCTION_TYPE_INFO::GetList(), &ProductionTypeInfo::Key), "U T ");
  // C can only be taken apart and isn't listed. B and E tie and keep the order of their rows,
  // before A.
  EXPECT_EQ(Names(PRODUCTION_INFO::GetByType("T"), &ProductionInfo::Key), "B E A ");
  // A and B both make X; the first row is taken.
  EXPECT_EQ(PRODUCTION_INFO::GetDisassemble("X"), &recipe);
  EXPECT_EQ(PRODUCTION_INFO::GetDisassemble("Y")->ProductID(), "C");

  // B needs a facility, and at grade 1 also a story step that has ended; at grade 3 it is made
  // without one. E's Upgrade2 is met by grade 3 but not by 1. F is never made, as none of item 3
  // is held. The list keeps the order of the rows, not the display order.
  const struct {
    std::optional<int> Grade;
    eStoryStepState Joined;
    std::string_view Makes;
  } cases[] = {{{}, eStoryStepState::End, "A "},
               {1, eStoryStepState::Start, "A "},
               {1, eStoryStepState::End, "A B "},
               {3, eStoryStepState::None, "A B E "}};
  for (const auto& c : cases) {
    grade = c.Grade, joined = c.Joined;
    EXPECT_EQ(Names(PRODUCTION_INFO::GetMakeProductList(), &ProductionInfo::Key), c.Makes);
  }
}

TEST(ProductionTables, DishesGetBetterWithTheFacility) {
  const Override held(Hooks::TotalCount, [](std::string_view item) { return item == "1" ? 10 : 0; });
  const Tables tables{
      {"ItemInfo", {"ItemID=1", "ItemID=2"}},
      {"CookingInfo",
       {"CookingID=A|DisplayOrder=3|CookingCondition=1|HighCondition=2|HighestCondition=4|Material4ItemID=1"
        "|Material4ItemCount=4",
        "CookingID=B|DisplayOrder=1|CookingCondition=3|Material1ItemID=1|Material1ItemCount=1",
        "CookingID=C|DisplayOrder=1|Material1ItemID=2|Material1ItemCount=1"}}};
  const CookingInfo& dish = *COOKING_INFO::Get("A");
  EXPECT_EQ(Names(COOKING_INFO::GetList(), &CookingInfo::Key), "B C A ");
  EXPECT_EQ(COOKING_INFO::GetMakeCount(dish), 2);
  // The number is a grade, and the answer counts dishes. A opens at grade 1 and B at 3, while C
  // lacks its material at each grade.
  EXPECT_EQ(COOKING_INFO::GetMakeCount(2), 1);
  EXPECT_EQ(COOKING_INFO::GetMakeCount(3), 2);
  std::string qualities;
  for (int grade = 1; grade <= 5; ++grade) qualities += std::to_string(COOKING_INFO::GetQuality(dish, grade));
  // Quality rises at grades 2 and 4 and holds in between, one digit for each grade from 1 to 5.
  EXPECT_EQ(qualities, "01122");
}

TEST(ProductionTables, UpgradesHaveLevels) {
  const Tables tables{{"ItemInfo", {"ItemID=1"}},
                      {"TextData", {"Index=TXT_DMG|Eng=Damage"}},
                      {"AbilityInfo", {"OptionType=Damage|Name=TXT_DMG|ValueFormat={0:+0;-0}|ValueRate=1"}},
                      {"BAUpgradeInfo",
                       {"BAUpgradeID=A|UpgradeNum=1|UpgradeMAX=2",
                        "BAUpgradeID=A|UpgradeNum=2|UpgradeMAX=2|Option1Type=Damage|Option1Value=2|Option3Type=Damage"
                        "|Option3Value=3|Material5ID=1|Material5Count=7"}}};
  const BAUpgradeInfo* const top = BA_UPGRADE_INFO::Get("A", 2, false);
  ASSERT_TRUE(top);
  // With true, a level out of range moves to the nearest one, 5 to 2 and 0 to 1; with false it
  // finds nothing.
  EXPECT_EQ(BA_UPGRADE_INFO::Get("A", 5, true), top);
  EXPECT_EQ(BA_UPGRADE_INFO::Get("A", 5, false), nullptr);
  EXPECT_EQ(BA_UPGRADE_INFO::Get("A", 0, true)->UpgradeNum(), 1);
  EXPECT_EQ(BA_UPGRADE_INFO::Get("A", 0, false), nullptr);
  EXPECT_EQ(BA_UPGRADE_INFO::GetMax("A"), 2);
  EXPECT_EQ(BA_UPGRADE_INFO::GetMax("B"), 0);
  // Options of the same type add up, 2 + 3 = 5, but the text below keeps a line for each.
  EXPECT_EQ(BA_UPGRADE_INFO::GetValue<float>(top, eOptionType::Damage), 5);
  EXPECT_EQ(BA_UPGRADE_INFO::GetOptionString(top), "Damage +2\nDamage +3");
  EXPECT_EQ(BA_UPGRADE_INFO::GetMaterials(*top, false), (ItemCounts{{"1", 7}}));
  EXPECT_TRUE(BA_UPGRADE_INFO::GetMaterials(*top, true).empty());
}

}  // namespace
