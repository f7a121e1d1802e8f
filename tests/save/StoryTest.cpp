/*
 * Checks what the save knows of the story: steps, missions, counters, challenges, radios and
 * goals. Each test starts with a new user and changes it through USER, and some call Start a
 * second time to see what has reached the device. Hooks supply the server's time, the world
 * mission being played and whether a challenge runs. Missions, counters and goals meet in the
 * counts: a mission's ratio reads a counter under the mission's type and value, and a goal moves
 * on when the count of its type is high enough.
 */
#include "save/Hooks.h"
#include "tests/Override.h"
#include "tests/save/SaveFixture.h"

namespace {

class StoryTest : public SaveTest {
 protected:
  StoryTest() { Start(); }
};

TEST_F(StoryTest, StepsAndMissionsAreSavedAtOnce) {
  const Override clock(Hooks::ServerMs, []() -> int64_t { return 1234; });
  Saved<UserMission> mission;
  EXPECT_TRUE(USER::StartMission("Q1", mission));
  EXPECT_FALSE(USER::StartMission("Q1", mission));
  EXPECT_TRUE(mission->IsProgress());
  USER::SaveConfirmStoryStep("M0002", eStoryStepState::End);
  // Nothing has called SAVE, so the mission and the step survive only because starting and
  // confirming them store the user themselves.
  Start();
  EXPECT_TRUE(USER::GetMission("Q1")->IsProgress());
  EXPECT_EQ(USER::GetMission("M0002")->Date, 1234);
  EXPECT_TRUE(USER::ConfirmStoryStep("M0002", eStoryStepState::End));
  // "All" stands for no single step and counts as confirmed.
  EXPECT_TRUE(USER::ConfirmStoryStep("All", eStoryStepState::End));
  EXPECT_EQ(USER::GetStoryStepState("M0003"), eStoryStepState::None);
  EXPECT_FALSE(USER::GetMission(""));

  // An empty list isn't complete, though none of its missions is open.
  EXPECT_FALSE(USER::IsCompleteMission({}));
  EXPECT_TRUE(USER::IsCompleteMission({"M0002"}));
  EXPECT_FALSE(USER::IsCompleteMission({"M0002", "Q1"}));
}

TEST_F(StoryTest, MissionsInProgressAreTheStorysOrTheWorldMissions) {
  Saved<UserMission> mission;
  // "M0001" has no row in MissionInfo, and the lists below must pass over it.
  for (const char* id : {"Q1", "Q2", "Q3", "M0001"}) USER::StartMission(id, mission);
  EXPECT_EQ(USER::GetMissionNPCList(), (std::vector<std::string>{"2001", "2002"}));
  EXPECT_EQ(USER::GetMissionPosList("Z1"), std::vector{Vec3(3, -4)});
  EXPECT_EQ(USER::GetMissionPosList("Z2").size(), 0u);
  EXPECT_TRUE(USER::Story().HasProgress(eMissionType::Kill, ""));
  // Q2 belongs to the world mission W1, so its progress is found only under that ID. While W1 is
  // played, the story's own Q1 drops out in turn.
  EXPECT_FALSE(USER::Story().HasProgress(eMissionType::Talking, ""));
  EXPECT_TRUE(USER::Story().HasProgress(eMissionType::Talking, "W1"));
  const Override played(Hooks::WorldMissionID, [] { return std::string("W1"); });
  EXPECT_EQ(USER::GetMissionNPCList().size(), 0u);
}

TEST_F(StoryTest, CountersKnowEachOfTheirTargets) {
  UserMissionCounter& counter = USER::Data().MissionCounter;
  counter.SetCount(eMissionType::Kill, "A&B", "", 3);
  // The count is replaced, not added to, and the same type and targets share one entry.
  counter.SetCount(eMissionType::Kill, "A&B", "", 5.9);
  EXPECT_EQ(counter.DataList.size(), 1u);
  // With false the value is looked for among the single targets A and B; with true it must equal
  // the whole text "A&B".
  EXPECT_EQ(counter.GetCount(eMissionType::Kill, "B", "", false), 5.9);
  EXPECT_EQ(counter.GetCount(eMissionType::Kill, "B", "", true), 0);
  EXPECT_EQ(counter.GetCount(eMissionType::Kill, "A&B", "", true), 5.9);
  EXPECT_EQ(counter.GetCount(eMissionType::Kill, "A&B", "", false), 0);
  EXPECT_EQ(counter.GetCount(eMissionType::Kill, "B", "W1", false), 0);
  // Only whole counts matter: 5.9 is taken as 5 of 10. A count of 12 stops at a ratio of 1.
  EXPECT_EQ(USER::GetMissionRatio("Q1"), 0.5);
  counter.SetCount(eMissionType::Kill, "A&B", "", 12);
  EXPECT_EQ(USER::GetMissionRatio("Q1"), 1);
  EXPECT_EQ(USER::GetMissionRatio("Q3"), 0) << "nothing to count and nothing counted";
  EXPECT_EQ(USER::GetMissionRatio(""), 0);
}

TEST_F(StoryTest, RewardsAreClaimedOnceAndListsStayInOrder) {
  for (const char* id : {"C3", "C1", "C2"}) USER::GetChallenge(id, true);
  std::string ids;
  for (const UserChallenge& challenge : USER::Data().ChallengeList) ids += challenge.ID;
  // New entries are put in by their ID, whatever the order of the calls.
  EXPECT_EQ(ids, "C1C2C3");
  const auto challenge = USER::GetChallenge("C2", false);
  EXPECT_TRUE(challenge->Reward(2));
  EXPECT_TRUE(challenge->Reward(0));
  EXPECT_FALSE(challenge->Reward(2));
  // Claimed rewards are kept sorted, so 0 stands before the 2 claimed earlier.
  EXPECT_EQ(challenge->CompleteRewards, (std::vector{0, 2}));
  EXPECT_FALSE(USER::GetWorldMission("W1", false));

  USER::Story().StartRadio("R1");
  // Starting a radio that already waits adds no second entry.
  USER::Story().StartRadio("R1");
  ASSERT_EQ(USER::Story().WaitRadios().size(), 1u);
  USER::Story().GetRadio("R1")->Complete();
  EXPECT_EQ(USER::Story().WaitRadios().size(), 0u);
}

TEST_F(StoryTest, GoalsAreRevealedCountedAndClaimed) {
  // Static because the hook's lambda captures nothing; it outlives the test and is therefore
  // cleared first.
  static std::string said;
  said.clear();
  const Override say(Hooks::ShowMonologue, [](std::string_view monologue, const std::vector<std::string>& args) {
    said += std::string(monologue.substr(0, 2)) + args.at(0) + " ";
  });
  const Override running(Hooks::IsWorldRunning, [] { return true; });
  const Override challenge(Hooks::IsChallengeMode, [] { return true; });
  UserGoal& goals = USER::Data().Goal;
  EXPECT_EQ(goals.GetData("G1")->Level, 0);
  // -1 marks a goal not yet revealed, 0 one that is known but not reached.
  EXPECT_EQ(goals.GetData("G2")->Level, -1);

  USER::RecordGoalCount(eGoalType::Exploring, 1.6, false);
  // In challenge mode a count passed with true is dropped, or these 5 would already reach the
  // first goal of 2.
  USER::RecordGoalCount(eGoalType::Exploring, 5, true);
  EXPECT_EQ(goals.LevelUpCount(), 0);
  USER::RecordGoalCount(eGoalType::Exploring, 0.3, false);
  EXPECT_EQ(said, "");
  // Fractions are kept: 1.6 and 0.3 make 1.9, still too little, and 0.2 more passes 2.
  USER::RecordGoalCount(eGoalType::Exploring, 0.2, false);
  EXPECT_EQ(said, "G3Walk ");
  EXPECT_EQ(goals.LevelUpCount(), 1);
  goals.LevelUp("G1");
  EXPECT_EQ(goals.LevelUpCount(), 0);
  EXPECT_EQ(goals.GetOptionValue(eOptionType::Health), 3);
  goals.LevelUp("G1");
  goals.LevelUp("G1");
  // LevelUp doesn't ask for the count of 10 and stops at GoalMaxLv, so the third call changes
  // nothing.
  EXPECT_EQ(goals.GetData("G1")->Level, 2);
  // The rewards of both levels add up: 3 and 4.
  EXPECT_EQ(goals.GetOptions().at(0).Value, 7);

  said.clear();
  // This count only reveals G2, raising it from -1 to 0.
  USER::RecordGoalCount(eGoalType::Kill_Elite, 1, false);
  EXPECT_EQ(said, "G2Hunt ");
  EXPECT_EQ(goals.LevelUpCount(), 0) << "the next count will tell";
  EXPECT_TRUE(goals.IsReward("G2"));
}

// An update may bring a goal of a kind that has been counted for long.
TEST_F(StoryTest, ANewGoalOfAKnownKindIsRevealed) {
  // Leaves a save that has the count but no goals; loading has to add them and compare them with
  // the 4 already counted.
  USER::Data().Goal.DataList.clear();
  USER::Data().Goal.AddCount(eGoalType::Kill_Elite, 4);
  USER::SAVE(true);
  Start();
  EXPECT_EQ(USER::Data().Goal.GetData("G2")->Level, 0);
  EXPECT_EQ(USER::Data().Goal.LevelUpCount(), 1);
}

}  // namespace
