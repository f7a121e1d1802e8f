/*
 * Follows a defeat from the fall of the leader to the moment when the player has control again.
 * The tests take the ways out one by one: beginning again, skipping the crash site, reviving on
 * the spot, going home, or quitting without a choice. Around them stand the price of a defeat,
 * what is told about it, and keys or talks that get in the way of the choice. ExpectPlayable
 * closes several of them, since a defeat touches time, keys and colliders that must all be given
 * back.
 */
#include "combat/character/BuffManager.h"
#include "combat/projectiles/BulletCollider.h"
#include "combat/rules/Salvage.h"
#include "data/items/ItemInfo.h"
#include "engine/scene/Time.h"
#include "flow/story/UIWindowDialogue.h"
#include "hud/menu/UIWindowGameOver.h"
#include "presentation/Hooks.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/Override.h"
#include "tests/play/WorldFixture.h"
#include "world/missions/MissionManager.h"
#include "world/pickups/DropItemBox.h"

namespace {

using testing::HasSubstr;

class GameOver : public WorldFixture {
 protected:
  // It walks the leader a little way, so a check of where he stands has to come before it. The
  // collider must be live again, or nothing could hit him.
  void ExpectPlayable() {
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_FALSE(World().BlockEsc());
    EXPECT_TRUE(Leader().Comp_BulletCollider_BodyT->Host().Live());
    const Vec2 from = CharManager::LeaderPos();
    Run("stick 1,0; wait 0.4; stick 0,0");
    EXPECT_GT(DistanceTo(from), 0.3f);
  }

  void GoHome() {
    Game.Tap("TXT_GAME_OVER_BASECAMP");
    // Arrival alone is not enough: the squad is held for a while in the camp, and the tests need
    // it free.
    Game.Until("the squad has come round", [] { return !Journey::KeepsSquad(); });
  }
};

TEST_F(GameOver, AtTheCrashSiteOneCanBeginAgain) {
  Run("world Zone_X10Y15 -21,-1.5");
  KillLeader();
  EXPECT_FALSE(Play::Find("TXT_GAME_OVER_REVIVE"));
  Game.Tap(Key::Back);
  Game.Tap("TXT_GAME_OVER_AGAIN");
  // The fall was at -21, so standing near -59.2 shows that the start was taken up again, not the
  // place of the fall.
  EXPECT_LT(DistanceTo({-59.2f, 0.1f}), 0.5f);
  EXPECT_TRUE(Leader().IsMaxHP());
  ExpectPlayable();
}

TEST_F(GameOver, WhoSkipsTheCrashSiteFindsKitAndMapInTheCamp) {
  Run("world; wait 1");
  KillLeader();
  Game.Tap("TXT_GAME_OVER_SKIP");
  WaitForMap();
  EXPECT_EQ(Map().CurMapID, Camp);
  EXPECT_THAT(USER::Data().MonologueList, testing::IsSupersetOf({"Start001", "Start013"}));
  ExpectPlayable();

  // Whoever skips the site has not picked up what lies there, so both things must be found in the
  // camp for the first missions to be completed.
  Use("1002");
  Use("1001");
  Game.Until("nothing is left of the first step", [] { return USER::IsCompleteMission({"M0001", "M0002", "M0003"}); });
  EXPECT_TRUE(USER::GetMission("M0000")->IsProgress());
}

TEST_F(GameOver, AnAdRevivesOnTheSpotOnlyOnce) {
  Begin(Weir, "join 10002");
  // 10002 falls before the leader does, so the revival has to raise him as well.
  Run("hurt 10002 100000");
  const Vec2 place = CharManager::LeaderPos();
  KillLeader();
  Game.Tap("TXT_GAME_OVER_REVIVE");
  Game.Until("the leader stands", [] { return Leader().IsLive(); });
  EXPECT_LT(DistanceTo(place), 0.1f);
  for (const TeamChar* const member : CharManager::Inst().Teams)
    EXPECT_TRUE(member->IsMaxHP() && member->IsInvincible());
  ExpectPlayable();

  Game.Pass(3);
  KillLeader();
  // The one revival is spent, so the second defeat must not offer it.
  EXPECT_FALSE(Play::Find("TXT_GAME_OVER_REVIVE"));
}

TEST_F(GameOver, KeysOfTheFightChooseNothing) {
  Begin(Weir, "join 10002");
  Leader().OnDamage(nullptr, nullptr, 100000, eHitType::BodyT);
  // Held down as the window comes up, like a key still pressed from the fight. Neither its release
  // nor the four quick taps may choose.
  Input::Press(Key::Confirm);
  Game.Until("the choices are shown", [] { return UIWindowManager::IsShow<UIWindowGameOver>(); });
  Input::Release(Key::Confirm);
  for (int press = 0; press < 4; ++press) Game.Tap(Key::Confirm);
  // After a little over a second the same key counts. One press then picks the revival, for the
  // leader gets up on the map where he fell.
  Game.Pass(1.1);
  EXPECT_TRUE(UIWindowManager::IsShow<UIWindowGameOver>());
  Game.Tap(Key::Confirm);
  Game.Until("the leader has got up", [] { return Leader().IsLive(); });
  EXPECT_EQ(Map().CurMapID, Weir);
}

TEST_F(GameOver, ChoicesThatATalkCoversAtOnceCanStillBeMade) {
  Begin(Weir, "join 10002");
  Leader().OnDamage(nullptr, nullptr, 100000, eHitType::BodyT);
  Game.Until("the choices are shown", [] { return UIWindowManager::IsShow<UIWindowGameOver>(); });
  // The talk covers the choices as soon as they appear. Once it is closed, they must take keys
  // again and not stay locked.
  MissionManager::Inst().ShowDialogue(&Leader(), "10001", "7003-04", false);
  Game.Pass(0.5);
  UIWindowManager::Find<UIWindowDialogue>()->Close();
  Game.Pass(1.5);
  Game.Tap(Key::Confirm);
  Game.Until("the leader has got up", [] { return Leader().IsLive(); });
}

TEST_F(GameOver, TheWayHomeCostsHalfTheHealthAndLeavesSomethingBehind) {
  Begin(Mill, "join 10002; level 6; give 70001 40; facility 2009");
  BuffManager::Inst().AddBuff({}, true, "RESTED", {}, 900, 0.04f, 0.01f, 0);
  KillLeader();
  // Taken at the defeat, before the player has chosen. Of 40 between 2 and 6 go, and the message
  // has to name that very number.
  const int lost = 40 - Held("70001");
  EXPECT_THAT(lost, testing::AllOf(testing::Ge(2), testing::Le(6)));
  EXPECT_THAT(World().GameOverPenaltyMsg, HasSubstr("x" + std::to_string(lost)));

  GoHome();
  EXPECT_EQ(Map().CurMapID, Camp);
  EXPECT_LT(DistanceTo({7.8f, 5.3f}), 0.1f);
  // Half, rounded up: 261 at most would leave 131.
  for (const TeamChar* const member : CharManager::Inst().Teams) EXPECT_EQ(member->HP, (member->MaxHP + 1) / 2);
  EXPECT_EQ(CharManager::Inst().Teams.back()->ShieldRate(), 1) << "his shield has lost nothing";
  EXPECT_TRUE(Play::Find("tactical1"));
  // He holds his weapon again and no longer moves like a beaten man.
  EXPECT_TRUE(Leader().IsPlaying(Leader().GetAnimClip(eAnimClipType::Aim), Leader().AnimTrackAim()));
  EXPECT_EQ(World().GameOverPenaltyMsg, "");
  EXPECT_TRUE(USER::Data().BuffList.empty());
  ExpectPlayable();

  // The loss is not destroyed: it lies on the map of the defeat, marked as lost and in full
  // number.
  const auto left = USER::Data().World.GetDropItems(Mill);
  ASSERT_EQ(left.size(), 1);
  EXPECT_TRUE(left[0]->IsLost);
  EXPECT_EQ(left[0]->Item.Count, lost);
}

TEST_F(GameOver, OnlyThePenaltyIsToldWhoeverAndWhateverElseStaysBehind) {
  Begin(Weir, "join 10002 10003; level 6; give 70001 40; give 18001");
  // Something dropped earlier and a fallen comrade both stay behind too. Neither may add a notice
  // to the one about the penalty.
  GameUtil::DropItem(CharManager::LeaderPos(), "18001", 0, 0, 1, true);
  Run("hurt 10002 100000");
  static std::vector<std::string> told;
  const Override notice(Hooks::ShowNotice,
                        [](std::string_view text, float, int, float, NOTICE::Callback) { told.emplace_back(text); });
  KillLeader();
  GoHome();
  EXPECT_THAT(told, testing::ElementsAre(HasSubstr(ITEM_INFO::GetName("70001"))));
  EXPECT_EQ(USER::GetTeamSlot("10002"), 0);
}

TEST_F(GameOver, WhatWasLostIsToldOnlyOfTheLastDefeat) {
  Begin(Weir, "level 6; give 70001 1");
  World().OnGameOverPenalty();
  EXPECT_NE(World().GameOverPenaltyMsg, "");
  // With all that can be lost removed, the second defeat has nothing to take, and the text of the
  // first must not stand. The loop runs over a copy, since DelItem changes the list.
  for (const auto& item : std::vector(USER::Inventory().Datas))
    if (item->Data()->IsFailDrop) USER::Inventory().DelItem(item->Key());
  World().OnGameOverPenalty();
  EXPECT_EQ(World().GameOverPenaltyMsg, "");
}

TEST_F(GameOver, BeginnersLoseNothing) {
  // Level 5 is the last without a loss. The tests that expect one begin at 6.
  Begin(Weir, "level 5; give 70001 40");
  KillLeader();
  EXPECT_EQ(Held("70001"), 40);
}

TEST_F(GameOver, ThePenaltyNamesOnlyWhatThereWasOfThatQuality) {
  Begin(Weir, "level 6");
  for (int round = 0; round < 12; ++round) {
    // Fills up to 60 of one quality and a single one of the other before each round, 61 together.
    // A loss that falls on the single one must be told as 1, whatever number was meant to go.
    USER::AddItem("43001", 60 - USER::Inventory().GetTotalCount("43001", 0), 0, 0);
    USER::AddItem("43001", 1 - USER::Inventory().GetTotalCount("43001", 1), 1, 0);
    World().OnGameOverPenalty();
    // The bracket ends the number, so that "x1" is not found in "x12".
    EXPECT_THAT(World().GameOverPenaltyMsg, HasSubstr("x" + std::to_string(61 - Held("43001")) + "<"));
  }
}

TEST_F(GameOver, WhoQuitsWithoutChoosingWakesInTheCampWithoutTheFallen) {
  Begin(Weir, "join 10002 10003");
  Run("hurt 10002 100000");
  KillLeader();
  Restart();
  EXPECT_EQ(Map().CurMapID, Camp);
  EXPECT_EQ(USER::GetTeamSlot("10002"), 0);
  // 10003 still has his place, while the fallen 10002 has lost his.
  EXPECT_EQ(USER::GetTeamSlot("10003"), 2);
  ExpectPlayable();
}

}  // namespace
