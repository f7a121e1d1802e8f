/*
 * Covers what monsters are made of: their level, equipment and drops, and the order in which they
 * come at night. Most answers are drawn at random, so the tests either repeat the draw and collect
 * the outcomes or choose rates that leave one outcome. Rows come from `Tables`, and the running
 * challenge is supplied through an overridden hook.
 */
#include <gtest/gtest.h>

#include <set>

#include "data/Hooks.h"
#include "data/items/ItemInfo.h"
#include "data/missions/ChallengeInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/monsters/NightSpawnInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

TEST(MonsterTables, ChallengesRaiseTheLevelOfEnemies) {
  // Only camp TL gets the bonus, 3 + 20 = 23; B in camp PC stays at 3.
  const Tables tables{{"MonsterInfo", {"MonsterID=A|Lv=3|MonsterCamp=TL", "MonsterID=B|Lv=3|MonsterCamp=PC"}},
                      {"ChallengeInfo", {"ChallengeID=C|LvBonus=20"}},
                      {"TextData", {"Index=TXT_MONSTERTYPE_TITAN|Eng=Giant"}}};
  EXPECT_EQ(MONSTER_INFO::GetLv("A"), 3);
  EXPECT_EQ(MONSTER_INFO::GetLv("?"), 1);
  const Override challenge(Hooks::ActiveChallenge, [] { return CHALLENGE_INFO::Get("C"); });
  EXPECT_EQ(MONSTER_INFO::GetLv("A"), 23);
  EXPECT_EQ(MONSTER_INFO::GetLv("B"), 3);

  EXPECT_EQ(MONSTER_INFO::ToStringData(eMonsterSubType::Titan), "Giant");
  // A value without a name or a text row shows its text key, built from the number.
  EXPECT_EQ(MONSTER_INFO::ToStringData(eMonsterSubType{9}), "TXT_MONSTERTYPE_9");
}

TEST(MonsterTables, EquipmentIsOneOfEachList) {
  // The trailing `&` adds an empty third weapon, and helmet 9 has no item row.
  const Tables tables{{"ItemInfo", {"ItemID=1", "ItemID=2", "ItemID=3|ItemType=Shield|Durability=50"}},
                      {"MonsterInfo", {"MonsterID=A|WeaponIDList=1&2&|HelmetIDList=9|ShieldIDList=3"}}};
  std::set<std::string> seen;
  // Enough draws that missing one of the three outcomes is next to impossible.
  for (int i = 0; i < 200; ++i) {
    const ItemDataList items = MONSTER_INFO::GetRandEquipItems(*MONSTER_INFO::Get("A"));
    std::string worn;
    for (const auto& item : items) worn += std::to_string(item->Key()) + ":" + item->ID + " ";
    seen.insert(worn);
    EXPECT_EQ(items.back()->Type(), eItemType::Shield);
  }
  // Keys number the items actually worn, from 0. When the empty weapon is drawn, the shield moves
  // up from key 1 to 0.
  EXPECT_EQ(seen, (std::set<std::string>{"0:1 1:3 ", "0:2 1:3 ", "0:3 "}));
}

TEST(MonsterTables, DropsAreFixedThenDrawnByDayOrNight) {
  const Tables tables{{"ItemInfo", {"ItemID=1|ItemType=Weapon", "ItemID=2|ItemType=Material"}},
                      {"QualityRandInfo", {"QualityRandID=1001|DropRateHigh=1"}},
                      {"RandItemInfo", {"RandItemID=P|Probability=0.5|ItemID=2|ItemCountMin=4|ItemCountMax=4"}},
                      {"MonsterInfo",
                       {"MonsterID=A|Reward1ID=?|Reward3ID=1|Reward3Count=2|RandItem1ID=?|RandItem5ID=P|RandItemBonus=1"
                        "|NightItemBonus=-1"}}};
  const MonsterInfo* const monster = MONSTER_INFO::Get("A");
  // P alone has a probability of 0.5. The bonuses must make it certain by day and impossible by
  // night, and 20 rounds keep luck from hiding a mistake.
  for (int i = 0; i < 20; ++i) {
    const RewardList day = MONSTER_INFO::GetDropItems(monster, false);
    ASSERT_EQ(day.size(), 2u);
    EXPECT_EQ(ValueToText(TypeOf<RewardList>(), &day), "1, 2, 1, 0; 2, 4, 0, 0");
    EXPECT_EQ(MONSTER_INFO::GetDropItems(monster, true).size(), 1u);
  }
  EXPECT_TRUE(MONSTER_INFO::GetDropItems(nullptr, false).empty());
}

TEST(MonsterTables, NightsGoThroughTheirStepsAgainAndAgain) {
  // N has two rows for step 2, one without a monster, and no step 3. Late has no step 1.
  const Tables tables{{"NightSpawnInfo",
                       {"NightSpawnID=N|SpawnOrder=1|M1SpawnRate=1|Monster1ID=A",
                        "NightSpawnID=N|SpawnOrder=2|M5SpawnRate=1|Monster5ID=B", "NightSpawnID=N|SpawnOrder=2",
                        "NightSpawnID=N|SpawnOrder=4|M1SpawnRate=1|Monster1ID=C",
                        "NightSpawnID=Late|SpawnOrder=2|M1SpawnRate=1|Monster1ID=C"}}};
  int order = -3;
  std::string came;
  for (int i = 0; i < 5; ++i) {
    came += NIGHT_SPAWN_INFO::Rand("N", order);
    came += std::to_string(order) + " ";
  }
  // `order` is read and then moved on. -3 starts at step 1, which gives A and leaves 2; step 2
  // gives B and leaves 3. Step 3 has no rows, so the next call starts over, and C at step 4 is
  // never reached.
  EXPECT_EQ(came, "A2 B3 A2 B3 A2 ");
  order = 5;
  // Starting over finds nothing at step 1, so no monster comes and `order` stays at 1.
  EXPECT_EQ(NIGHT_SPAWN_INFO::Rand("Late", order), "");
  EXPECT_EQ(order, 1);
  EXPECT_TRUE(NIGHT_SPAWN_INFO::Valid("Late"));
  EXPECT_FALSE(NIGHT_SPAWN_INFO::Valid("Never"));
}

}  // namespace
