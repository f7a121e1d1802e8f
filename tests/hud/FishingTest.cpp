/*
 * Plays fishing at one place from the cast through the bite to the catch, and breaks it off at
 * each stage. Cast opens the panel, WaitForBite waits for the key to pull, and Pull taps it as
 * often as the test wants. They must be called in that order, since pulls count only during the
 * bite.
 */
#include "core/text/STRING.h"
#include "data/places/FishInfo.h"
#include "hud/control/UIItemControlFishing.h"
#include "hud/control/UIWindowControl.h"
#include "save/combat/PlayData.h"
#include "tests/hud/Notices.h"
#include "tests/play/WorldFixture.h"

namespace {

class Fishing : public WorldFixture {
 protected:
  static constexpr std::string_view Place = "5001", Fish = "44003";

  // Enemies are cleared so that the only hits on the leader are those the tests deal through
  // HitLeader.
  void SetUp() override {
    Begin(Weir);
    CharManager::ClearAllEnemys();
  }
  static UIWindowControl& Window() { return *UIWindowControl::This(); }
  static UIItemControlFishing& Panel() { return *Window().Fishing; }

  void Cast() {
    Use(Place);
    ASSERT_TRUE(Window().IsFishing());
  }
  void WaitForBite() {
    Game.Until("a fish bites", [] { return Play::Find("btnClick"); }, 10);
  }
  void Pull(int times) {
    while (times-- > 0) Game.Tap(Key::Act);
  }
  void WaitForTheEnd() {
    Game.Until("fishing is over", [] { return !Window().IsFishing(); }, 10);
  }
  static void HitLeader() { Leader().OnDamage(nullptr, nullptr, 1, eHitType::BodyT); }
};

TEST_F(Fishing, EnoughPullsLandTheFishAndOneTooFewLoseIt) {
  Cast();
  WaitForBite();
  // One pull short of what the fish asks for, the closest way to lose it.
  Pull(Panel().Data->PushButtonCount() - 1);
  WaitForTheEnd();
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_FISHING_FAIL"));
  EXPECT_EQ(Held(Fish), 0);

  Cast();
  // One fish and a bonus of 2 make the 3 expected below; the first attempt left none.
  PlayData::SquadInst().FishingBonus = 2;
  WaitForBite();
  Pull(Panel().Data->PushButtonCount());
  HitLeader();  // It is too late for that to matter.
  WaitForTheEnd();
  EXPECT_EQ(Held(Fish), 3);
}

TEST_F(Fishing, AHitOrThePlayerEndsItInEveryState) {
  const std::pair<const char*, std::function<void()>> ends[] = {
      {"a hit while casting", [&] { Game.Pass(0.2), HitLeader(); }},
      {"a hit while waiting", [&] { Game.Pass(3), HitLeader(); }},
      {"a hit during the bite", [&] { WaitForBite(), Pull(1), HitLeader(); }},
      {"the key while casting", [&] { Game.Pass(0.2), Game.Tap("btnFishing"); }},
      {"the key while waiting", [&] { Game.Pass(3), Game.Tap("btnFishing"); }},
  };
  for (const auto& [name, end] : ends) {
    SCOPED_TRACE(name);
    Cast();
    end();
    EXPECT_FALSE(Window().IsFishing());
    EXPECT_FALSE(Leader().IsFishing);
    EXPECT_TRUE(Play::Find("controlBtn"));
    // After 4.5 seconds the notice is read ten times, a second apart. A single look at the end
    // could miss one that a leftover of the fishing had put up and taken down.
    Game.Pass(4.5);
    for (int second = 0; second < 10; ++second, Game.Pass(1)) EXPECT_EQ(LastNotice(), "") << "nothing goes on unseen";
  }
}

TEST_F(Fishing, APlaceWithoutFishGivesTheControlsBack) {
  Window().OnFishing("no such place");
  EXPECT_FALSE(Window().IsFishing());
  EXPECT_TRUE(Play::Find("controlBtn"));
}

// The fish is handed over at the end of the result, not at the last pull, so closing the window in
// between leaves the bag empty.
TEST_F(Fishing, TheResultEndsWithItsWindow) {
  Cast();
  WaitForBite();
  Pull(Panel().Data->PushButtonCount());
  UIWindowManager::Inst().ClearWindow();
  Game.Pass(6);
  EXPECT_EQ(Held(Fish), 0);
}

}  // namespace
