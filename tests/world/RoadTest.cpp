/*
 * Plays stretches of the story in a running game and checks that missions, talks, remarks and
 * challenges start, count and pay as they should. The helpers act as a player does, by walking,
 * using and tapping, while the expectations read the saved user data and the open windows. Steps
 * within a test build on each other: a mission is only asked after the deed before it, so most
 * steps first wait for the story to catch up. Several tests kill or restart the game midway to
 * show that the save alone carries the story on.
 */
#include "combat/spawning/SpawnManager.h"
#include "core/text/STRING.h"
#include "data/missions/ChallengeInfo.h"
#include "data/missions/MissionInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/story/DialogueInfo.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "flow/start/UIWindowLoadingMain.h"
#include "flow/story/UIWindowDialogue.h"
#include "hud/control/UIItemControlTeam.h"
#include "hud/control/UIWindowControl.h"
#include "hud/popups/UIPopupMonologue.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/data/EditRow.h"
#include "tests/hud/Notices.h"
#include "tests/play/WorldFixture.h"
#include "world/doors/Door.h"
#include "world/interaction/InteractionManager.h"
#include "world/missions/ChallengeManager.h"
#include "world/missions/MissionManager.h"
#include "world/npcs/NPC.h"
#include "world/npcs/Survivor.h"

namespace {

class Road : public WorldFixture {
 protected:
  static MissionManager& Missions() { return MissionManager::Inst(); }
  static UIWindowDialogue& Dialogue() { return *UIWindowManager::Find<UIWindowDialogue>(); }
  // Level and points are compared as a pair, level first, so a gain still counts as greater when
  // the points fall at a new level: {2, 5} is more than {1, 90}.
  static std::pair<int, int> Experience() { return {USER::GetTeam(1)->Level, USER::GetTeam(1)->Exp}; }

  void WaitFor(const std::string& mission) {
    Game.Until(mission + " is asked", [&] { return USER::ConfirmStoryStep(mission, eStoryStepState::Start); }, 20);
  }

  // This taps on until the dialogue is over or offers a choice.
  void Listen() {
    // A fatal assertion leaves only this function, so the calling test goes on even if no dialogue
    // was open.
    ASSERT_TRUE(Dialogue().IsShow());
    // The wait before each key matters because taps in quick succession count once. The cap of 40
    // ends the loop if the dialogue never closes, and the caller then finds it still open.
    for (int taps = 0; taps < 40 && Dialogue().IsShow() && !Play::Find("TXT_CHOICE_COME_ALONG"); ++taps)
      Run("wait 0.25; key Confirm");
  }

  // Listen stops only where TXT_CHOICE_COME_ALONG is shown, so any other answer given here must be
  // on offer beside it.
  void Meet(std::string_view npcID, std::string_view answer) {
    Use(npcID);
    Listen();
    Game.Tap(answer);
  }
};

// One walk through the beginning of the story. Each wait is the precondition of the next deed, so
// the order of these lines is the order of the story.
TEST_F(Road, TheFirstThreeStepsCanBeWalked) {
  Game.Enter();
  CharManager::ClearAllEnemys();
  WaitFor("M0001");
  Use("1001");
  WaitFor("M0002");
  Use("1002");
  WaitFor("M0003");
  PassGateTo(Camp);
  // The stick stays pushed until the mission is asked and must be let go afterwards, or the squad
  // would walk on during the next steps.
  Run("stick 1,0");
  WaitFor("M0000");
  Run("stick 0,0");
  // Standing 1.2 below the NPC is enough to collect the roots, as no key is pressed before they
  // are counted.
  StopAt(Map().GetNPC("2002")->Host().Position() + Vec3(0, -1.2f));
  Game.Until("the roots beside the kitchen are picked up", [] { return Held("44001") > 0; }, 5);
  Use("2002");
  Run("wait 0.3; tap TXT_COOK; key Back");
  WaitFor("M0000-1");
  Use("2001");
  Run("wait 0.3; tap action");
  WaitFor("M0004-1");
  Game.Pass(2);
  Game.Tap("radio");
  Listen();

  PassGateTo(Weir);
  CharManager::ClearAllEnemys();
  Meet("10002", "TXT_CHOICE_COME_ALONG");
  WaitFor("M0004-4");
  for (const size_t card : {0, 1})
    EXPECT_TRUE(UIWindowControl::This()->ItemTeams[card]->Highlight->Host().Active()) << "The mission speaks of light.";
  Run("key Skill1");
  WaitFor("M0004-2");
  // Using the skill moves the story on to M0004-2, and the light on the first card has to go out
  // with it.
  EXPECT_FALSE(UIWindowControl::This()->ItemTeams[0]->Highlight->Host().Active());
  PassGateTo(Camp);
  PassGateTo("Zone_X11Y16");
  CharManager::ClearAllEnemys();
  Meet("10003", "TXT_CHOICE_COME_ALONG");
  WaitFor("M0004");
  PassGateTo(Camp);
  PassGateTo(HullField);
  PassGateTo("Zone_X09Y15");
  CharManager::ClearAllEnemys();
  Meet("10004", "TXT_CHOICE_WAIT_HERE");
  // Two have been asked along and the third was told to wait, which makes 3 with the leader.
  EXPECT_EQ(CharManager::Inst().Teams.size(), 3);

  PassGateTo(HullField);
  PassGateTo(Camp);
  // This dialogue opens by itself on the return to camp and has to be read before anyone there can
  // be used.
  EXPECT_EQ(Dialogue().Data->DialogueID(), "SP1003-01");
  Listen();
  Use("10004");
  EXPECT_EQ(CharManager::Inst().Teams.size(), 4);
  // The fourth member must come from the save, as nothing of the running game survives this.
  Game.Kill();
  Game.Enter();
  EXPECT_EQ(CharManager::Inst().Teams.size(), 4);
}

TEST_F(Road, AMissionThatIsCountedWhileItWaitsPaysOnce) {
  Begin(Camp, "done Found_1001");
  const auto before = Experience();
  ASSERT_TRUE(Missions().AcceptMission("M0001"));
  // The deed is recorded right after the mission is accepted, before its MsgDelay has run out, and
  // pays at once.
  Missions().RecordMissionCount(eMissionType::NPCInteraction, "1001");
  const auto paid = Experience();
  EXPECT_NE(paid, before);

  // Once the delay is over, the same deed, a second acceptance and a restart are tried in turn.
  // None of them may change the experience.
  Game.Pass(MISSION_INFO::Get("M0001")->MsgDelay + 2);
  Missions().RecordMissionCount(eMissionType::NPCInteraction, "1001");
  EXPECT_FALSE(Missions().AcceptMission("M0001"));
  Restart();
  Game.Pass(6);
  EXPECT_EQ(Experience(), paid);
}

TEST_F(Road, AMissionWhoseDeedIsDoneCompletesEvenIfTheGameIsLeftMeanwhile) {
  Begin(Camp, "done Found_1001");
  Missions().AcceptMission("M0001");
  Game.Kill();
  Game.Enter();
  // The mission is still open after the start, so it is the loaded game that has to complete it
  // and go on to M0002.
  EXPECT_TRUE(USER::GetMission("M0001")->IsProgress());
  WaitFor("M0002");
}

TEST_F(Road, AGameLeftBeforeBrandHasSpokenOfTheRepairGoesOnWithIt) {
  Begin(Camp, "done Join_4001 M0019-1");
  USER::Data().MissionCounter.SetCount(eMissionType::Sleeping, {}, {}, 1);
  Run("mission M0019-4; use 2001; wait 0.3; tap action");
  Game.Until("the night is over", [] { return USER::GetMission("M0019-4")->IsComplete(); });
  // The restart comes as soon as M0019-4 is complete, so the next mission has to be found again
  // from the save.
  Restart();
  WaitFor("M0019-2");
}

TEST_F(Road, WhoMakesHisGrenadesLastOfAllIsStillSentToTollgate) {
  Begin(Camp, "done M0012; mission M0013");
  Missions().RecordMissionCount(eMissionType::MakingItemType, "Grenade", 5);
  WaitFor("M0014");
}

TEST_F(Road, AFoeWhoFallsOnlyOnceCountsWhoeverHasKilledHim) {
  Begin("Zone_X14Y16");
  Run("mission M1001; mission M1002");
  // The list is copied because CharList may change while foes fall. The null arguments leave the
  // squad without any part in the kills.
  for (BaseChar* const foe : std::vector(CharManager::Inst().CharList))
    if (foe->IsEnemy()) foe->OnDamage(nullptr, nullptr, foe->MaxHP, eHitType::BodyT);
  EXPECT_TRUE(USER::GetMission("M1002")->IsComplete());
  EXPECT_EQ(USER::GetMissionRatio("M1001"), 0) << "Klaxons come back, and count only if the squad took part.";
}

TEST_F(Road, OnlyUpgradesAddUpOverSeveralTargets) {
  const std::pair<std::string, eMissionType> cases[] = {{"M0000", eMissionType::Kill},
                                                        {"M0000-1", eMissionType::NPCUpgradeMulti}};
  // The rows are rewritten before the game begins, so that it starts with both missions asking for
  // 3 of the targets A and B.
  for (const auto& [id, type] : cases) {
    MissionInfo& row = Edit(MISSION_INFO::Get(id));
    row.MissionType = type;
    Write(row.MissionValue, "A&B");
    Write(row.MIssionCount, 3);
  }
  Begin(Camp);
  for (const auto& [id, type] : cases) {
    // C is not among the targets, and it is counted before the mission is accepted, so these 5
    // must not help.
    Missions().RecordMissionCount(type, "C", 5);
    Missions().AcceptMission(id);
    // A, B, A makes 3 in sum, which completes the upgrade mission. The kill mission has only 2 for
    // A and 1 for B and stays open until the next A brings that target to 3.
    for (const char* const target : {"A", "B", "A"}) Missions().RecordMissionCount(type, target);
    EXPECT_EQ(USER::GetMission(id)->IsComplete(), type == eMissionType::NPCUpgradeMulti);
    Missions().RecordMissionCount(type, "A");
    EXPECT_TRUE(USER::GetMission(id)->IsComplete());
  }
}

TEST_F(Road, ASurvivorWhoHasBeenHeardIsOutOfHarmsWayAndLeavesForGood) {
  Begin(Mill);
  CharManager::ClearAllEnemys();
  BaseChar::Locked = false;
  Map().Doors[1]->Open();
  Game.Pass(1);
  // The reference turns false once the survivor is gone, which is how the test later sees that he
  // has left.
  const LifeRef<Survivor> survivor = Scene::Find<Survivor>();
  ASSERT_TRUE(survivor);
  EXPECT_TRUE(survivor->OnDamage(nullptr, nullptr, 1, eHitType::BodyT));

  const auto before = Experience();
  Use(*survivor->Interaction);
  Listen();
  EXPECT_GT(Experience(), before);
  EXPECT_FALSE(survivor->OnDamage(nullptr, nullptr, 1, eHitType::BodyT));
  Game.Until("he has left", [&] { return !survivor; }, 10);
  // Leaving the map and coming back loads it anew, and he must not appear a second time.
  PassGateTo(Weir);
  PassGateTo(Mill);
  EXPECT_FALSE(Scene::Find<Survivor>());
}

TEST_F(Road, AChallengeIsWonOnceWhenNoFoeIsLeft) {
  Begin(Mill);
  // The manager keeps the address of this local row, so the row has to outlive the challenge. The
  // move to Weir at the end makes the manager invalid before the row goes out of scope.
  const ChallengeInfo row;
  ChallengeManager& challenge = ChallengeManager::Inst();
  challenge.Data = &row;
  challenge.UserData = USER::GetChallenge("C1", true);
  challenge.UpdateMobCount();
  Game.Pass(1.1);
  EXPECT_FALSE(challenge.IsDone());

  CharManager::ClearAllEnemys();
  Game.Pass(1.1);
  EXPECT_TRUE(challenge.IsDone());
  // A further update after the win must not count the challenge again.
  challenge.UpdateState(0);
  EXPECT_EQ(USER::Data().Goal.GetCount(eGoalType::Challenge_Clear)->Count, 1);
  PassGateTo(Weir);
  EXPECT_FALSE(ChallengeManager::IsValid());
}

TEST_F(Road, ALineThatTheStoryRefusesIsKeptForLater) {
  Begin(Camp);
  EXPECT_FALSE(Missions().ShowMonologue("Weir003"));
  Run("done M0004");
  EXPECT_TRUE(Missions().ShowMonologue("Weir003"));
  // A remark that has been accepted once is refused from then on.
  EXPECT_FALSE(Missions().ShowMonologue("Weir003"));

  EXPECT_TRUE(Missions().ShowMonologue("Tail003"));
  Run("done Found_10004");
  // The wait is longer than one remark lasts, so Weir003 has run out and the queued Tail003 has
  // taken its place.
  Game.Pass(MissionManager::MonologueDuration + 0.6);
  ASSERT_TRUE(UIPopupMonologue::Inst()->CurData) << "What has been queued is said.";
  EXPECT_EQ(UIPopupMonologue::Inst()->CurData->Text, STRING::Get("SAY_Tail003"));
}

TEST_F(Road, ADialogueTellsOnceWhetherItWasHeardToTheEnd) {
  Begin(Camp);
  std::vector<bool> told;
  const auto tell = [&](bool heard) { told.push_back(heard); };
  Missions().ShowDialogue("R0001-01", 0, tell);
  EXPECT_EQ(Dialogue().CharName->Text, "Okoro");
  Run("wait 0.25; key Act; key Act; key Act");
  EXPECT_EQ(Dialogue().Data->DialogueID(), "R0001-01") << "Hasty taps count once, and that one ends the typing.";
  Run("wait 0.25; key Act");
  EXPECT_EQ(Dialogue().CharName->Text, "Voss");
  // Leaving with Back reports false, and the full reading below reports true. Each showing adds
  // exactly one entry.
  Game.Tap(Key::Back);

  Missions().ShowDialogue("R0001-01", 0, tell);
  Listen();
  EXPECT_THAT(told, testing::ElementsAre(false, true));
}

TEST_F(Road, WhatComesOfALetterIsToldWhileItIsRead) {
  Begin(Weir, "done M0004 Join_4003; mission M0004-3");
  Game.Pass(6);
  Use("7001");
  EXPECT_TRUE(UIPopupMonologue::Inst()->CurData) << "Remarks go on, too.";
  std::vector<std::string> told;
  const double due = Time::RealNow() + MISSION_INFO::Get("M0005")->MsgDelay + 2;
  while (Time::RealNow() < due) {
    // Only changes are noted. The list starts as if the last notice had been empty, so an empty
    // one at the beginning is not recorded, while the gap between two notices is.
    if (const std::string notice = LastNotice(); notice != (told.empty() ? "" : told.back())) told.push_back(notice);
    Game.Pass(0.1);
  }
  // The dialogue is still open, so all the notices came while it was being read.
  EXPECT_TRUE(Dialogue().IsShow());
  using testing::HasSubstr;
  EXPECT_THAT(told, testing::ElementsAre(HasSubstr("Received: "), HasSubstr("Done. "), "", HasSubstr("Next: ")));
}

// The talk after a boss comes some seconds late, when the squad may be on its way.
TEST_F(Road, ATalkThatIsDueDuringAMoveWaitsForTheArrival) {
  Begin(Camp);
  World().MoveMap(Weir, Camp, {});
  ASSERT_TRUE(UIWindowManager::IsShow<UIWindowLoadingMain>());
  // The talk is asked for while the loading window is up, and may open only when both the loading
  // and its window are over.
  Missions().ShowDialogue("R0001-01", 0);
  Game.Until("the talk opens", [] { return Dialogue().IsShow(); });
  EXPECT_FALSE(World().IsLoading || UIWindowManager::IsShow<UIWindowLoadingMain>());
  Listen();
  EXPECT_FALSE(UIWindow::TopWindow());
}

TEST_F(Road, AReplayedDialogueOffersNoChoice) {
  Begin(Camp);
  Dialogue().ShowSimple("10002-01-06", false);
  Listen();
  // Listen would have stopped at a choice with the dialogue still open, so a closed one shows that
  // none was offered.
  EXPECT_FALSE(Dialogue().IsShow());
  EXPECT_FALSE(USER::IsTeam("10002"));
}

}  // namespace
