/*
 * Checks how the squad's tables answer lookups, using a few made-up rows for each test. A test
 * first builds a Tables object, which packs the rows and reloads the data, and then asks the
 * static lookups of the table classes, so rows are fetched after that object exists. Where an
 * answer depends on the state of the game or on a remembered value, an Override stands in for it.
 */
#include <gtest/gtest.h>

#include "data/Hooks.h"
#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/CharInfo.h"
#include "data/squad/CharLvInfo.h"
#include "data/squad/CharSubInfo.h"
#include "data/squad/FormationInfo.h"
#include "data/squad/SkillInfo.h"
#include "data/squad/SkillTreeInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

using enum eOptionType;

TEST(SquadTables, CharactersAreLockedUntilEarned) {
  const Tables tables{
      {"TextData", {"Index=TXT_VOSS|Eng=Voss"}},
      {"CharInfo",
       {"CharID=1|Name=TXT_VOSS|Health=300", "CharID=2|UnlockType=StoryStepEnd|UnlockValue=All",
        "CharID=3|UnlockType=StoryStepEnd|UnlockValue=M1", "CharID=4|UnlockType=ShopItem|UnlockValue=S1",
        "CharID=5|UnlockType=StoryStepEnd|UnlockValue=M2"}},
      {"CharSubInfo", {"CharID=1|Skin=coat"}}};
  // Joins the IDs in the order GetLocked returns them, so one comparison checks both the choice
  // and the order.
  const auto locked = [] {
    std::string ids;
    for (const CharInfo* row : CHAR_INFO::GetLocked()) ids += row->CharID();
    return ids;
  };
  // Character 1 has no UnlockType and 2 has the value All, so neither counts as locked even before
  // any progress.
  EXPECT_EQ(locked(), "345");
  // With step M1 ended and item S1 bought, 3 and 4 drop out. Character 5 waits for M2, which this
  // hook reports as merely started.
  const Override step(Hooks::StoryStepState,
                      [](std::string_view id) { return id == "M1" ? eStoryStepState::End : eStoryStepState::Start; });
  const Override shop(Hooks::HasBuyedShopItem, [](std::string_view id) { return id == "S1"; });
  EXPECT_EQ(locked(), "5");

  EXPECT_EQ(CHAR_INFO::GetName("1"), "Voss");
  EXPECT_EQ(CHAR_INFO::GetHP("1"), 300);
  EXPECT_EQ(CHAR_INFO::GetHP("9"), 0);
  EXPECT_EQ(CHAR_INFO::GetSub(*CHAR_INFO::Get("1"))->Skin(), "coat");
  EXPECT_EQ(CHAR_INFO::GetSub(*CHAR_INFO::Get("2")), nullptr);
  EXPECT_EQ(CHAR_INFO::GetAllCharIDs().size(), 5u);
}

TEST(SquadTables, LevelsNeedExperience) {
  const Tables tables{{"CharLvInfo", {"CharLv=1|Exp=100", "CharLv=60|Exp=9", "CharLv=2|Exp=200"}}};
  // LastLevel starts out empty here, because the checks below depend on whether it has been worked
  // out yet.
  const Override last(CHAR_LV_INFO::LastLevel, std::nullopt);
  // The need is the level's Exp less what is already there: 100 - 30 = 70. It isn't held at zero,
  // so 130 gives -30.
  EXPECT_EQ(CHAR_LV_INFO::GetNeedExp(1, 30), 70);
  EXPECT_EQ(CHAR_LV_INFO::GetNeedExp(1, 130), -30);
  EXPECT_EQ(CHAR_LV_INFO::GetMaxExp(2), 200);
  EXPECT_EQ(CHAR_LV_INFO::GetMaxExp(61), 0);
  // The order of these four checks matters. MAX_LEVEL answers 50 while the last level is unknown,
  // and 60 once Get with true has looked at the rows. The highest level stands in the middle row,
  // so taking the last row would give 2.
  EXPECT_EQ(CHAR_LV_INFO::MAX_LEVEL(), 50);
  EXPECT_EQ(CHAR_LV_INFO::Get(61, true)->CharLv(), 60);
  // Levels past the end fall back to the last one, but a gap below it doesn't: 3 has no row and
  // gives null.
  EXPECT_EQ(CHAR_LV_INFO::Get(3, true), nullptr);
  EXPECT_EQ(CHAR_LV_INFO::MAX_LEVEL(), 60);
}

TEST(SquadTables, FormationsPlaceAndHelpTheSquad) {
  const Tables tables{{"FormationInfo",
                       {"FormationID=A|SquadM1Position=(1, 2, 0)|SquadM3Position_G=(3, 4, 0)|Dron1Position_G=(5, 6, 0)"
                        "|Dron2Position=(7, 8, 0)|SquadM2UIPos=(9, 10, 0)"
                        "|Option1Target=Leader|Option1Type=Damage|Option1Value=1"
                        "|Option2Target=All|Option2Type=Damage|Option2Value=2"
                        "|Option3Target=Follower|Option3Type=Control|Option3Value=4|Option4Value=8",
                        "FormationID=B|FormationType=CP"}}};
  const FormationInfo& data = *FORMATION_INFO::Get("A");
  // Slot 1 has no place of its own, slots 2 to 4 read SquadM1 to SquadM3, and 5 and 6 read the two
  // drones. The _G columns answer for a Goliath alone: slot 2 has just the plain column, so its
  // Goliath place stays at zero.
  const struct {
    int Slot;
    bool IsGoliath;
    Vec2 Pos;
  } places[] = {{1, false, {}}, {2, false, {1, 2}}, {2, true, {}},      {4, true, {3, 4}},
                {5, false, {}}, {5, true, {5, 6}},  {6, false, {7, 8}}, {7, false, {}}};
  for (const auto& p : places) EXPECT_EQ(FORMATION_INFO::GetPos(data, p.Slot, p.IsGoliath), p.Pos) << p.Slot;
  EXPECT_EQ(FORMATION_INFO::GetUIPos(data, 3), Vec2(9, 10));
  EXPECT_EQ(FORMATION_INFO::GetUIPos(data, 5), Vec2());

  // The last argument asks for the leader. The leader gets Option1 and the option for All, 1 + 2 =
  // 3, while a follower gets the 2 for All.
  EXPECT_EQ(FORMATION_INFO::GetValue(&data, Damage, true), 3);
  EXPECT_EQ(FORMATION_INFO::GetValue(&data, Damage, false), 2);
  EXPECT_EQ(FORMATION_INFO::GetValue(&data, Control, true), 0);
  // Option4 has a value but no type. Asking for None must not pick up its 8.
  EXPECT_EQ(FORMATION_INFO::GetValue(&data, None, true), 0);
  EXPECT_EQ(FORMATION_INFO::GetValue(nullptr, Damage, true), 0);
  // A follower has the All and Follower options; the one without a type isn't listed.
  EXPECT_EQ(FORMATION_INFO::GetOptions(&data, false).size(), 2u);
  EXPECT_EQ(FORMATION_INFO::GetList(eFormationType::CP), std::vector{FORMATION_INFO::Get("B")});
}

TEST(SquadTables, SkillsWorkUnderTheirCondition) {
  const Tables tables{
      {"TextData",
       {"Index=TXT_SKILL_ACTIVE_CONDITION|Eng=With {0}", "Index=TXT_ITEMSUBTYPE_SHIELD|Eng=Shield",
        "Index=TXT_SKILL_NIGHTCOMBAT|Eng=Night", "Index=TXT_DMG|Eng=Damage", "Index=TXT_AIM|Eng=Control"}},
      {"AbilityInfo",
       {"OptionType=Damage|Name=TXT_DMG|ValueFormat={0:+0;-0}|ValueRate=1",
        "OptionType=Control|Name=TXT_AIM|ValueFormat={0:+0;-0}%|ValueRate=100"}},
      {"SkillInfo",
       {"SkillID=Any|SkillMaxLv=3|IsGoliathActive=true|Option1Type=Damage|Option1Value=1&2&3|Option2Type=Control"
        "|Option2Value=10%&20%|Option4Type=Damage|Option4Value=&5",
        "SkillID=Shield|ActiveCondition=Shield|Option3Type=Damage|Option3Value=4",
        "SkillID=Night|ActiveCondition=Night|Option1Type=Damage|Option1Value=4"}}};
  using Condition = eActiveCondition;
  // Level picks from the & list counting from 1, so levels 0 and 4 of a three-value list give 0.
  // ConditionOnly drops a skill whose own condition differs from the active one: Any counts under
  // AR without it, and gives 0 with it. Shield needs its condition either way, and gives 0 for a
  // Goliath because its row lacks IsGoliathActive.
  const struct {
    std::string_view ID;
    int Level;
    Condition Active;
    bool ConditionOnly, UseGoliath;
    float Damage;
  } cases[] = {{"Any", 1, Condition::None, true, true, 1},      {"Any", 2, Condition::AR, false, false, 2},
               {"Any", 2, Condition::AR, true, false, 0},       {"Any", 0, Condition::None, false, false, 0},
               {"Any", 4, Condition::None, false, false, 0},    {"Shield", 1, Condition::Shield, true, false, 4},
               {"Shield", 1, Condition::None, false, false, 0}, {"Shield", 1, Condition::Shield, false, true, 0}};
  for (const auto& c : cases) {
    const SkillInfo* const data = SKILL_INFO::Get(c.ID);
    EXPECT_EQ(SKILL_INFO::GetValue(data, Damage, c.Level, c.Active, c.ConditionOnly, c.UseGoliath), c.Damage)
        << c.ID << " " << c.Level << " under " << NameOf(c.Active);
  }
  const SkillInfo* const any = SKILL_INFO::Get("Any");
  // This overload takes the option's number and then the level: option 2 at level 2 is 20%, read
  // as 0.2. Option 5 doesn't exist and gives 0.
  EXPECT_FLOAT_EQ(SKILL_INFO::GetValue(*any, 2, 2), 0.2f);
  EXPECT_EQ(SKILL_INFO::GetValue(*any, 5, 1), 0);
  EXPECT_TRUE(SKILL_INFO::GetOptions(any, 1, Condition::SR, true, false).empty());
  EXPECT_EQ(SKILL_INFO::GetMaxLevel("Any"), 3);

  // ValueRate scales the number before it is formatted, so 10% is kept as 0.1 and shown as 0.1 *
  // 100 = 10. The first place in Option4's list is blank, which shows as +0.
  EXPECT_EQ(SKILL_INFO::GetDesc(*any, 1), "Damage +1\nControl +10%\nDamage +0");
  // Shield's name is put into the general condition text, while Night has a whole text of its own
  // and so lacks the "With".
  EXPECT_EQ(SKILL_INFO::GetDesc(*SKILL_INFO::Get("Shield"), 1), "<With Shield>\nDamage +4");
  EXPECT_EQ(SKILL_INFO::GetDesc(*SKILL_INFO::Get("Night"), 1), "<Night>\nDamage +4");
}

TEST(SquadTables, SkillsAreFoundByPlaceAndName) {
  const Tables tables{{"SkillTreeInfo",
                       {"SkillTreeID=T|TreeNum=1|StepNum=1|SkillID=S1", "SkillTreeID=T|TreeNum=1|StepNum=2|SkillID=S2",
                        "SkillTreeID=U|TreeNum=1|StepNum=2", "SkillTreeID=T|TreeNum=1|StepNum=2|SkillID=S3"}},
                      {"ActiveSkillInfo", {"ActiveSkillID=AS20004", "ActiveSkillID=Whistle"}}};
  EXPECT_EQ(SKILL_TREE_INFO::Get("T").size(), 3u);
  // Two rows share tree T, number 1 and step 2, and the earlier one, S2, is returned.
  EXPECT_EQ(SKILL_TREE_INFO::Get("T", 1, 2)->SkillID(), "S2");
  EXPECT_EQ(SKILL_TREE_INFO::Get("T", 2, 1), nullptr);
  EXPECT_EQ(ACTIVE_SKILL_INFO::GetActiveSkillType(*ACTIVE_SKILL_INFO::Get("AS20004")), eActiveSkillType::AS20004);
  // An ID that matches no member of the enum gives None.
  EXPECT_EQ(ACTIVE_SKILL_INFO::GetActiveSkillType(*ACTIVE_SKILL_INFO::Get("Whistle")), eActiveSkillType::None);
}

}  // namespace
