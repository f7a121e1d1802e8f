/*
 * Plays story scenes by pressed keys, breaks some of them off by restarts or crashes, and checks
 * that the player comes out on the right map, with the right squad and in control. The shared
 * fixture runs preparing steps, enters a map, then taps on and notes the talks it meets. Fixtures
 * built on it bring the game to the brink of one scene, so that a test only has to set it off.
 * Places must be compared before the check for control, which walks the leader away.
 */
#include "data/missions/MissionInfo.h"
#include "data/story/DialogueInfo.h"
#include "engine/base/Json.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "flow/story/UIItemDialogueMenu.h"
#include "flow/story/UIWindowDialogue.h"
#include "flow/story/events/Event_EndingOlympus.h"
#include "flow/story/scenes/UIWindowEnding.h"
#include "flow/story/scenes/UIWindowEndingOlympus.h"
#include "flow/story/scenes/UIWindowOpening.h"
#include "flow/story/scenes/UIWindowVista.h"
#include "flow/story/timeline/UIWindowTimeline.h"
#include "hud/control/UIWindowControl.h"
#include "hud/menu/UIWindowGameOver.h"
#include "hud/menu/UIWindowPause.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/windows/UIFade.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/data/EditRow.h"
#include "tests/play/WorldFixture.h"
#include "world/npcs/NPC.h"

using testing::ElementsAre;

namespace {

class StoryScene : public WorldFixture {
 protected:
  static constexpr std::string_view LongField = "Zone_X14Y17", ThirdPost = "Zone_KX01Y01",
                                    HarbourGreen = "Zone_KX01Y02", Footgate = "Zone_CD_X06Y03", Slip = "Zone_CD_X03Y09",
                                    Dock = "Zone_O_X06Y01", KeepersRoom = "Zone_O_X01Y02";

  void Arrive(std::string_view map, Vec2 at, std::string_view steps) {
    Run("taught; level 40");
    Run(steps);
    Game.Enter(map, at);
    BaseChar::Locked = true;
  }

  // The player taps on through everything, and tries the back key wherever a scene is meant to refuse it.
  void ReadUntil(std::string_view what, const std::function<bool()>& holds, bool triesBack = true) {
    // The condition does the playing too. It looks for the goal first, so that no key is pressed
    // once that is reached, then notes the open talk and taps. Confirm falls on frames 0, 16, 32
    // and Back on 8, 24, 40, so the two never meet in one frame.
    const auto tapOn = [&] {
      if (holds()) return true;
      const auto& dialogue = *UIWindowManager::Find<UIWindowDialogue>();
      // Six characters name a talk, so R0001-01 is kept as R0001-. An ID is added only once, so
      // the last entry is the newest talk and not one that was opened again. To see a talk return,
      // a test has to clear the list.
      if (dialogue.IsShow() && !std::ranges::count(Heard, dialogue.Data->DialogueID().substr(0, 6)))
        Heard.push_back(dialogue.Data->DialogueID().substr(0, 6));
      if (Time::Frame() % 16 == 0) Game.Tap(Key::Confirm);
      if (Time::Frame() % 16 == 8 && triesBack && Scene::Find<UIWindowScene>()) Game.Tap(Key::Back);
      return false;
    };
    Game.Until(what, tapOn, 150);
  }

  void ReadUntilFreeIn(std::string_view map) {
    ReadUntil("the scene has ended", [&] {
      // The world is asked only once WorldMain is valid, as && stops at the first false. Without
      // the map's ID, a quiet moment before the scene moves the squad would count as its end.
      return WorldMain::IsValid() && !World().IsLoading && !World().IsEvent() && Map().CurMapID == map &&
             !UIWindow::TopWindow() && !UIFade::Playing();
    });
  }

  // Tells play from a scene by what keys do: the stick must move the leader by more than 0.3, and
  // Back must open the pause window, which a second Back closes. He needs open ground towards
  // negative x and stands elsewhere afterwards.
  void ExpectControl() {
    EXPECT_FALSE(UIFade::Playing());
    EXPECT_EQ(Time::Scale(), 1);
    const Vec2 before = CharManager::LeaderPos();
    Run("stick -1,0; wait 0.3; stick 0,0");
    EXPECT_GT(DistanceTo(before), 0.3f);
    Run("key Back");
    EXPECT_TRUE(UIWindowManager::IsShow<UIWindowPause>());
    Run("key Back");
  }

  // The phone saves when the game goes to the background, and may end it there.
  void BreakOff() {
    // No key is pressed in the second that follows, so the start itself must settle what was
    // broken off. Tests of scenes that play again at the next start call Restart alone, since an
    // event would fail the check here.
    Restart();
    Game.Pass(1);
    EXPECT_FALSE(World().IsEvent());
  }

  void Crash() {
    Game.Kill();
    Game.Enter();
    BaseChar::Locked = true;
  }

  static std::vector<std::string> Squad() {
    std::vector<std::string> ids;
    for (const TeamChar* const member : CharManager::Inst().Teams) ids.push_back(member->CharID());
    return ids;
  }

  std::vector<std::string> Heard;  // These are the talks that were opened, without the numbers of their lines.
};

TEST_F(StoryScene, TheOpeningLeadsANewPlayerIntoTheWorldWhateverHePresses) {
  Game.Tap("TXT_TOUCH_TO_START");
  ASSERT_TRUE(UIWindowManager::IsShow<UIWindowOpening>());
  ReadUntilFreeIn(HullField);
  EXPECT_THAT(Heard, ElementsAre("SP1001", "SP1002"));
  EXPECT_FALSE(CharRTManager::Inst().UseCustom);
  ExpectControl();

  Game.Quit();
  Game.Tap("TXT_TOUCH_TO_START");
  EXPECT_FALSE(UIWindowManager::IsShow<UIWindowOpening>());
}

TEST_F(StoryScene, AnOpeningThatWasBrokenOffLeavesAWholeNewGame) {
  Game.Tap("TXT_TOUCH_TO_START");
  ReadUntil("the crew wakes", [&] { return !Heard.empty(); });
  Game.Quit();
  Game.Tap("TXT_TOUCH_TO_START");
  ReadUntilFreeIn(HullField);
  EXPECT_THAT(Squad(), ElementsAre("10001"));
  ExpectControl();
}

class BombingRun : public StoryScene {
 protected:
  // With 89 kills counted, each test adds the last one when its own conditions stand. Arrive has
  // to come first, as the kills are meant to be counted on the map.
  void SetUp() override {
    Arrive(LongField, {}, "join 10002");
    Run("mission M1004; kills M10106 89");
  }
};

TEST_F(BombingRun, TheGooseTakesOffAndCarriesTheSquadToThirdPost) {
  const Object& goose = Map().GetNPC("3006")->Trans();
  const float start = goose.Position().x;
  // The waits add up to 9.8 seconds, by which the goose has gone 25 along x and the pictures have
  // not begun. At 10.4 they must be there. Back is pressed in flight and must open no window.
  Run("kills M10106 1; wait 5; key Back; wait 4.8");
  EXPECT_NEAR(goose.Position().x - start, 25, 0.3);
  EXPECT_FALSE(UIWindow::TopWindow());
  EXPECT_FALSE(UIWindowManager::IsShow<UIWindowEnding>());
  Game.Pass(0.6);
  EXPECT_TRUE(UIWindowManager::IsShow<UIWindowEnding>());

  ReadUntilFreeIn(ThirdPost);
  EXPECT_THAT(Heard, ElementsAre("SP1010"));
  EXPECT_LT(DistanceTo({11, -1.8f}), 0.1f);
  EXPECT_EQ(Vec2(CameraFollow::Inst().Offset), Vec2(0, 0.5f));
  EXPECT_THAT(Squad(), ElementsAre("10001", "10002"));
  ExpectControl();
}

TEST_F(BombingRun, ATalkAtTheEndOfItsMissionIsHeardBeforeTheGooseTakesOff) {
  Write(Edit(MISSION_INFO::Get("M1004")).CompleteDialogueID, "R0001-01");
  const Object& goose = Map().GetNPC("3006")->Trans();
  const float start = goose.Position().x;
  // Run presses no key in these five seconds, so the talk stays open and the goose may not move at
  // all. The tapping in ReadUntilFreeIn then ends the talk and lets it fly.
  Run("kills M10106 1; wait 5");
  EXPECT_EQ(goose.Position().x, start);
  ReadUntilFreeIn(ThirdPost);
  EXPECT_THAT(Heard, ElementsAre("R0001-", "SP1010"));
  ExpectControl();
}

TEST_F(BombingRun, IfItIsBrokenOffTheGooseStillFlies) {
  // Twelve seconds lie past the 10.4 by which the pictures are up in the undisturbed flight, so
  // the break falls after their start. The player then flies by the menu, and M2001 must be under
  // way all the same.
  Run("kills M10106 1; wait 12");
  BreakOff();
  ExpectControl();
  Run("use 3006; wait 0.3; tap itemBasecamp");
  ReadUntilFreeIn(ThirdPost);
  EXPECT_TRUE(USER::GetMission("M2001")->IsProgress());
}

TEST_F(BombingRun, ALeaderWhoFallsWithTheLastBriarComesAlong) {
  Leader().OnDamage(nullptr, nullptr, 100000, eHitType::BodyT);
  Run("wait 0.2; kills M10106 1; wait 8");
  EXPECT_FALSE(UIWindowManager::IsShow<UIWindowGameOver>());
  ReadUntilFreeIn(ThirdPost);
  ExpectControl();
}

TEST_F(StoryScene, StairfootIsShownAfterTheFirstFlightThereOnly) {
  Arrive(ThirdPost, {7.8f, 5.3f}, "done M1004");
  Run("mission M2003; use 3006; wait 0.3; tap itemCitadel");
  Game.Until("the scene has begun", [] { return UIWindowManager::IsShow<UIWindowJoinCitadel>(); });
  ReadUntilFreeIn(Footgate);
  EXPECT_THAT(Heard, ElementsAre("SP2011"));
  EXPECT_EQ(USER::Data().World.LastMapID, "3");
  ExpectControl();

  // ReadUntilFreeIn would tap a repeated scene away and so hide it. This flight is therefore
  // followed by a plain wait, after which the leader must already be free.
  Run("move Zone_KX01Y01; use 3006; wait 0.3; tap itemCitadel");
  WaitForMap();
  Game.Pass(0.2);
  EXPECT_EQ(Map().CurMapID, Footgate);
  ExpectControl();
}

class Launch : public StoryScene {
 protected:
  void SetUp() override {
    Arrive(Slip, {-3.5f, -3.5f}, "facility 3009; done Repaired_3009");
    Run("use 3009; tap TXT_OK; wait 0.1");
    ASSERT_TRUE(UIWindowManager::IsShow<UIWindowReadyOlympus>());
  }
};

TEST_F(Launch, TheSwiftFliesWhenTheLettersAreWrittenAndCanComeBack) {
  ReadUntilFreeIn(Dock);
  EXPECT_THAT(Heard, ElementsAre("SP2081", "SP3001"));
  EXPECT_EQ(USER::Data().World.LastMapID, "4");
  ExpectControl();
  Run("use 6399; tap TXT_OK");
  ReadUntilFreeIn(Slip);
}

TEST_F(Launch, BrokenOffItPlaysAtTheNextStartAndTheSwiftStillFlies) {
  Game.Pass(2);
  // Nothing has been read so far, so Heard is empty and both talks must come after the restart.
  // BreakOff would not do, as it expects that no event is running.
  Restart();
  ReadUntilFreeIn(Dock);
  EXPECT_THAT(Heard, ElementsAre("SP2081", "SP3001"));
  ExpectControl();
}

TEST_F(Launch, ACrashOnArrivalLeavesThePlayerHisWelcome) {
  ReadUntil("the squad is welcomed", [&] { return !Heard.empty() && Heard.back() == "SP3001"; });
  // The welcome must be opened anew to get on the list again. SP2081 has to stay off it, which
  // shows that the launch itself is not repeated.
  Heard.clear();
  Crash();
  ReadUntilFreeIn(Dock);
  EXPECT_THAT(Heard, ElementsAre("SP3001"));
}

// Voss is on the bench, so that the squad of the last stand has nobody in common with the real one.
class LastStand : public StoryScene {
 protected:
  void SetUp() override {
    Run("join 10003 10002");
    // 10001 gets slot 0, 10003 slot 1 and 10002 slot 2. ExpectFreePlay wants 10003 and 10002 back
    // in just this order, without 10001.
    for (int slot = 0; const char* const id : {"10001", "10003", "10002"}) USER::GetChar(id)->TeamSlot = slot++;
    USER::Option().IsDmgDisplay = true;
    Arrive(KeepersRoom, {15, -2}, "done M2001");
    Run("mission M3002");
  }

  // Valid RestoreData is taken as the sign that the real squad has been set aside. ExpectFreePlay
  // asks for the reverse: the data cleared, the old squad back and the damage display on again, as
  // SetUp had left it.
  void AwaitBattle() {
    ReadUntil("the battle has begun", [] { return USER::Event().RestoreData.Valid; });
    EXPECT_EQ(Map().CurMapID, KeepersRoom);
    EXPECT_THAT(Squad(), ElementsAre("10001"));
    EXPECT_FALSE(USER::Option().IsDmgDisplay);
  }

  void ExpectFreePlay() {
    EXPECT_EQ(Map().CurMapID, HarbourGreen);
    EXPECT_EQ(USER::Data().World.LastMapID, "2");
    EXPECT_THAT(Squad(), ElementsAre("10003", "10002"));
    EXPECT_LT(USER::GetChar("10001")->HP, 10000);
    EXPECT_TRUE(USER::Option().IsDmgDisplay);
    EXPECT_TRUE(USER::GetMission("M3002")->IsComplete());
    EXPECT_FALSE(USER::Event().RestoreData.Valid);
    ExpectControl();
  }

  static void BeatKeeper() {
    // The loop walks a copy, so that a change of CharList during OnDamage cannot upset its
    // iterators.
    for (BaseChar* const c : std::vector(CharManager::Inst().CharList))
      if (c->CharID() == "MB2010") c->OnDamage(&Leader(), nullptr, 99'999'999, eHitType::BodyT);
  }
};

TEST_F(LastStand, VossHoldsTheDoorAloneAndTheOldSquadGoesHome) {
  Run("ride 3101");
  BeatKeeper();
  AwaitBattle();
  Game.Pass(12);
  EXPECT_TRUE(Leader().CurAmmo() > 0 || Leader().IsReloadAI) << "his gun is empty, and nobody loads it";
  EXPECT_LT(DistanceTo({-4, 7}), 0.5f);
  EXPECT_EQ(std::ranges::count(USER::Data().World.Mobs, true, &UserSpawnMob::IsRealtime), 3 + 4);

  ReadUntilFreeIn(HarbourGreen);
  EXPECT_THAT(Heard, testing::IsSupersetOf({"SP3021", "SP3031"}));
  EXPECT_FALSE(Leader().IsRidingGoliath());
  ExpectFreePlay();
  Run("move Zone_KX01Y01");
  ASSERT_TRUE(Map().GetNPC("3101"));
  EXPECT_EQ(Vec2(Map().GetNPC("3101")->Trans().Position()), Vec2(-4.6f, 5.1f));
}

TEST_F(LastStand, BrokenOffInTheKeepersLastWordsItPlaysAtTheNextStart) {
  BeatKeeper();
  ReadUntil("the Keeper speaks", [&] { return !Heard.empty() && Heard.back() == "SP3021"; });
  Restart();
  AwaitBattle();
  // The first break has to end the battle and bring the squad back. The second shows that this
  // result lasts over another start.
  BreakOff();
  BreakOff();
  ExpectFreePlay();
}

TEST_F(LastStand, ACrashBringsNeitherTheKeeperBackNorTheEndingToNothing) {
  BeatKeeper();
  // This crash comes before any scene is read, the next one in the midst of the battle. Each time
  // the stand must be reached again without a second BeatKeeper.
  Crash();
  AwaitBattle();
  Crash();
  AwaitBattle();
  ReadUntilFreeIn(HarbourGreen);
  ExpectFreePlay();
}

TEST_F(LastStand, BrokenOffInTheBattleItEndsAtHarbourGreen) {
  BeatKeeper();
  AwaitBattle();
  Game.Pass(17);  // Voss is falling, in slow motion.
  // Makes sure that the break falls into the slow motion; if the battle's timing changes, the test
  // stops here. ExpectFreePlay wants a time scale of 1, so the slowness must not outlive the
  // restart.
  ASSERT_LT(Time::Scale(), 1);
  BreakOff();
  ExpectFreePlay();
}

TEST_F(LastStand, BrokenOffInThePicturesItEndsAtHarbourGreen) {
  BeatKeeper();
  ReadUntil("the crew have come", [&] { return std::ranges::count(Heard, "SP3031") > 0; });
  BreakOff();
  ExpectFreePlay();
}

TEST_F(LastStand, ItWaitsForASquadThatIsCarriedHomeMeanwhile) {
  // Leader and Keeper are struck with no frame between, so the ending is due while the squad is
  // down. It has to hold back until the camp is reached, and AwaitBattle then wants the battle in
  // the KeepersRoom, far from that camp.
  Leader().OnDamage(nullptr, nullptr, 100000, eHitType::BodyT);
  BeatKeeper();
  ReadUntil("the choices are shown", [] { return UIWindowManager::IsShow<UIWindowGameOver>(); });
  Game.Pass(1.1);
  Game.Tap("TXT_GAME_OVER_BASECAMP");
  ReadUntil("the leader limps into the camp", [] { return Map().CurMapID == ThirdPost; });
  AwaitBattle();
  ReadUntilFreeIn(HarbourGreen);
  EXPECT_GT(Leader().HP, 0);
  ExpectControl();
}

TEST_F(LastStand, ItWaitsForAPlayerWhoLooksIntoHisBag) {
  Run("key Inventory");
  // Sets the ending off directly, with the Keeper unbeaten and the bag open. Closing the bag must
  // be enough to let it begin.
  Event_EndingOlympus::Create();
  Game.Pass(3);
  EXPECT_FALSE(World().IsEvent());
  Run("key Back");
  AwaitBattle();
}

class Timeline : public StoryScene {
 protected:
  // The timeline is opened from the pause window, so ExpectWayBack needs two Backs, one for each
  // window.
  void Open(std::string_view steps) {
    Begin(Weir, steps);
    Run("key Back; tap TXT_PAUSE_TIMELINE");
  }
  static UIWindowTimeline& Window() { return *UIWindowManager::Find<UIWindowTimeline>(); }
  // Clicks the item at the index of the row, which relies on the layout keeping the order of
  // DataList. A failed ASSERT leaves only this function, and the calling test goes on.
  static void Replay(std::string_view id) {
    const auto at = std::ranges::find(Window().DataList, id, [](const auto* row) { return row->TimeLineID(); });
    ASSERT_NE(at, Window().DataList.end()) << id;
    Window().Host().GetAllBelow<LayoutItemTimeline>(false).at(at - Window().DataList.begin())->OnItemClick();
  }
  static std::string Progress() {
    const UserData& data = USER::Data();
    return Json::Write(data.Story) + Json::Write(data.Event) + Json::Write(data.Inventory) + Json::Write(data.CharList);
  }
  void ExpectWayBack() {
    EXPECT_EQ(UIWindow::TopWindow(), &Window());
    EXPECT_TRUE(Window().IsShow());
    Run("key Back; key Back");
    ExpectControl();
  }
};

TEST_F(Timeline, AtFirstItHasOnlyTheOpening) {
  Open({});
  ASSERT_EQ(Window().DataList.size(), 1);
  EXPECT_EQ(Window().DataList[0]->TLUnLock, eTLUnLock::UnLock);
}

TEST_F(Timeline, EachScenePlaysAgainAndChangesNothing) {
  Open("done M1004 M2003 Spacecraft_First M3001 M3002");
  const std::string before = Progress();
  // The loop variable is a std::string, as != between a plain char pointer and a literal would
  // compare addresses.
  for (const std::string id : {"SP1001", "SP1010", "SP2011", "SP2081", "SP3021", "SP3031"}) {
    SCOPED_TRACE(id);
    Heard.clear();
    Replay(id);
    Game.Pass(0.1);
    EXPECT_EQ(UIWindowManager::Inst().UIDialog->Live(), id != "SP1010") << "the other pictures cover the plates";
    // Back ends a replayed opening, as the next test shows, so it is not tried for SP1001; the
    // other scenes must withstand it. Afterwards the scale has to be 0 again, because the pause
    // still lies beneath the timeline.
    ReadUntil("the timeline is back", [] { return Window().IsShow() && !UIFade::Playing(); }, id != "SP1001");
    EXPECT_THAT(Heard, testing::Contains(id));
    EXPECT_EQ(Time::Scale(), 0);
    EXPECT_EQ(Progress(), before);
  }
  ExpectWayBack();
}

TEST_F(Timeline, TheBackKeyEndsTheOpeningEvenUnderItsCover) {
  Open({});
  Replay("SP1001");
  ReadUntil("the screen darkens", UIFade::Playing, false);
  Run("wait 1; key Back; wait 1");
  EXPECT_FALSE(CharRTManager::Inst().UseCustom);
  ExpectWayBack();
}

TEST_F(StoryScene, ACompanionIsAnsweredByKeys) {
  Begin("Zone_X11Y16");
  Use("10003");
  UIWindowDialogue& talk = *UIWindowManager::Find<UIWindowDialogue>();
  Game.Until("he speaks", [&] { return talk.IsShow(); }, 3);
  ReadUntil("he asks to come along", [&] { return talk.MenuRect->Host().Active(); });
  // This press comes as soon as the menu is up and must choose nothing. Half a second later keys
  // count: Right lights item 1, Left goes back to item 0, and Confirm takes that one, with which
  // he joins.
  Game.Tap(Key::Act);
  ASSERT_TRUE(talk.IsShow()) << "that press was meant for the words before";
  Game.Pass(0.5);
  Game.Tap(Key::Right);
  EXPECT_TRUE(talk.MenuItems[1]->Lit->Host().Active());
  Game.Tap(Key::Left);
  Game.Tap(Key::Confirm);
  EXPECT_FALSE(talk.IsShow());
  const TeamChar* const lind = CharManager::Inst().GetTeamChar("10003");
  ASSERT_TRUE(lind);
  EXPECT_GT(DistanceTo(lind->Trans().Position()), 0.4f) << "he stands in her place";
}

TEST_F(StoryScene, WhomTheBackKeyHasCutShortStillComesAlong) {
  Begin("Zone_X11Y16");
  Use("10003");
  Game.Until("he speaks", [] { return UIWindowManager::IsShow<UIWindowDialogue>(); }, 3);
  Game.Tap(Key::Back);
  EXPECT_FALSE(UIWindow::TopWindow());
  Use("10003");
  EXPECT_TRUE(CharManager::Inst().GetTeamChar("10003"));
}

TEST_F(StoryScene, EverybodyWhoSpeaksHasAFigure) {
  Begin(Camp);
  std::set<std::string> speakers;
  for (const DialogueInfo& line : DIALOGUE_INFO::Rows()) speakers.insert(line.CharID());
  speakers.erase("All");
  for (const std::string& id : speakers) {
    // Set to null for each speaker, so that the portrait of the one before cannot pass for a
    // missing one.
    ICharRT* portrait = nullptr;
    CharRTManager::Inst().GetRT(id, false, true, portrait);
    EXPECT_TRUE(portrait) << "'" << id << "'";
    CharRTManager::Inst().RemoveNPC();
  }
}

}  // namespace
