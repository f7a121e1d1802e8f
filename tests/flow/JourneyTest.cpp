/*
 * Starts each thing that can move or hold the squad in the middle of each other one, and checks
 * that the squad ends in one place and free to move. Prepare sets up the same field and mission, a
 * Running is brought to a certain moment, a Next is begun on top, PlayOn plays until all is quiet,
 * and ExpectArrivalAt looks at the result. Beside them, a check after every frame sees that no
 * keys show during scenes. The later tests take single cases further, such as fishing, a transport
 * called off and a defeat met by a scene.
 */
#include "data/supports/BedInfo.h"
#include "engine/scene/Time.h"
#include "flow/story/UIWindowDialogue.h"
#include "flow/story/events/Event_EndingOlympus.h"
#include "flow/story/scenes/UIWindowScene.h"
#include "hud/control/UIWindowControl.h"
#include "hud/menu/UIWindowGameOver.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/windows/UIFade.h"
#include "presentation/windows/UIFillButton.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/play/WorldFixture.h"
#include "units/transports/Monster_PC_Aircraft.h"
#include "world/gates/Gate.h"
#include "world/gates/GateManager.h"

namespace {

// Everything that moves the squad is begun in the middle of everything else.
class Journeys : public WorldFixture {
 protected:
  static constexpr std::string_view LongField = "Zone_X14Y17", ThirdPost = "Zone_KX01Y01",
                                    HarbourGreen = "Zone_KX01Y02";

  struct Goal {
    std::string_view Map;
    // Empty where the squad may stand anywhere on the map.
    std::optional<Vec2> At;
  };
  // What goes on when the next thing begins. Some of it ends for that, and the rest keeps the squad.
  struct Running {
    const char* Name;
    std::function<void()> Begin;
    // True if it holds the squad to its end, so that its own goal wins over that of what comes
    // next.
    bool Keeps;
    Goal Leads;
  };
  struct Next {
    const char* Name;
    std::function<void()> Begin;
    bool Waits;  // for whatever keeps the squad
    Goal Leads;
  };

  void SetUp() override {
    Run("taught; level 40; join 10002; done M0004");
    Game.Enter(LongField);
    BaseChar::Locked = true;
    // Hooked in here so that it runs in all the journeys below, including those frames in which
    // PlayOn merely waits.
    Game.AfterFrame.Add(ExpectNoKeysInScenes);
  }

  // Each pair needs this anew, since the last one may have ended on another map or moved the
  // mission on.
  void Prepare() {
    World().MoveMap(LongField, Vec2(0, -3), false);
    WaitForMap();
    CharManager::ClearAllEnemys();
    Run("mission M1004");
    USER::GetMission("M1004")->State = eStoryStepState::Start;
    // The count stands one short, so that the single kill of KillTheLastBriar sets off the bombing
    // run.
    USER::Data().MissionCounter.SetCount(eMissionType::Kill, "M10106", {}, 89);
  }

  static void Sleep() { World().Sleep(*BED_INFO::Get(1)); }
  // Only strikes the leader down and returns, so the next thing can begin before the choices are
  // shown. KillLeader is for the tests that need those choices.
  static void Fall() { Leader().OnDamage(nullptr, nullptr, 1'000'000, eHitType::BodyT); }
  static void HoldTheDoor() { Event_EndingOlympus::Create(); }
  void KillTheLastBriar() { Run("kills M10106 1"); }
  void GoHome() {
    KillLeader();
    Game.Tap("TXT_GAME_OVER_BASECAMP");
  }

  // One of the three is enough, so a single window left behind in a scene is found out.
  static bool HasKeys() {
    return UIWindowControl::This()->IsShow() || UIWindowWorldHud::Inst()->IsShow() ||
           UIWindowWorldMain::Inst()->IsShow();
  }
  static void ExpectNoKeysInScenes() {
    if (Journey::Now() == eJourney::Scene || Journey::Now() == eJourney::WayHome) EXPECT_FALSE(HasKeys());
  }

  // The player reads whatever comes, and goes home when he is beaten. Nothing more may come in the ten seconds after.
  void PlayOn() {
    // Frames without anything going on, in a row. One busy frame sets it back to 0, so a late
    // scene or window is still caught.
    int calm = 0;
    const auto hasEnded = [&] {
      if (Play::Find("TXT_GAME_OVER_BASECAMP")) Game.Tap("TXT_GAME_OVER_BASECAMP");
      // Presses on one frame in 16, which leaves a talk time between two presses.
      if (Time::Frame() % 16 == 0 && (UIWindowManager::IsShow<UIWindowDialogue>() || Scene::Find<UIWindowScene>()))
        Game.Tap(Key::Confirm);
      // The state of the defeat is asked as well, because the leader may be down before any window
      // shows it.
      const bool isBusy = Journey::Now() != eJourney::None || UIFade::Playing() || UIWindow::TopWindow() ||
                          World().GameOverState == eGameOverState::Start;
      calm = isBusy ? 0 : calm + 1;
      return calm > 600;
    };
    Game.Until("the squad is free", hasEnded, 150);
  }

  void ExpectArrivalAt(const Goal& goal) {
    EXPECT_EQ(Map().CurMapID, goal.Map);
    EXPECT_EQ(USER::Data().World.LastZoneID, goal.Map);
    // Loading two maps on top of each other would leave the gates of both.
    EXPECT_EQ(Map().Gates.size(), MapData::Load(Map().CurMapID)->Gates.size()) << "two maps lie in one";
    if (goal.At) EXPECT_LT(DistanceTo(*goal.At), 0.5f);
    EXPECT_TRUE(HasKeys() && UIWindowControl::This()->Enabled());
    EXPECT_FALSE(World().BlockEsc());
    // An aircraft may still be flying off, but not together with a call that still stands.
    EXPECT_FALSE(CharManager::Node()->GetBelow<Monster_PC_Aircraft>(false) && World().IsCalledEMP());
    EXPECT_EQ(Time::Scale(), 1);
    const Vec2 before = CharManager::LeaderPos();
    Run("stick -1,0; wait 0.3; stick 0,0");
    EXPECT_GT(DistanceTo(before), 0.3f);
  }
};

TEST_F(Journeys, OneAtATime) {
  const Goal here{LongField, {}}, camp{Camp, Vec2(7.8f, 5.3f)}, hull{HullField, Vec2(-40, 0)}, weir{Weir, Vec2(0, 0)},
      thirdPost{ThirdPost, Vec2(11, -1.8f)}, green{HarbourGreen, Vec2(0, 0)};
  // Begun alike as a first and as a second thing, so both tables share these two.
  const auto call = [&] { World().CallEMP(hull.Map, *hull.At); };
  const auto move = [&] { World().MoveMap(weir.Map, *weir.At, false); };
  // The time passed after each beginning picks the moment: 3 seconds after the call the transport
  // is on its way, after 9 it stands on the ground.
  const Running running[] = {
      {"a gate's bar fills", [&] { StopAt(Threshold(*Map().Gates.back())), Game.Pass(1); }, false, here},
      {"a map loads", [&] { move(), Game.Frames(1); }, true, weir},
      {"the transport comes", [&] { call(), Game.Pass(3); }, false, here},
      {"the transport has landed", [&] { call(), Game.Pass(9); }, false, here},
      {"the squad sleeps", [&] { Sleep(), Game.Pass(2); }, true, here},
      {"the squad wakes", [&] { Sleep(), Game.Pass(3.5); }, true, here},
      {"the squad leaves for home", [&] { GoHome(), Game.Pass(0.5); }, true, camp},
      {"the leader limps in", [&] { GoHome(), Game.Pass(4); }, true, camp},
      {"the bombs fall", [&] { KillTheLastBriar(), Game.Pass(7); }, true, thirdPost},
      {"Voss holds the door", [&] { HoldTheDoor(), Game.Pass(9); }, true, green},
  };
  // Two of them wait for whatever holds the squad and then still have their turn. The others are
  // dropped if the squad is held.
  const Next next[] = {
      {"another map", move, false, weir},
      {"the transport", call, false, hull},
      {"sleep", Sleep, false, here},
      {"a deadly hit", Fall, false, camp},
      {"the bombing run", [&] { KillTheLastBriar(); }, false, thirdPost},
      {"the last stand", HoldTheDoor, true, green},
      {"the way home", [] { World().GoBasecamp(); }, true, camp},
  };
  // Ten by seven, so 70 pairs, each named in the trace.
  for (const Running& first : running) {
    for (const Next& second : next) {
      SCOPED_TRACE(std::string(second.Name) + " while " + first.Name);
      Prepare();
      first.Begin();
      second.Begin();
      PlayOn();
      // Sleep begun while a map loads is dropped, so the squad ends at Weir. The last stand begun
      // at the same moment waits and ends on HarbourGreen. Sleep begun while a gate's bar fills
      // wins, as the bar does not keep the squad.
      ExpectArrivalAt(first.Keeps && !second.Waits ? first.Leads : second.Leads);
    }
  }
}

// It needs the squad to stay where it is.
TEST_F(Journeys, NobodyFishesFiresOrWaitsForTheTransportOnANewMap) {
  const auto arrive = [&](std::string_view map) {
    World().MoveMap(map, MapData::Load(map)->Gates.front().GetPos(), false);
    WaitForMap();
    CharManager::ClearAllEnemys();
  };
  arrive(Weir);
  // Fishing goes on while the transport is called, so the journey is what has to end it.
  Use("5001");
  World().CallEMP(HullField, Vec2(-40, 0));
  ASSERT_TRUE(UIWindowControl::This()->IsFishing() && World().IsCalledEMP());
  Game.Until("the transport has taken the squad along", [] { return Map().CurMapID == HullField; }, 15);
  WaitForMap();
  EXPECT_FALSE(UIWindowControl::This()->IsFishing() || Leader().IsFishing);
  EXPECT_FALSE(UIWindowWorldHud::Inst()->EmpServiceBtn->IsFilling());

  arrive(Camp);
  PlayOn();
  // The key stays held through the gate. The rounds are counted once loading has begun and must be
  // the same afterwards, or he has fired on the way.
  Game.Hold("controlBtn");
  StopAt(Threshold(*Map().FindGate(Weir)));
  Game.Until("the map loads", [] { return World().IsLoading; }, 5);
  const int rounds = Leader().CurAmmo();
  WaitForMap();
  EXPECT_EQ(Leader().CurAmmo(), rounds);
}

TEST_F(Journeys, AnAircraftThatIsCalledOffLeavesAndCanBeCalledAgain) {
  World().CallEMP(HullField, Vec2(-40, 0));
  Game.Pass(9);
  // Sleep calls the landed aircraft off. The button must come back, and six seconds later the
  // aircraft has to be gone.
  Sleep();
  PlayOn();
  EXPECT_TRUE(Play::Find("empServiceBtn"));
  Game.Pass(6);
  EXPECT_FALSE(CharManager::Node()->GetBelow<Monster_PC_Aircraft>(false));
  World().CallEMP(HullField, Vec2(-40, 0));
  PlayOn();
  EXPECT_EQ(Map().CurMapID, HullField);
}

TEST_F(Journeys, ABeatenSquadIsGreetedWhenItHasComeRound) {
  USER::UnlockChar("10003", 3);
  GoHome();
  Game.Until("the crew speaks", [] { return UIWindowManager::IsShow<UIWindowDialogue>(); });
  // The talk may open only when the way home is over, or the two would hold the squad at once.
  EXPECT_EQ(Journey::Now(), eJourney::None);
  EXPECT_EQ(Map().CurMapID, Camp);
  PlayOn();
}

TEST_F(Journeys, ASceneThatHelpsTheLeaderUpLeavesThePlayerHisRevival) {
  // Once the scene comes before the choices are shown and once after, when it has to take their
  // window away.
  for (const bool isAsked : {false, true}) {
    Prepare();
    isAsked ? KillLeader() : Fall();
    Run("wait 0.2");
    KillTheLastBriar();
    EXPECT_FALSE(UIWindowManager::IsShow<UIWindowGameOver>());
    PlayOn();
    EXPECT_EQ(Map().CurMapID, ThirdPost);
    // It was the scene that helped him up, so the revival of the player must not be used up.
    EXPECT_TRUE(USER::Data().IsRevive);
  }
}

}  // namespace
