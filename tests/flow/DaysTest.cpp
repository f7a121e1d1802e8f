/*
 * Checks the change of day and night and what hangs on it: help, weather, the hunter, travel and
 * sleep. PassPhase shortens the running phase instead of playing it out, and the tests then read
 * the clock and the world from the save data. A day lasts 900 seconds and a night 600, and the
 * sums below rest on that.
 */
#include "data/supports/BedInfo.h"
#include "flow/info/UIWindowHelp.h"
#include "flow/world/GameTimeManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/play/WorldFixture.h"
#include "world/missions/MissionManager.h"

namespace {

class Days : public WorldFixture {
 protected:
  static UserGameTime& Clock() { return USER::Data().GameTime; }

  // Leaves half a second and waits for the type to change, so it works from day to night as well
  // as back.
  void PassPhase() {
    const eDayType before = Clock().Type;
    Clock().RemainTime = 0.5;
    Game.Until("day and night have changed", [&] { return Clock().Type != before; }, 1);
  }
};

TEST_F(Days, ADayAndANightPassAndOnlyTheFirstNightIsExplained) {
  Begin(Weir);
  // With nothing noted as explained, the first nightfall brings the help window, which the next
  // checks need.
  USER::Data().HelpCheckList.clear();
  PassPhase();
  EXPECT_EQ(Clock().RemainTime, 600);
  ASSERT_TRUE(UIWindowManager::IsShow<UIWindowHelp>());
  Game.Pass(2);
  EXPECT_EQ(Clock().RemainTime, 600) << "The clock stands still under a popup.";
  Game.Tap(Key::Back);

  USER::Data().World.GetWeather("RAINY");
  PassPhase();
  EXPECT_EQ(Clock().RemainTime, 900);
  // The count of days goes up at daybreak, not at nightfall.
  EXPECT_EQ(USER::Data().World.Day, 1);
  EXPECT_FALSE(USER::Data().World.Weathers.Find(&UserWeather::ID, "RAINY")) << "It changes where nobody is, too.";
  PassPhase();
  EXPECT_FALSE(UIWindowManager::IsShow<UIWindowHelp>());

  Game.Pass(10);
  Restart();
  EXPECT_TRUE(Map().IsNight());
  // Ten seconds of the 600 were played, and the restart must go on from there, not begin the night
  // again.
  EXPECT_NEAR(Clock().RemainTime, 590, 0.5);
}

TEST_F(Days, TheHunterComesForASquadThatStaysOutAfterDaybreak) {
  USER::Data().HelpCheckList.emplace_back("HELP005");
  // The squad that goes home comes first, because the other run leaves EnableHunter set and would
  // spoil the check after it.
  for (const bool goesHome : {true, false}) {
    goesHome ? Begin(Weir) : Run("move Zone_X12Y15");
    if (Clock().IsDay()) PassPhase();
    // Daybreak finds the squad outside in both runs. What differs is whether it then goes home
    // before the next night and day, and the hunter is let loose only at that second daybreak.
    PassPhase();
    if (goesHome) Run("move Zone_X11Y15; wait 0.1");
    Run("night; wait 0.1");
    EXPECT_FALSE(USER::Data().World.EnableHunter);
    Run("day; wait 0.1");
    EXPECT_EQ(USER::Data().World.EnableHunter, !goesHome);
  }
}

TEST_F(Days, NightfallWaitsForASquadThatIsOnItsWay) {
  Begin(Weir);
  USER::Data().HelpCheckList.clear();
  // The day would end after 0.1 seconds, in the midst of loading. At 0.2 it must still be day, and
  // the night follows once the map is there.
  Clock().RemainTime = 0.1;
  World().MoveMap(Camp, Weir, {});
  Game.Pass(0.2);
  ASSERT_TRUE(World().IsLoading);
  EXPECT_TRUE(Clock().IsDay());
  Game.Until("the night is explained", [] { return UIWindowManager::IsShow<UIWindowHelp>(); }, 3);
  EXPECT_FALSE(World().IsLoading);
}

TEST_F(Days, SleepSkipsToTheMorningAndSetsEverybodyRight) {
  Begin(Camp, "join 10002");
  MissionManager::Inst().AcceptMission("M0000-1");
  Run("hurt 10001 100; hurt 10002 100");
  // 10003 was not taken into the squad, yet sleep must heal those who stayed behind too.
  USER::GetChar("10003")->HP = 1;
  USER::Data().IsRevive = false;
  USER::Data().World.EnableHunter = true;
  // The sleep below must account for 703 seconds: the 103 left of the day and the 600 of the
  // night.
  Clock().RemainTime = 103;
  const double before = GameTimeManager::totalTime();

  World().Sleep(*BED_INFO::Get(1));
  Run("wait 1");
  // Pressed while the screen is dark. It must open nothing, which the check for a top window
  // proves after waking.
  Game.Tap(Key::Back);
  Game.Until("it is morning", [] { return USER::Data().World.Day == 1; }, 4);
  EXPECT_NEAR(GameTimeManager::totalTime() - before, 703, 0.1);
  EXPECT_NEAR(Clock().RemainTime, 900, 0.1);
  Game.Until("the squad is up", [] { return !Journey::KeepsSquad(); }, 2);
  EXPECT_FALSE(UIWindow::TopWindow()) << "The back key has opened something in the dark.";

  for (const TeamChar* const member : CharManager::Inst().Teams) EXPECT_TRUE(member->IsMaxHP());
  EXPECT_GE(USER::GetChar("10003")->HP, 260);
  EXPECT_EQ(USER::Data().BuffList.size(), 1);
  EXPECT_TRUE(USER::Data().IsRevive);
  EXPECT_FALSE(USER::Data().World.EnableHunter);
  EXPECT_FALSE(World().HunterTimerCoroutine.Running());
  EXPECT_TRUE(USER::GetMission("M0000-1")->IsComplete());
}

}  // namespace
