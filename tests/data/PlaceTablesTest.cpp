/*
 * Exercises the tables behind places: what a door hides, what gathering yields, and which event or
 * fish turns up. These are weighted draws, so the tests count outcomes over many rounds or leave a
 * single column that can be drawn. Bonuses come from the rows themselves or from an overridden
 * hook.
 */
#include <gtest/gtest.h>

#include "data/Hooks.h"
#include "data/places/DoorInfo.h"
#include "data/places/FishingPointInfo.h"
#include "data/places/GatheringObjInfo.h"
#include "data/places/RandomEventInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

// Turns a list into one text, with ID, count and quality for each reward, so a single comparison
// also covers the order.
std::string Text(const RewardList& rewards) { return ValueToText(TypeOf<RewardList>(), &rewards); }

TEST(PlaceTables, DoorsHideOneThingByWeight) {
  // A weighs a survivor at 1 against a monster group at 3. B has one weight, and C's only weight
  // is negative.
  const Tables tables{{"ItemInfo", {"ItemID=1", "ItemID=2|ItemType=ETC"}},
                      {"QualityRandInfo", {"QualityRandID=1001|DropRateHighest=1"}},
                      {"RandItemInfo", {"RandItemID=P|Probability=0.1|ItemID=2|ItemCountMin=1|ItemCountMax=1"}},
                      {"DoorInfo",
                       {"DoorID=A|Survivor5Rate=1|Survivor5ID=S5|MonsterG3Rate=3|G3Monster1ID=M|G3Monster1Num=2"
                        "|G3Monster2Num=9|G3Monster3ID=M|G3Monster3Num=1",
                        "DoorID=B|RewardRate=0.2|RandItemBonus=9|RandItem5ID=P|Reward1ID=1|Reward1Count=3",
                        "DoorID=C|Survivor1Rate=-1"}}};
  const DoorInfo &door = *DOOR_INFO::Get("A"), &store = *DOOR_INFO::Get("B");
  int survivors = 0;
  for (int i = 0; i < 4000; ++i) {
    const auto outcome = DOOR_INFO::Open(&door);
    ASSERT_TRUE(outcome);
    survivors += outcome->Type == eDoorOpenType::Survivor;
    // Indexes start at 0, so the fifth survivor is 4 and the third group is 2.
    EXPECT_EQ(outcome->Index, outcome->Type == eDoorOpenType::Survivor ? 4 : 2);
  }
  // 1 of 4 parts is 1000 out of 4000. The usual spread is about 27, so a margin of 200 hardly ever
  // fails by chance.
  EXPECT_NEAR(survivors, 1000, 200);
  EXPECT_EQ(DOOR_INFO::GetSurvivor(door, 4), "S5");
  EXPECT_EQ(DOOR_INFO::GetSurvivor(door, 5), "");
  // M stands in the group twice, 2 + 1 = 3; the second entry has a number but no ID and is
  // dropped.
  EXPECT_EQ(DOOR_INFO::GetMonsterGroup(door, 2), (DOOR_INFO::MonsterGroup{{"M", 3}}));
  EXPECT_TRUE(DOOR_INFO::GetMonsterGroup(door, 3).empty());

  // Weights are relative: 0.2 is the only one, so it is always drawn.
  EXPECT_EQ(DOOR_INFO::Open(&store)->Type, eDoorOpenType::Item);
  // `RandItemBonus` lifts P's 0.1 to a certainty.
  EXPECT_EQ(Text(DOOR_INFO::GetRewardItems(&store)), "1, 3, 2, 0; 2, 1, 0, 0");
  EXPECT_FALSE(DOOR_INFO::Open(DOOR_INFO::Get("C")));
  EXPECT_FALSE(DOOR_INFO::Open(nullptr));
}

TEST(PlaceTables, FindsGrowWithTheSquadsBonuses) {
  const Tables tables{
      {"ItemInfo",
       {"ItemID=W", "ItemID=M|ItemType=Material|ItemSubType=Bullet", "ItemID=F|ItemType=Recovery|ItemSubType=Drink"}},
      {"QualityRandInfo", {"QualityRandID=1001|DropRateHigh=1"}},
      {"RandItemInfo", {"RandItemID=P|Probability=1|ItemID=W|ItemCountMin=1|ItemCountMax=1"}},
      {"GatheringObjInfo",
       {"GatheringObjID=A|Reward1ID=W|Reward1Count=1|Reward2ID=M|Reward2Count=3|Reward5ID=F"
        "|Reward5Count=5|RandItem1ID=P"}}};
  EXPECT_EQ(Text(GATHERING_OBJ_INFO::GetItems("A")), "W, 1, 0, 0; M, 3, 0, 0; F, 5, 0, 0; W, 1, 1, 0");
  const Override bonus(Hooks::Gathering, [] { return Hooks::GatheringBonus{1, 1, 1}; });
  // F doubles from 5 to 10. M is both a material and a bullet and doubles twice, 3 * 2 * 2 = 12;
  // adding the bonuses would give 9. W has neither type and stays at 1, whether fixed or drawn.
  EXPECT_EQ(Text(GATHERING_OBJ_INFO::GetItems("A")), "W, 1, 0, 0; M, 12, 0, 0; F, 10, 0, 0; W, 1, 1, 0");
  EXPECT_TRUE(GATHERING_OBJ_INFO::GetItems("?").empty());
}

TEST(PlaceTables, EventsAndFishAreDrawnByRate) {
  const Tables tables{{"RandomEventInfo",
                       {"RandomEventID=A|REvent2Rate=5|REvent2Type=Supplies|REvent2ID=box",
                        "RandomEventID=B|REvent1Type=Supplies|REvent1ID=box"}},
                      {"FishingPointInfo",
                       {"FishingPointID=A|SpawnFish5Rate=1|SpawnFish5ID=carp", "FishingPointID=B|SpawnFish3ID=pike"}}};
  const auto event = RANDOM_EVENT_INFO::GetData("A");
  ASSERT_TRUE(event);
  EXPECT_EQ(event->EventType, eREvent::Supplies);
  EXPECT_EQ(event->Value, "box");
  // B names an event but gives it no rate, so nothing can be drawn.
  EXPECT_FALSE(RANDOM_EVENT_INFO::GetData("B"));
  EXPECT_FALSE(RANDOM_EVENT_INFO::GetData("?"));

  EXPECT_EQ(FISHING_POINT_INFO::RandSpawnFishID("A"), "carp");
  EXPECT_EQ(FISHING_POINT_INFO::RandSpawnFishID("?"), "");
  int pikes = 0;
  for (int i = 0; i < 500; ++i) pikes += FISHING_POINT_INFO::RandSpawnFishID("B") == "pike";
  // Without rates, each of the five places is equally likely, and the four empty ones give no
  // fish. That makes 500 / 5 = 100 pikes, with a usual spread of about 9.
  EXPECT_NEAR(pikes, 100, 50);
}

}  // namespace
