/*
 * Checks the item tables and what is computed from them: names and descriptions, option sums,
 * upgrade steps, materials, buffs, and random rewards and qualities. Small tables at the top are
 * loaded by the fixture, and some tests load further rows of their own. Descriptions join several
 * tables: an item's options are formatted by the ability rows, its buff names the option behind a
 * percentage, and the words come from the text rows. Random results are counted over many draws
 * from a fixed seed and compared as shares.
 */
#include <gtest/gtest.h>

#include <map>

#include "core/Hooks.h"
#include "data/RewardItemData.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/items/QualityRandInfo.h"
#include "data/items/RandItemInfo.h"
#include "data/stats/AbilityInfo.h"
#include "data/stats/BuffInfo.h"
#include "engine/base/Random.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

// In the text of Bar, {0} is the recovery time, {1} the health, {2} the debuff's duration and {3}
// the buff's value. TXT_QUALITY_0 has no row on purpose of the checks below, which then show its
// key.
const Tables::Content::value_type texts{
    "TextData",
    {"Index=Vest|Eng=Vest", "Index=Bar|Eng=Heals {1} in {0} s. {3}% for {2} s.", "Index=Kept|Eng=Kept dry.",
     "Index=TXT_QUALITY_FORMAT|Eng={0} {1}", "Index=TXT_QUALITY_1|Eng=Fine", "Index=TXT_QUALITY_2|Eng=Superb",
     "Index=TXT_PRODUCT_QUALITY_RATE|Eng=Quality", "Index=TXT_SHIELD_BLOCK_RATE|Eng=Blocks",
     "Index=TXT_ACTIVE_LIGHT|Eng=Lights the way", "Index=Health|Eng=Health", "Index=Range|Eng=Range"}};
// The format has one part for positive and one for negative numbers, and ValueRate is applied
// first: 0.05 * 100 shows as "+5%". The form without a sign is for values inside a sentence, as in
// the text of Bar.
const Tables::Content::value_type abilities{
    "AbilityInfo",
    {"OptionType=Health|Name=Health|ValueFormat={0:+0.##;-0.##}%|ValueFormatNoneSign={0:0.##}%|ValueRate=100",
     "OptionType=Range|Name=Range|ValueFormat={0:+0;-0}|ValueRate=1|IsGoliathActive=true"}};

// An item that holds everything the rules look at, at each quality.
const Tables::Content::value_type items{
    "ItemInfo",
    {"ItemID=V|Name=Vest|ItemType=Armor|ItemSubType=Armor|ItemGrade=3|CanItemUpgrade=true|ItemUpgradeID=U|"
     "Option1Type=Health|Option1Q0Value=0.05|Option1Q1Value=0.1|Option1Q2Value=0.125|"
     "Option3Type=Range|Option3Q0Value=7|Option6Type=Health|Option6Q1Value=-0.5",
     "ItemID=F|Description=Bar|ItemType=Recovery|ItemSubType=Food|RecoveryHP=10|RecoveryQ1HP=20|RecoveryTime=5|"
     "BuffID=B|BuffValue1=0.028|BuffQ1Value1=0.07|DeBuffDuration=12.5",
     "ItemID=S|Description=Kept|ItemType=Shield|ItemSubType=Shield|ShieldQ0BlockRate=0.255|ShieldQ1BlockRate=0.3",
     "ItemID=L|ItemType=TuningParts|ItemSubType=Light|Option1Type=Range|Option1Q0Value=2",
     "ItemID=38002|ItemType=TuningParts|ItemSubType=Bullet", "ItemID=38004|ItemType=TuningParts|ItemSubType=Bullet",
     "ItemID=51001|ItemType=Material", "ItemID=53000|ItemType=Material", "ItemID=70001|ItemType=ETC",
     "ItemID=M|ItemType=Material", "ItemID=51500|ItemType=None", "ItemID=K|ItemType=CharSkin"}};
// The rows are out of order and step 2 of U is absent, so lookups cannot rely on row positions.
// Step 1 names material M twice and one item that does not exist.
const Tables::Content::value_type upgrades{
    "ItemUpgradeInfo",
    {"ItemUpgradeID=U|UpgradeNum=3",
     "ItemUpgradeID=U|UpgradeNum=1|Option1Type=Health|Option1Value=0.01|Option1Q1Value=0.02|"
     "Option2Type=Health|Option2Value=0.1|Option2Q1Value=0.2|Material1ID=M|Material1Count=3|Material1DisCount=1|"
     "Material2ID=gone|Material2Count=9|Material3ID=51001|Material3Count=2|Material4ID=M|Material4Count=4",
     "ItemUpgradeID=other|UpgradeNum=2"}};

struct ItemTables : testing::Test {
  const Tables Loaded{texts, abilities, items, upgrades, {"BuffInfo", {"BuffID=B|Option1Type=Health"}}};
};

TEST_F(ItemTables, ItemsAreNamedAndDescribedAsTheyAre) {
  // Quality 0 adds no word, and neither does a quality or upgrade out of range, such as 3 and -1;
  // the plain name is left.
  const struct {
    int Quality, Upgrade;
    bool Color;
    std::string_view Name;
  } names[] = {{0, 0, false, "Vest"},
               {2, 3, false, "+3 Superb Vest"},
               {1, 0, true, "<color=#00B0F0FF>Fine Vest</color>"},
               {3, -1, false, "Vest"}};
  for (const auto& c : names) EXPECT_EQ(ITEM_INFO::GetName("V", c.Quality, c.Upgrade, c.Color), c.Name);
  EXPECT_EQ(ITEM_INFO::GetName("gone", 2, 1, true), "");

  // At quality 1 and upgrade 1 the step's options come first, in colour: 0.02 and 0.2 give +2% and
  // +20%. Then come the vest's own: 0.1 gives +10%, Range has no value at this quality and shows
  // +0, and -0.5 gives -50%. Options of the same type keep separate lines. For F, the buff value
  // 0.028 becomes 2.8% through the Health row.
  const struct {
    std::string_view ID;
    int Quality, Upgrade;
    std::string_view Text;
  } texts[] = {{"V", 0, 0, "Health +5%\nRange +7\nHealth +0%"},
               {"V", 1, 1,
                "<color=#FFFF70FF>Health +2%</color>\n<color=#FFFF70FF>Health +20%</color>\n"
                "Health +10%\nRange +0\nHealth -50%"},
               {"F", 0, 0, "Heals 10 in 5 s. 2.8% for 12.5 s."},
               {"F", 1, 0, "Heals 20 in 5 s. 7% for 12.5 s."},
               {"S", 0, 0, "Kept dry.\nBlocks 25.5%"},
               {"L", 0, 0, "Range +2\nLights the way"}};
  for (const auto& c : texts)
    EXPECT_EQ(ITEM_INFO::GetDesc(*ITEM_INFO::Get(c.ID), c.Quality, c.Upgrade), c.Text) << c.ID << " " << c.Quality;
}

TEST_F(ItemTables, OptionsAddUpAtTheirQuality) {
  const ItemInfo* const vest = ITEM_INFO::Get("V");
  // Options of one type are added: 0.1 - 0.5 = -0.4.
  EXPECT_FLOAT_EQ(ITEM_INFO::GetValue(vest, eOptionType::Health, 1), -0.4f);
  EXPECT_EQ(ITEM_INFO::GetValue<int>(vest, eOptionType::Range, 0), 7);
  EXPECT_EQ(ITEM_INFO::GetValue(vest, eOptionType::Health, 3), 0);
  // Options are numbered from 1 to 6, and a number past them gives 0.
  EXPECT_EQ(ITEM_INFO::GetValue(*vest, 7, 0), 0);
  EXPECT_EQ(ITEM_INFO::GetOptions(*vest, 0, 2).size(), 3u);  // there is no second level
  EXPECT_EQ(ITEM_INFO::GetBuffValue(*ITEM_INFO::Get("F"), 1, 1), 0.07f);
  EXPECT_EQ(ITEM_INFO::GetRecoveryHP(*ITEM_INFO::Get("F"), -1), 0);

  const ItemUpgradeInfo* step;
  EXPECT_FALSE(ITEM_UPGRADE_INFO::TryGet("U", 0, step));
  // Asserted, as step is not set before a call succeeds and is followed below.
  ASSERT_TRUE(ITEM_UPGRADE_INFO::TryGet("U", 1, step));
  // At quality 1 the sum is 0.02 + 0.2 = 0.22. A quality the step does not know falls back to the
  // base values, 0.01 + 0.1 = 0.11, unlike an item's own options, which give 0.
  EXPECT_FLOAT_EQ(ITEM_UPGRADE_INFO::GetOptionDic(*step, 1)[eOptionType::Health], 0.22f);
  EXPECT_FLOAT_EQ(ITEM_UPGRADE_INFO::GetValue(step, eOptionType::Health, 3), 0.11f);
  // A material named twice keeps the later count, 4 and not 3 + 4, but its first place in the
  // list. The item without a row is left out.
  EXPECT_EQ(ITEM_UPGRADE_INFO::GetMaterials(*step, false), (ItemCounts{{"M", 4}, {"51001", 2}}));
  // Material 4 has no discounted count, so its 0 replaces the 1 of material 1 for the same M.
  EXPECT_EQ(ITEM_UPGRADE_INFO::GetMaterials(*step, true), (ItemCounts{{"M", 0}, {"51001", 0}}));
  // Steps come back sorted by number, although step 3 stands first in the table.
  EXPECT_EQ(ITEM_UPGRADE_INFO::Get("U").front(), step);
  // The highest number counts, not the number of rows: there are two rows for U.
  EXPECT_EQ(ITEM_UPGRADE_INFO::GetMax("U"), 3);
  EXPECT_EQ(ITEM_UPGRADE_INFO::GetMax("gone"), 0);
}

TEST_F(ItemTables, KindsOfItemsAreToldApart) {
  std::string buzz;
  for (const ItemInfo& item : ITEM_INFO::Rows())
    if (ITEM_INFO::IsGatheringVibration(item.ItemID())) buzz += item.ItemID() + " ";
  // The type alone does not decide: 51001 and 53000 are both materials, and 51500 counts although
  // its type is None. The ids follow the order of the rows.
  EXPECT_EQ(buzz, "V S L 51001 70001 51500 ");

  const ITEM_INFO::List& bullets = ITEM_INFO::GetAllBullets();
  // The id between the two has no row and leaves a null in its place, so users of the list must
  // check its entries.
  EXPECT_EQ(bullets, (ITEM_INFO::List{ITEM_INFO::Get("38002"), nullptr, ITEM_INFO::Get("38004")}));
  // Both calls hand out the same list by reference, not a copy.
  EXPECT_EQ(&bullets, &ITEM_INFO::GetAllBullets());
  const ITEM_INFO::List owned{ITEM_INFO::Get("V"), ITEM_INFO::Get("M")};
  const std::string_view both[] = {"M", "V"}, more[] = {"M", "F"};
  // All the wanted ids must be owned, in whatever order; asking for none gives false.
  EXPECT_TRUE(ITEM_INFO::HasItem(owned, both));
  EXPECT_FALSE(ITEM_INFO::HasItem(owned, more));
  EXPECT_FALSE(ITEM_INFO::HasItem(owned, {}));
}

TEST_F(ItemTables, OptionTextsFollowTheLanguage) {
  const Override language(Hooks::Language, [] { return eLanguage::VNM; });
  // 0.125 * 100 is 12.5, written with the decimal comma of Vietnamese.
  EXPECT_EQ(ABILITY_INFO::ToString(eOptionType::Health, 0.125f, false, true), "+12,5%");
  EXPECT_EQ(ABILITY_INFO::ToString(eOptionType::Range, 1.5f, false, false), "");
  EXPECT_EQ(ABILITY_INFO::ToString(eOptionType::Aggro, 1.5f, true, true), "");
  // Aggro has no row: its text is empty, and its value passes through unscaled.
  EXPECT_EQ(ABILITY_INFO::GetValue(eOptionType::Aggro, 1.5f), 1.5f);
}

TEST(BuffTable, DebuffsLandWhereTheyCan) {
  const Tables tables{{"BuffInfo",
                       {"BuffID=good|IsBuff=true", "BuffID=weak", "BuffID=strong|CanElite=true|CanBoss=true",
                        "BuffID=rust|CanMachine=true|Option3Type=Defense"}}};
  using Type = eMonsterType;
  using Sub = eMonsterSubType;
  // A buff lands even on a boss. A debuff needs the flag for an elite or a boss, yet RealElite
  // takes one without it. The subtype is checked as well: strong may hit elites but not this
  // Titan, and rust reaches a normal vehicle but not a boss vehicle, as it lacks CanBoss.
  const struct {
    std::string_view ID;
    Type Kind;
    Sub SubKind;
    bool Lands;
  } cases[] = {{"good", Type::Boss, Sub::Titan, true},     {"gone", Type::Normal, Sub::None, false},
               {"weak", Type::Normal, Sub::Human, true},   {"weak", Type::RealElite, Sub::Human, true},
               {"weak", Type::Elite, Sub::Human, false},   {"weak", Type::Boss, Sub::Human, false},
               {"strong", Type::Elite, Sub::Titan, false}, {"strong", Type::Boss, Sub::Furry, true},
               {"rust", Type::Normal, Sub::Vehicle, true}, {"rust", Type::Boss, Sub::Vehicle, false}};
  for (const auto& c : cases)
    EXPECT_EQ(BUFF_INFO::Confirm(c.ID, c.Kind, c.SubKind), c.Lands) << c.ID << " on " << NameOf(c.Kind);
  EXPECT_EQ(BUFF_INFO::GetOption("rust", 3), eOptionType::Defense);
  EXPECT_EQ(BUFF_INFO::GetOption("rust", 4), eOptionType::None);
}

// How often each result came in 2000 draws, in hundredths.
template <class Draw>
std::map<int, int> Shares(Draw draw) {
  std::map<int, int> counts;
  // The fixed seed makes the draws, and so the shares, the same on each run.
  Random::Seed(7);
  for (int i = 0; i < 2000; ++i) ++counts[draw()];
  // 2000 draws make 20 per hundredth, and adding 10 rounds to the nearest: 409 gives 20, 410 gives
  // 21. A result seen fewer than 10 times shows 0 but keeps its entry, so an absent key means it
  // was never drawn.
  for (auto& [result, count] : counts) count = (count + 10) / 20;
  return counts;
}

TEST_F(ItemTables, PoolsLeaveTheRestToNothing) {
  // The rows of pool P are split by one of Q, so a pool has to be gathered by its id and not by
  // neighbouring rows.
  const Tables tables{items,
                      {"RandItemInfo",
                       {"RandItemID=P|Probability=0.1|ItemID=M|ItemCountMin=2|ItemCountMax=3", "RandItemID=Q|ItemID=V",
                        "RandItemID=P|Probability=0.2|ItemID=V|ItemCountMin=1|ItemCountMax=1"}}};
  const auto count = [](float bonus) {
    return Shares([&] {
      const auto reward = RewardItemData::CreateRand("P", bonus, [](auto id) { return id == "V" ? 2 : 0; });
      // No reward counts as 0, which cannot be mistaken for a real one, as the pool's counts start
      // at 1.
      if (!reward) return 0;
      EXPECT_EQ(reward->Quality, reward->ID == "V" ? 2 : 0);
      return reward->Count;
    });
  };
  const auto near = [](const std::map<int, int>& shares, const std::map<int, int>& expected) {
    // Allows 3 hundredths of chance around the expected share; a result that never came counts as
    // 0.
    for (int i = 0; i < 4; ++i) EXPECT_NEAR(shares.contains(i) ? shares.at(i) : 0, expected.at(i), 3) << i;
  };
  // V comes with 0.2 and M with 0.1, which is split evenly between counts 2 and 3; the remaining
  // 0.7 is nothing.
  near(count(0), {{0, 70}, {1, 20}, {2, 5}, {3, 5}});
  // The bonus multiplies by 1 + bonus, so 1 doubles the chances and nothing shrinks to 0.4.
  near(count(1), {{0, 40}, {1, 40}, {2, 10}, {3, 10}});
  const auto certain = count(3);
  // A bonus of 3 makes 0.8 + 0.4 = 1.2, more than a certainty. Nothing is left for an empty draw,
  // and the items share it in proportion: two thirds for V, one third for M.
  near(certain, {{0, 0}, {1, 67}, {2, 17}, {3, 17}});
  EXPECT_FALSE(certain.contains(0));
  EXPECT_FALSE(RAND_ITEM_INFO::Get("gone", 0, 1));
}

TEST_F(ItemTables, QualityIsDrawnByGradeAndOnlyForWhatHasIt) {
  const Tables tables{texts,
                      items,
                      {"QualityRandInfo",
                       {"QualityRandID=1001|BaseRateNormal=0.7|BaseRateHigh=0.255|BaseRateHighest=0.005|"
                        "UP1RateHigh=1|UP3RateHighest=1|DropRateHigh=1"}}};
  // The UP rates are counted one below the grade: grade 2 reads UP1, where High is certain, and
  // grade 4 reads UP3, where Highest is.
  EXPECT_EQ(QUALITY_RAND_INFO::GetProductQuality("1001", 2), 1);
  EXPECT_EQ(QUALITY_RAND_INFO::GetProductQuality("1001", 4), 2);
  EXPECT_EQ(QUALITY_RAND_INFO::GetProductQuality("1001", 5), 0);
  // The row has no UP2 rates for grade 3, and still each of the three qualities turns up.
  EXPECT_EQ(Shares([] { return QUALITY_RAND_INFO::GetProductQuality("1001", 3); }).size(), 3u);
  // Grade 1 reads the base rates. A rate under one percent shows without its leading zero, and
  // qualities with no rate are left out, which leaves the brackets empty for grade 3.
  EXPECT_EQ(QUALITY_RAND_INFO::GetProductQualityStr("1001", 1), "Quality [TXT_QUALITY_0 70%, Fine 25.5%, Superb .5%]");
  EXPECT_EQ(QUALITY_RAND_INFO::GetProductQualityStr("1001", 3), "Quality []");
  EXPECT_EQ(QUALITY_RAND_INFO::GetDropQuality("V"), 1);
  // M is a material, a type without drop quality, so it gets 0 whatever the rates say.
  EXPECT_EQ(QUALITY_RAND_INFO::GetDropQuality("M"), 0);
}

}  // namespace
