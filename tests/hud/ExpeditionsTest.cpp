/*
 * Flies the squad between its two camps, the world mission zones and the challenge arena, and
 * checks what windows, rewards and save hold at each stage. A typical test sets the story with
 * BeginIn, opens an NPC's window with Visit, taps start, waits in Arrive and then acts in the new
 * zone. The trip home goes through another NPC, so a test often passes through Visit and Arrive
 * several times. Most expectations read what the HUD shows, through Words and ShownTasks, while
 * Held reads the inventory. Visit must come before a tap on a window's key, and Arrive before
 * anything that relies on the new map.
 */
#include "core/text/STRING.h"
#include "data/missions/ChallengeInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "hud/missions/UIItemReward.h"
#include "hud/missions/UIItemWorldMissionA_Mission.h"
#include "hud/missions/UIWindowChallenge.h"
#include "hud/missions/UIWindowWorldMissionA.h"
#include "hud/status/UIItemCurrentMission.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/combat/PlayData.h"
#include "save/map/MapData.h"
#include "tests/data/EditRow.h"
#include "tests/hud/Notices.h"
#include "tests/play/WorldFixture.h"
#include "units/enemy/EnemyChar.h"
#include "world/missions/ChallengeManager.h"

using testing::ElementsAre;
using testing::UnorderedElementsAre;

namespace {

// The player has come far enough for all flights, and stands in one of his two camps.
class Expedition : public WorldFixture {
 protected:
  static constexpr std::string_view ThirdPost = "Zone_KX01Y01", ColdStore = "Zone_W1_ColdStore",
                                    Pound = "Zone_C1_Pound";

  // The common progress is run first and the test's own steps after it, so these can build on it
  // or change it. Both come before Enter, so the camp is entered with the story already in place.
  void BeginIn(std::string_view camp, std::string_view steps) {
    Run("taught; done M0001 M0002 M0003 Join_4001 M0019-2; facility 3007 1");
    Run(steps);
    Game.Enter(camp, Vec2(8, -2.7f));
    BaseChar::Locked = true;
  }
  // Waits for whichever window comes to the top, so it serves talks, dialogs and mission windows
  // alike. It does not check that the right one opened; the taps that follow have to show that.
  void Visit(std::string_view npcID) {
    Use(npcID);
    Game.Until("a window has opened", [] { return UIWindow::TopWindow(); }, 3);
    Game.Pass(0.3);
  }
  // The map's ID alone is not enough: loading must be over and the flight's coroutine ended too. A
  // test that went on sooner could still be overtaken by the flight.
  void Arrive(std::string_view map) {
    Game.Until("the flight is over",
               [&] { return Map().CurMapID == map && !World().IsLoading && !World().CoroutineCallAircraft.Running(); });
  }
  // The expected spot is one unit below the NPC, with a tolerance of 0.3, so a squad that lands on
  // top of the NPC fails.
  void ExpectInFrontOf(std::string_view npcID) {
    EXPECT_LT(DistanceTo(MapData::GetNPC(Map().CurMapID, npcID)->Pos() - Vec3(0, 1)), 0.3f) << npcID;
  }
  // Null entries and the dead are passed over. The result is a snapshot of plain pointers and does
  // not follow later deaths or spawns, so fetch it again after each kill.
  static std::vector<BaseChar*> Foes(eMonsterCamp camp) {
    std::vector<BaseChar*> foes;
    for (BaseChar* const each : CharManager::Inst().CharList)
      if (each && each->IsLive() && each->Camp() == camp) foes.push_back(each);
    return foes;
  }
  // Deals one huge blow per count and takes a blow for a kill. Foes is asked anew each time
  // because the last victim must drop out of the list. When nobody is left, the assertion ends
  // this helper but not the test that called it.
  void Kill(eMonsterCamp camp, int count) {
    for (int i = 0; i < count; ++i) {
      ASSERT_FALSE(Foes(camp).empty());
      Foes(camp).front()->OnDamage(&Leader(), nullptr, 1000000, eHitType::BodyT);
      Game.Pass(0.2);
    }
  }
  // Hidden rewards are left out, so the length of the result is also the number of rewards in
  // view, and ElementsAre checks both at once.
  static std::vector<std::string> Words(const auto& rewards) {
    std::vector<std::string> words;
    for (const UIItemReward* const reward : rewards)
      if (reward->Host().Active()) words.push_back(reward->Desc->Text);
    return words;
  }
  // Reads the rows of the HUD and not the save, so a task that is saved but not displayed is
  // missing here.
  static std::vector<std::string> ShownTasks() {
    std::vector<std::string> ids;
    for (const auto* const row : UIWindowWorldMain::Inst()->Host().GetAllBelow<UIItemCurrentMission>(false))
      ids.push_back(row->UserData()->ID);
    return ids;
  }
  // Counts one quality at a time: the 10004 that a mission pays with quality 1 does not show up
  // under the default 0.
  static int Held(std::string_view item, int quality = 0) { return USER::Inventory().GetTotalCount(item, quality); }

  static UIWindowWorldMissionA& Missions() { return *UIWindowManager::Find<UIWindowWorldMissionA>(); }
  static UIWindowChallenge& Challenges() { return *UIWindowManager::Find<UIWindowChallenge>(); }
};

TEST_F(Expedition, AWorldMissionIsFlownToTwiceAndPaysAsItsTasksAreDone) {
  BeginIn(Camp, "");
  Visit("3007");
  EXPECT_THAT(Words(Missions().Rewards), ElementsAre("25%", "50%", "75%", "100%"));
  Game.Tap("startBtn");
  Game.Until("the crew talks", [] { return UIWindow::TopWindow(); }, 3);
  // The cap of 20 taps keeps a talk that never ends from hanging the test; Arrive then fails
  // instead. The comma makes the pause part of the loop's body.
  for (int taps = 0; taps < 20 && UIWindow::TopWindow(); ++taps) Game.Tap(Key::Act), Game.Pass(0.5);
  Arrive(ColdStore);
  ASSERT_TRUE(World().IsWorldMissinoMode());
  EXPECT_FALSE(Play::Find("btnWorldMap"));
  Kill(eMonsterCamp::Wilder, 12);
  Kill(eMonsterCamp::Scavenger, 2);
  EXPECT_TRUE(Play::Find("worldMissionProgress"));
  // Two of the four shares are full and the Scavenger task stands at 2 of 6, a third: 2.333 / 4 =
  // 0.583. The window later cuts this to "58%", which opens the rewards at 25% and 50% but not the
  // one at 75%.
  EXPECT_DOUBLE_EQ(World().WorldMissionRatio, (2 + 1. / 3) / 4);

  // Until the runway has been held there is only one camp to go back to.
  Visit("6101");
  Game.Tap("TXT_OK");
  Arrive(Camp);
  ExpectInFrontOf("3007");
  EXPECT_TRUE(World().IsDefaultMode());
  Visit("3007");
  EXPECT_EQ(Missions().BarText->Text, "58%");
  EXPECT_EQ(Missions().Missions[0]->Name->Text, "Weed the quay (Complete)");
  EXPECT_EQ(Missions().Missions[1]->Name->Text, "Close the Tally's counter (2/6)");
  EXPECT_THAT(Words(Missions().Rewards), ElementsAre("Claim", "Claim", "75%", "100%"));
  const int plates = Held("50011");
  Game.Tap(*Missions().Rewards[0]);
  EXPECT_EQ(Held("50011"), plates + 6);

  Game.Tap("startBtn");
  Arrive(ColdStore);
  // The four kills after this must add to the two from the first flight to make the six asked for,
  // so the count has to outlast both the way home and the restart.
  Restart();
  Kill(eMonsterCamp::Scavenger, 4);
  StopAt({16.6f, 6.2f});
  Game.Until("all is done", [] { return World().WorldMissionRatio == 1; }, 2);
  Visit("6101");
  Game.Tap("TXT_OK");
  Arrive(Camp);
  Visit("3007");
  EXPECT_THAT(Words(Missions().Rewards), ElementsAre("Complete", "Claim", "Claim", "Claim"));
  // Taken after the first reward was claimed, so the differences below belong to the other three
  // alone.
  const std::array before{Held("42002"), Held("51001"), Held("10004", 1)};
  EXPECT_TRUE(Util::IsActive(Missions().GetLayoutItem(0)->RewardImg));
  for (const size_t index : {1, 2, 3}) Game.Tap(*Missions().Rewards[index]);
  EXPECT_FALSE(Util::IsActive(Missions().GetLayoutItem(0)->RewardImg));
  // The extra parentheses are needed: without them the preprocessor would split the array at its
  // commas into several macro arguments.
  EXPECT_THAT((std::array{Held("42002") - before[0], Held("51001") - before[1], Held("10004", 1) - before[2]}),
              ElementsAre(3, 4, 1));
  EXPECT_EQ(Missions().UnlockCount, 1);
}

TEST_F(Expedition, TheStoryRestsDuringAWorldMissionAndGoesOnAfterEachWayHome) {
  // Each lambda has a type of its own, so std::function is what lets them share an array. The
  // three ways are death, the emergency service and the NPC at the landing place.
  const std::function<void()> ways[] = {
      [&] { KillLeader(), Game.Tap("TXT_GAME_OVER_BASECAMP"); },
      [&] { Game.Tap("empServiceBtn"), Game.Tap("TXT_OK"); },
      [&] { Visit("6101"), Game.Tap("TXT_OK"); },
  };
  BeginIn(Camp, "mission M0004-1");
  // Each round starts from the state in which the last one ended, so a way home that leaves
  // something of the mission behind also spoils the rounds after it.
  for (const auto& goHome : ways) {
    World().MoveMap(ColdStore, {-19.5f, -7.5f}, false);
    Arrive(ColdStore);
    Game.Pass(1);
    EXPECT_THAT(ShownTasks(), UnorderedElementsAre("W101-1", "W101-2", "W101-3"));
    goHome();
    Arrive(Camp);
    Game.Pass(12);
    EXPECT_THAT(ShownTasks(), ElementsAre("M0004-1"));
    // This camp is saved as "1" and the other as "2"; the mission zone must not have taken that
    // place.
    EXPECT_EQ(USER::Data().World.LastMapID, "1");
    EXPECT_TRUE(Play::Find("btnWorldMap") && Play::Find("empServiceBtn"));
    EXPECT_FALSE(Play::Find("worldMissionProgress"));
  }
}

// The locked choice lives through closing and reopening the window, hence "Lv. 5" at the second
// visit. Showing group 2 and then group 1 again drops it, and the level returns to 4 with a start
// key that works.
TEST_F(Expedition, ALockedWorldMissionCanBeReadAndStaysChosenUntilTheGroupChanges) {
  BeginIn(Camp, "");
  Visit("3007");
  Game.Tap(*Missions().GetLayoutItem(3));
  EXPECT_EQ(LastNotice(), STRING::GetFormat("TXT_UI_WM_04", 2));
  EXPECT_FALSE(Missions().GetLayoutItem(0)->Selected());
  Game.Tap("startBtn");
  EXPECT_TRUE(Missions().IsShow());

  Game.Tap(Key::Back);
  Visit("3007");
  EXPECT_EQ(Missions().Level->Text, "Foes: Lv. 5");
  Missions().Show(2);
  Missions().Show(1);
  EXPECT_EQ(Missions().Level->Text, "Foes: Lv. 4");
  EXPECT_TRUE(Missions().StartBtn->Interactable());
}

TEST_F(Expedition, ThePlaneLinksTheCampsAndOffersTheCitadelOnceTheStoryDoes) {
  BeginIn(Camp, "done M1004; join 10002");
  Visit("3006");
  EXPECT_FALSE(Play::Find("itemCitadel"));
  // The same key leads to whichever camp the squad is not in: from here to ThirdPost, and at the
  // end of the test back again.
  Game.Tap("itemBasecamp");
  Arrive(ThirdPost);
  ExpectInFrontOf("3006");
  EXPECT_EQ(USER::Data().World.LastMapID, "2");

  // The step is saved while no window is open; the next visit finds it and offers the Citadel.
  USER::SaveStoryStep("M2003", eStoryStepState::Start);
  Visit("3006");
  EXPECT_TRUE(Play::Find("itemCitadel"));
  Game.Tap("itemWorldMission");
  EXPECT_EQ(UIWindow::TopWindow(), &Missions());
  EXPECT_EQ(Missions().Num, 2);
  // Reports the first mission's event in advance. The flight can then follow the tap directly,
  // with no crew talk to tap through as in the first test.
  USER::Event().Check(eEventType::First_WorldMission, {});
  Game.Tap("startBtn");
  Arrive("Zone_W2_DustFarm");
  const Vec3 goose = MapData::GetNPC(Map().CurMapID, "6103")->Pos();
  EXPECT_LT(DistanceTo(goose - Vec3(0, 0.6f)), 0.1f) << "The squad stands before her, not in her.";
  EXPECT_GT(DistanceTo(CharManager::Inst().Teams[1]->Trans().Position()), 0.3f) << "Nobody hides the leader.";
  Visit("6103");
  // With two camps open, the way home is a choice between them and no longer a plain confirmation.
  Game.Tap("itemBasecamp_2");
  Arrive(ThirdPost);
  Visit("3006");
  Game.Tap("itemBasecamp");
  Arrive(Camp);
  ExpectInFrontOf("3006");
}

TEST_F(Expedition, AChallengeBeginsAnewUntilItIsWonAndThenPaysOnce) {
  BeginIn(ThirdPost, "done M1004 Met_4008; level 10");
  for (const eEventType told : {eEventType::Meet_Boss_SC, eEventType::Kill_Boss_SC}) USER::Event().Check(told, {});
  // The first round leaves one of three foes alive and goes home unpaid. The second must find all
  // three again, even after a restart in the arena, and wins by killing them.
  for (const int kills : {2, 3}) {
    Visit("4008");
    EXPECT_EQ(Challenges().Title->Text, "[Lv.5] Bailiff x2, Dunning");
    EXPECT_THAT(Words(Challenges().Rewards), ElementsAre("", "", "", "", ""));
    Game.Tap("startBtn");
    Arrive(Pound);
    if (kills == 3) Restart();
    ASSERT_EQ(ChallengeManager::Inst().MobCount, 3);
    // A cast to a reference throws when the foe is of another class, so the test fails here and
    // does not go on with a null pointer.
    const auto& foe = dynamic_cast<EnemyChar&>(*Foes(eMonsterCamp::Scavenger).front());
    // The arena's foes have a tenth more health than their data says. The tolerance of 1 leaves
    // room for rounding: a base of 105 gives 115.5, and both 115 and 116 pass.
    EXPECT_NEAR(foe.MaxHP, 1.1 * foe.MonsterData->Health(), 1);
    Kill(eMonsterCamp::Scavenger, kills);
    Game.Pass(1.5);
    EXPECT_EQ(ChallengeManager::Inst().IsDone(), kills == 3);
    Visit("6102");
    Game.Tap("itemBasecamp_2");
    Arrive(ThirdPost);
    ExpectInFrontOf("4008");
  }
  EXPECT_EQ(USER::Data().Goal.GetCount(eGoalType::Challenge_Clear)->Count, 1);

  Visit("4008");
  // Lowers the limit to the slots already in use, which makes the bag full, and keeps the old
  // limit to put back. The refused reward must stay claimable, since the loop below takes it again
  // and counts it.
  const int slots = std::exchange(PlayData::SquadInst().InvenSlotMax, USER::Inventory().ShowCount());
  Game.Tap(*Challenges().Rewards[4]);
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_LACK_INVENTORY"));
  PlayData::SquadInst().InvenSlotMax = slots;

  const auto owned = [] {
    return std::array{Held("70001"), Held("50011"), Held("38003"), Held("42002"), Held("22006", 2)};
  };
  // The sums are worked out by hand and compared once, after the restart and another tap on a
  // claimed reward. That one comparison covers the payment, its saving and the refusal to pay
  // twice.
  auto expected = owned();
  for (size_t i = 0; const int count : {20, 8, 40, 2, 1}) {
    Game.Tap(*Challenges().Rewards[i]);
    expected[i++] += count;
  }
  Restart();
  Visit("4008");
  EXPECT_THAT(Words(Challenges().Rewards), testing::Each("Complete"));
  Game.Tap(*Challenges().Rewards[0]);
  EXPECT_EQ(owned(), expected);
}

// The obstacles are removed one after another: first the level, then the NPC's grade, and last the
// start itself refuses a squad that is too large. Show is called after each change of grade
// because the window is already open.
TEST_F(Expedition, AChallengeSaysWhyItCannotBegin) {
  BeginIn(ThirdPost, "done M1004 Met_4008; join 10002 10003 10004; level 9");
  Visit("4008");
  EXPECT_EQ(Challenges().Title->Text, "???");
  EXPECT_EQ(Challenges().Condition->Text, "Level 10");
  EXPECT_FALSE(Play::Find("startBtn"));

  Run("level 10");
  USER::GetNPC("3007", false)->Grade = 0;
  Challenges().Show();
  EXPECT_TRUE(Play::Find("TXT_NPCUP_3007_0"));

  USER::GetNPC("3007", false)->Grade = 1;
  Challenges().Show();
  Game.Tap("startBtn");
  EXPECT_EQ(LastNotice(), STRING::GetFormat("TXT_SYSMSG_CHALLENGE_FAIL_01", 2));
  EXPECT_TRUE(Challenges().IsShow());
}

TEST_F(Expedition, ARiderIsLetInOnlyWhereWalkersAreAllowed) {
  BeginIn(ThirdPost, "done M1004 Met_4008; level 10");
  Write(Edit(NPC_INFO::Get("2001")).StatID, "M30001");  // Any monster will do as the walker's body.
  const auto walker = USER::Data().GoliathNPCList.Add(UserGoliathNPC::Create("2001", "", {}, true));
  // The window is opened on foot and the walker mounted afterwards, so the refusal has to come
  // from the state at the tap and not from that at opening.
  Visit("4008");
  walker->SetZone(ThirdPost, CharManager::LeaderPos());
  Leader().RideGoliath(walker);
  // The refusal goes first because it leaves the squad and the window where they are for the
  // second tap. The same notice is expected in both rounds; what tells them apart is whether the
  // flight runs.
  for (const bool isAllowed : {false, true}) {
    Edit(Challenges().Data).CanGoliath = isAllowed;
    Game.Tap("startBtn");
    EXPECT_EQ(LastNotice(), STRING::Get("TXT_SYSMSG_CHALLENGE_FAIL_02"));
    EXPECT_EQ(World().CoroutineCallAircraft.Running(), isAllowed);
  }
  Arrive(Pound);
  EXPECT_TRUE(Leader().IsRidingGoliath());
}

TEST_F(Expedition, TheWeatherKeyIsThereWhereTheZoneHasAWeatherOfItsOwn) {
  BeginIn(Camp, "");
  Visit("3007");
  EXPECT_FALSE(Play::Find("weatherBtn"));
  // Edits the very row that the open window refers to, so Show is enough to bring up the key and
  // no second visit is needed.
  ZoneInfo& zone = Edit(Missions().ZoneData);
  zone.IsSPWeather = true;
  Write(zone.SPWeatherIcon, "UI_Icon_W_Sun");
  Write(zone.SPWeatherDECS, "TXT_HELP");
  Missions().Show();
  Game.Tap("weatherBtn");
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_HELP"));
}

TEST_F(Expedition, AWalkerLeftInTheArenaIsBroughtToThePad) {
  BeginIn(ThirdPost, "done M1004 Met_4008; level 10");
  const Vec3 pad = MapData::GetNPC(Pound, "6102")->Pos();
  Records<UserGoliathNPC>& walkers = USER::Data().GoliathNPCList;
  const auto near = walkers.Add(), far = walkers.Add();
  near->SetZone(Pound, pad + Vec3(1.5f, 0));
  far->SetZone(Pound, pad + Vec3(10, 0));
  Visit("4008");
  // Starts the flight directly and checks at once, without waiting for the landing: the walkers
  // must already be moved when it returns.
  Challenges().OnStart();
  // At 1.5 from the pad the walker is near enough and must not move at all. The one at 10 is drawn
  // in to 1.95; its direction from the pad is left open.
  EXPECT_EQ(near->Pos, pad + Vec3(1.5f, 0));
  EXPECT_NEAR(Vec2(far->Pos - pad).Length(), 1.95f, 0.001f);
  walkers.clear();
}

}  // namespace
