/*
 * Checks what the save remembers about the world: places visited, mobs, items, doors, supplies,
 * weather and pins. Each test of the fixture starts a game and works directly on its UserWorld,
 * without a scene. Most of what disappears does so by comparing a stored day with World.Day, so
 * the tests raise the day by hand instead of letting time pass. The last test needs no save and
 * runs the clock of day and night alone.
 */
#include "save/Hooks.h"
#include "tests/Override.h"
#include "tests/save/SaveFixture.h"

namespace {

class UserWorldTest : public SaveTest {
 protected:
  // The comma makes Start run before USER::Data() is asked, so the reference is bound to the world
  // of the game that was just started.
  UserWorldTest() : World((Start(), USER::Data().World)) {}

  // Adds a mob directly, with a new key every time, so that mobs with the same ID remain different
  // ones. Day and health are free to choose, which GetMob doesn't offer.
  Saved<UserSpawnMob> Mob(int day, eMobSpawnType type, int hp, std::string_view id = "Wolf") {
    const int64_t key = GameUtil::CreateKey();
    return World.Mobs.Add(UserSpawnMob::Create("Zone_1", key, 0, 0, id, hp, {}, day, type));
  }

  UserWorld& World;
};

TEST_F(UserWorldTest, KnowsWhereTheSquadHasBeen) {
  World.SetStarting();
  EXPECT_EQ(World.LastZoneID, "Zone_1");
  EXPECT_EQ(World.LastPos, Vec3(1.5f, -2));
  World.SetMap("2", "Zone_9", {1, 1});
  // An empty map ID keeps the map as it is while the zone still changes. Zone_1 is already known
  // and must not be listed twice.
  World.SetMap("", "Zone_1", {2, 2});
  EXPECT_EQ(World.LastMapID, "2");
  EXPECT_EQ(World.ActivatedZone, (std::vector<std::string>{"Zone_1", "Zone_9"}));

  // The two differ in their key alone, so the elite mark has to belong to one mob and not to its
  // kind. Entering the zone on a new day clears it.
  const auto elite = Mob(0, eMobSpawnType::Once, 10), plain = Mob(0, eMobSpawnType::Once, 10);
  EXPECT_TRUE(World.EnterZone("Zone_1"));
  EXPECT_FALSE(World.EnterZone("Zone_1"));
  World.AddEliteMob(*elite);
  EXPECT_TRUE(World.IsEliteMob(*elite));
  EXPECT_FALSE(World.IsEliteMob(*plain));
  ++World.Day;
  EXPECT_TRUE(World.EnterZone("Zone_1"));
  EXPECT_FALSE(World.IsEliteMob(*elite));
}

TEST_F(UserWorldTest, ANewDayBringsBackWhatMayComeBack) {
  using enum eMobSpawnType;
  // Day is when the mob appeared, and it is now day 4. Respawn mobs of an earlier day go, dead or
  // alive, except with BrokenHP. Once mobs of an earlier day go if they live, but the dead stay
  // recorded and so don't return. Realtime mobs go when dead, even on the same day, or when their
  // day is over.
  const struct {
    eMobSpawnType Type;
    int Day, HP;
    bool Stays;
  } cases[] = {{Respawn, 3, 0, false},  {Respawn, 3, 9, false},
               {Respawn, 4, 0, true},   {Once, 3, 0, true},
               {Once, 3, 9, false},     {Once, 4, 9, true},
               {Realtime, 4, 0, false}, {Realtime, 4, 9, true},
               {Realtime, 3, 9, false}, {Respawn, 3, GameType::BrokenHP, true}};
  World.Day = 4;
  std::vector<Saved<UserSpawnMob>> mobs;
  for (const auto& c : cases) mobs.push_back(Mob(c.Day, c.Type, c.HP));
  World.CleanUpMob("another zone", false);
  for (size_t i = 0; i < mobs.size(); ++i)
    EXPECT_EQ(World.Mobs.Find(&UserSpawnMob::Key, mobs[i]->Key) == mobs[i], cases[i].Stays) << i;

  const auto boss = Mob(4, Once, 9, "Boss"), chief = Mob(4, Once, 9, "Chief"), dead = Mob(4, Once, 0, "Boss");
  // The reset takes the living, Boss and Chief alike, but keeps the record of the dead one.
  World.ResetBossMap("Zone_1");
  EXPECT_FALSE(World.Mobs.Find(&UserSpawnMob::Key, boss->Key));
  EXPECT_FALSE(World.Mobs.Find(&UserSpawnMob::Key, chief->Key));
  EXPECT_TRUE(World.Mobs.Find(&UserSpawnMob::Key, dead->Key));
  EXPECT_EQ(World.GetRealtimeMobs("Zone_1").size(), 0u);
  World.CleanUpMob("Zone_1", true);
  EXPECT_EQ(World.Mobs.size(), 0u);
}

TEST_F(UserWorldTest, MonstersAreFoundAgain) {
  const auto mob = World.GetMob("Zone_1", 5, 1, 2, "Wolf", {12.345f, -3.1f}, true);
  EXPECT_TRUE(mob->New);
  EXPECT_TRUE(mob->Reward);
  // Positions are kept as text with at most two decimals: 12.345 becomes 12.35 and -3.1 stays as
  // short as it is.
  EXPECT_EQ(mob->Pos, "(12.35, -3.1)");
  EXPECT_EQ(World.GetMob("Zone_1", 5, 1, 2, "Wolf", {}, true), mob);
  // No mob is known at this place, and without an ID none can be created, even though creation is
  // asked for.
  EXPECT_FALSE(World.GetMob("Zone_1", 5, 1, 3, "", {}, true));

  const Override clock(Hooks::ServerMs, []() -> int64_t { return 5'000'000'000'000; });
  const auto first = World.AddRealtimeMob("Zone_1", "Wolf", {}), second = World.AddRealtimeMob("Zone_1", "Wolf", {});
  EXPECT_GT(second->Key, first->Key) << "two in one millisecond are still two";
  first->IsNight = true;
  EXPECT_EQ(World.GetNightSpawnMobs("Zone_1").size(), 1u);
}

TEST_F(UserWorldTest, ThingsStayAsTheyWereLeft) {
  // The upper bound is not included, so 1 and 4 give one to three. Thirty different keys mean
  // thirty separate rolls. With equal bounds, as in 3 and 3 below, the count is exact.
  for (int i = 0; i < 30; ++i) {
    const int count = World.GetItem("Zone_1", 100 + i, "M1", {1, 2}, 1, 4)->Item.Count;
    EXPECT_TRUE(count >= 1 && count <= 3);
  }
  const auto placed = World.GetItem("Zone_1", 1, "M1", {1, 2}, 3, 3);
  EXPECT_EQ(placed->Item.Count, 3);
  const auto dropped = World.DropItem("Zone_1", 77, true, placed->Item, {4, 5});
  World.ClearItem(*placed);
  // The place is already known, so the new bounds are ignored and the cleared item comes back.
  EXPECT_TRUE(World.GetItem("Zone_1", 1, "M1", {}, 1, 1)->IsClear);
  EXPECT_EQ(World.GetDropItems("Zone_1"), std::vector{dropped});
  World.ClearItem(*dropped);
  EXPECT_EQ(World.GetDropItems("Zone_1").size(), 0u);

  World.OpenDoor("Zone_1", 3);
  World.OpenDoor("Zone_1", 3);
  EXPECT_EQ(World.Doors.size(), 1u);
  const auto chest = World.GetGatheringObj("Zone_1", 4, "Chest");
  EXPECT_TRUE(chest->OpenFirst("Chest"));
  chest->Items = {{"M1", 1, 0, 0}};
  EXPECT_FALSE(chest->OpenFirst("Chest"));
  EXPECT_EQ(chest->Items.size(), 1u);

  World.AddSpawnSupplies("Zone_1", {1, 1}, "Crate");
  EXPECT_EQ(World.GetSupplies("Zone_1").size(), 1u);
  ++World.Day;
  EXPECT_EQ(World.GetSupplies("Zone_1").size(), 0u);

  EXPECT_EQ(World.GetWeather("Wet")->Type, eWeather::Rain);
  EXPECT_FALSE(World.GetWeather(""));
}

TEST_F(UserWorldTest, AZoneHasThreePins) {
  for (int i = 0; i < 3; ++i) EXPECT_TRUE(World.AddPin("Zone_1", {1, 2}));
  EXPECT_FALSE(World.AddPin("Zone_1", {1, 2}));
  EXPECT_TRUE(World.DelPin("Zone_1", 1));
  EXPECT_FALSE(World.DelPin("Zone_1", 1));
  EXPECT_TRUE(World.AddPin("Zone_1", {1, 2}));
  // The new pin is third in the list but takes the index 1 that was freed, so position and index
  // may differ.
  EXPECT_EQ(World.Pins[2].Index, 1);
  EXPECT_EQ(World.GetPins("Zone_1", true)[1]->GetColor(), Color::Hex(0x8BC2EB));
}

TEST(UserGameTime, DayAndNightTakeTurns) {
  UserGameTime clock;
  clock.OnDay();
  clock.RemainTime = 60;
  EXPECT_TRUE(clock.EnableLight());
  // The 60 seconds left of the day and a night of 600 make 660. Once it is night, the 600 alone
  // remain.
  EXPECT_EQ(clock.TomorrowRemainTime(), 660);
  // 60.5 seconds use up the 60 that were left, so Update reports the end. The total still counts
  // the full 60.5.
  EXPECT_TRUE(clock.Update(60.5f));
  EXPECT_EQ(clock.TotalTime, 60.5);
  clock.Switch();
  EXPECT_TRUE(clock.IsNight());
  EXPECT_EQ(clock.TomorrowRemainTime(), 600);
  clock.Switch();
  EXPECT_EQ(clock.RemainTime, 900);
}

}  // namespace
