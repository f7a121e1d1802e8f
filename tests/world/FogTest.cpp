/*
 * Tests the fog that hides a map until the leader has been near: how its bits are written and
 * read, how far it lifts, and that it survives quitting and entering again. The map tests ask
 * FogManager about single points and count the cleared cells of its saved record through Revealed.
 */
#include "tests/world/MapFixture.h"
#include "world/fog/FogBits.h"
#include "world/fog/FogManager.h"

namespace {

using Fog = MapFixture;

int Revealed(const UserFog& record) { return static_cast<int>(std::ranges::count(FogBits::Read(record), true)); }

TEST(FogBits, AreSavedLowestFirstAndWhatIsMissingIsFog) {
  std::vector<bool> bits(10);
  // The lowest bit comes first: bits 0 and 3 make the first byte 1 + 8 = 9, and bit 9 makes the
  // second byte 2.
  bits[0] = bits[3] = bits[9] = true;
  EXPECT_EQ(FogBits::Write(bits), "CQI=");

  // The size decides how many bits come back: 2 by 2 reads just the first four, and bits that the
  // text is too short for are fog. Unreadable text gives fog everywhere, while a negative or huge
  // size gives no bits at all.
  const struct {
    UserFog Record;
    std::vector<bool> Bits;
  } cases[] = {
      {{"", "CQI=", 5, 2}, bits},
      {{"", "CQI=", 2, 2}, {true, false, false, true}},
      {{"", "CQ==", 5, 2}, {true, false, false, true, false, false, false, false, false, false}},
      {{"", "C?I=", 2, 2}, std::vector<bool>(4)},
      {{"", "", 2, 2}, std::vector<bool>(4)},
      {{"", "CQI=", -2, -2}, {}},
      {{"", "CQI=", 100000, 100000}, {}},
  };
  for (const auto& [record, expected] : cases) EXPECT_EQ(FogBits::Read(record), expected) << record.Data;
}

TEST_F(Fog, LiftsAroundTheLeaderCountsOnceAndIsFoundAgain) {
  Enter(HullField, {-50, 0});
  Game.Pass(0.2);
  const FogManager& fog = FogManager::Inst();
  EXPECT_FALSE(fog.IsFog({-41, 0}));
  EXPECT_TRUE(fog.IsFog({-36, 0}));
  EXPECT_FALSE(fog.IsFog({0, 500})) << "beyond the map there is none";

  const int revealed = Revealed(*fog.UserFogData);
  // A circle of radius 11 divided by cells of area 4 gives about 95 cells. The tolerance covers
  // those cut by its edge.
  EXPECT_NEAR(revealed, Pi * 11 * 11 / 4, 6);
  Run("at -30,0; wait 0.2; at -50,0; wait 0.2");
  const int later = Revealed(*fog.UserFogData);
  EXPECT_GT(later, revealed);
  // Each cell counts 0.01, and coming back to -50,0 adds nothing for cells that were already
  // clear.
  EXPECT_NEAR(USER::Data().Goal.GetCount(eGoalType::Exploring)->Count, later * 0.01, 0.0001);

  Game.Quit();
  Game.Enter();
  EXPECT_FALSE(FogManager::Inst().IsFog({-25, 0}));
  EXPECT_TRUE(FogManager::Inst().IsFog({-10, 0}));
}

TEST_F(Fog, ReturnsWhenTheMapHasAnotherSize) {
  Enter(Mill, {});
  Game.Pass(0.2);
  FogManager& fog = FogManager::Inst();
  ASSERT_FALSE(fog.IsFog({}));
  // The map's ID is the same but its size isn't, so the old record can't be used and a new one,
  // all fog, takes its place.
  fog.Load(Rect::Around({}, {36, 30}), Mill);
  EXPECT_TRUE(fog.IsFog({}));
  EXPECT_TRUE(fog.UserFogData->Valid(19, 16));
  EXPECT_EQ(Revealed(*fog.UserFogData), 0);
}

TEST_F(Fog, FollowsANewLeader) {
  Run("join 10002");
  Enter(HullField, {-50, 0});
  Game.Pass(0.2);
  CharManager::Inst().SetLeader(2);
  ASSERT_EQ(&Leader(), &Arena::Member("10002"));
  Arena::Member("10001").IsUpdate = false;
  Leader().SetPos({-30, 0});
  MinimapCamera::Inst().SetPlayer(&Leader().Trans(), true);
  Game.Pass(0.3);
  // This point is 8 from the new leader but 28 from where the squad entered, so only his own sight
  // can have cleared it.
  EXPECT_FALSE(FogManager::Inst().IsFog({-22, 0}));
}

}  // namespace
