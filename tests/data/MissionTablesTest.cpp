/*
 * Runs lookups over the mission, stage, challenge and goal tables against small sets of rows
 * written in place. Each test builds a `Tables` first, from rows of `Column=value` pairs parted by
 * `|`, then asks the table functions and compares their answers. What rows can't hold, such as how
 * far a mission is or the squad's level, is supplied by `Override` objects that put a lambda
 * behind a `Hooks` entry. Both must stand before the lookups that rely on them.
 */
#include <gtest/gtest.h>

#include "data/Hooks.h"
#include "data/missions/ChallengeInfo.h"
#include "data/missions/GoalInfo.h"
#include "data/missions/MissionInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"

namespace {

TEST(MissionTables, MissionsAreFoundByWhatTheyCount) {
  // A and E count the same kills, but only E belongs to stage W. B has no value at all. D asks for
  // 2, which C also has in its list, so the two compete for one lookup.
  const Tables tables{{"MissionInfo",
                       {"MissionID=A|MissionType=Kill|MissionValue=M1", "MissionID=B|MissionType=Sleeping",
                        "MissionID=C|MissionType=NPCUpgradeMulti|MissionValue=1&2|FocusNPCID=1&2|LocationX=3",
                        "MissionID=D|MissionType=NPCUpgradeMulti|MissionValue=2",
                        "MissionID=E|MissionType=Kill|MissionValue=M1|WMissionAID=W|LocationX=3|LocationY=-1"}}};
  // An empty `Stage` leaves the stage open, W leaves just E, and V has no mission. A missing value
  // fails for `Kill` but not for `Sleeping`, whose row has none. For `NPCUpgradeMulti` one entry
  // of the list is matched: 2 finds C, the earlier row, and hands back its whole text 1&2, while
  // the whole text itself finds nothing.
  const struct {
    eMissionType Type;
    std::string_view Value, Stage;
    bool Valid;
    std::string_view Counter;
  } cases[] = {
      {eMissionType::Kill, "M1", "", true, "M1"},
      {eMissionType::Kill, "M1", "W", true, "M1"},
      {eMissionType::Kill, "M1", "V", false, ""},
      {eMissionType::Kill, "", "", false, ""},
      {eMissionType::Talking, "M1", "", false, ""},
      {eMissionType::Sleeping, "", "", true, ""},
      {eMissionType::NPCUpgradeMulti, "2", "", true, "1&2"},
      {eMissionType::NPCUpgradeMulti, "1&2", "", false, ""},
  };
  for (const auto& c : cases) {
    // Starts filled, so a failed lookup passes only if it clears the text.
    std::string counter = "before";
    EXPECT_EQ(MISSION_INFO::Valid(c.Type, c.Value, c.Stage, counter), c.Valid) << NameOf(c.Type) << " " << c.Value;
    EXPECT_EQ(counter, c.Counter);
  }
  const MissionInfo &upgrade = *MISSION_INFO::Get("C"), &kill = *MISSION_INFO::Get("E");
  EXPECT_EQ(MISSION_INFO::GetFocusNPCIDs(upgrade), (std::vector<std::string>{"1", "2"}));
  EXPECT_TRUE(MISSION_INFO::GetFocusNPCIDs(kill).empty());
  // C has an X but no Y, which isn't enough for a location. E's Y of -1 is.
  EXPECT_FALSE(MISSION_INFO::UseLocation(upgrade));
  EXPECT_TRUE(MISSION_INFO::UseLocation(kill));
}

TEST(MissionTables, StagesWeighTheirMissions) {
  const Override ratio(Hooks::MissionRatio, [](std::string_view mission) {
    return mission == "Done" ? 1. : mission == "Half" ? 0.5 : 0;
  });
  // A's third mission has a rate but no ID, so a quarter of its weight can't be earned. B's rates
  // add up to 2, and C has no missions.
  const Tables tables{
      {"ItemInfo", {"ItemID=1"}},
      {"WorldMissionAInfo",
       {"WMissionAID=A|WMissionNum=1|Mission1ID=Done|Mission1Rate=0.5|Mission2ID=Half|Mission2Rate=0.25"
        "|Mission3Rate=0.25|Reward1ItemID=?|Reward5Rate=0.9|Reward5ItemID=1|Reward5ItemQuailty=2|Reward5ItemCount=3",
        "WMissionAID=B|WMissionNum=1|Mission1ID=Done|Mission1Rate=1|Mission2ID=Done|Mission2Rate=1",
        "WMissionAID=C|WMissionNum=2"}}};
  const WorldMissionAInfo& stage = *WORLD_MISSION_A_INFO::Get("A");
  // 1 * 0.5 + 0.5 * 0.25 + 0 * 0.25 = 0.625. These are all exact in binary, so a plain comparison
  // holds.
  EXPECT_EQ(WORLD_MISSION_A_INFO::CaluateCurRatio(stage), 0.625);
  std::string progress, done;
  // Only A is partly done. B is past full, and both the stage without missions and the ID without
  // a row count as done.
  for (const std::string_view id : {"A", "B", "C", "?"}) {
    if (WORLD_MISSION_A_INFO::IsProgress(id)) progress += id;
    if (WORLD_MISSION_A_INFO::IsDone(WORLD_MISSION_A_INFO::Get(id))) done += id;
  }
  EXPECT_EQ(progress, "A");
  EXPECT_EQ(done, "BC?");

  EXPECT_EQ(WORLD_MISSION_A_INFO::GetList(1).size(), 2u);
  EXPECT_EQ(WORLD_MISSION_A_INFO::GetMissionIDs(stage), (std::vector<std::string>{"Done", "Half"}));
  // The first reward names an item that has no row, so only the fifth is left.
  EXPECT_EQ(WORLD_MISSION_A_INFO::GetRewards(stage).size(), 1u);
  std::string mission = "before";
  // Indexes start at 0. The third mission exists with an empty ID, which is still a success; index
  // 3 is past the end.
  EXPECT_TRUE(WORLD_MISSION_A_INFO::TryGetMissionID(stage, 2, mission));
  EXPECT_EQ(mission, "");
  EXPECT_FALSE(WORLD_MISSION_A_INFO::TryGetMissionID(stage, 3, mission));
  RewardItemData reward;
  double rate = 0;
  EXPECT_TRUE(WORLD_MISSION_A_INFO::TryGetReward(stage, 4, reward, rate));
  // The text gives ID, count and quality in that order, though the row has quality before count.
  EXPECT_EQ(ValueToText(TypeOf<RewardItemData>(), &reward), "1, 3, 2, 0");
  EXPECT_EQ(rate, 0.9);
  EXPECT_FALSE(WORLD_MISSION_A_INFO::TryGetReward(stage, 5, reward, rate));
  // A failed call also empties the reward left by the call before.
  EXPECT_EQ(ValueToText(TypeOf<RewardItemData>(), &reward), ", 0, 0, 0");
}

TEST(MissionTables, ChallengesSayWhoWaitsAndWhatUnlocksThem) {
  // Challenge 1 has monster A twice. Challenge 2 has no first monster, an unknown second one, and
  // C, which has no subtype. Challenge 3 has neither monsters nor conditions.
  const Tables tables{
      {"TextData",
       {"Index=TXT_A|Eng=Wolf", "Index=TXT_B|Eng=Tank", "Index=TXT_W|Eng=Stage 2",
        "Index=TXT_MONSTERTYPE_FURRY|Eng=Animal", "Index=TXT_MONSTERTYPE_VEHICLE|Eng=Vehicle",
        "Index=TXT_CHALLENGE_CONDITION_LV|Eng=Level {0}", "Index=TXT_CHALLENGE_CONDITION_KILL|Eng={0} killed",
        "Index=TXT_CHALLENGE_CONDITION_WM|Eng={0} done", "Index=TXT_CHALLENGE_CONDITION_CHALLENGE|Eng={0} challenges"}},
      {"MonsterInfo",
       {"MonsterID=A|Name=TXT_A|MonsterSubType=Furry", "MonsterID=B|Name=TXT_B|MonsterSubType=Vehicle",
        "MonsterID=C|Name=TXT_B"}},
      {"WorldMissionAInfo", {"WMissionAID=W|Name=TXT_W|Mission1ID=M|Mission1Rate=1"}},
      {"ChallengeInfo",
       {"ChallengeID=1|DisplayPriority=2|ZoneID=Z|ChallengeMob1ID=A|ChallengeMob2ID=B|ChallengeMob3ID=A|Mob3Pos=(5, 6)"
        "|MinLv=10|KillID=A|ClearWMID=W|ClearChallenge=2|Reward5ItemID=R|Reward5ItemQuailty=1|Reward5ItemCount=8",
        "ChallengeID=2|DisplayPriority=1|ZoneID=Z|ChallengeMob2ID=?|ChallengeMob3ID=C",
        "ChallengeID=3|DisplayPriority=1"}}};
  const ChallengeInfo& hard = *CHALLENGE_INFO::Get("1");
  std::string order;
  for (const ChallengeInfo* const challenge : CHALLENGE_INFO::GetList()) order += challenge->ChallengeID();
  // The lower priority comes first, and 2 and 3, which tie at 1, keep the order of their rows.
  EXPECT_EQ(order, "231");
  // Challenges 1 and 2 share zone Z. The first row wins, not the first in display order.
  EXPECT_EQ(CHALLENGE_INFO::GetByZoneID("Z"), &hard);

  EXPECT_EQ(CHALLENGE_INFO::GetMobDatas(&hard, true).back().Pos, Vec2(5, 6));
  EXPECT_EQ(CHALLENGE_INFO::GetMonsterIDs("1"), (std::vector<std::string>{"A", "B"}));
  // A stands in places 1 and 3, so the name counts it as x2, while the ID list above has it once.
  EXPECT_EQ(CHALLENGE_INFO::GetName("1"), "Wolf x2, Tank");
  EXPECT_EQ(CHALLENGE_INFO::GetName("2"), "Tank");
  EXPECT_EQ(CHALLENGE_INFO::GetMonsterTypeStr("1"), "Animal, Vehicle");
  EXPECT_EQ(CHALLENGE_INFO::GetMonsterTypeStr("2"), "");
  EXPECT_EQ(CHALLENGE_INFO::GetUnlockStr("1"), "Level 10, Wolf killed, Stage 2 done, 2 challenges");
  EXPECT_EQ(CHALLENGE_INFO::GetUnlockStr("3"), "");

  // Static, so the lambdas below can read it without a capture while the loop changes it.
  static struct State {
    int Level;
    bool Dead;
    double Ratio;
    int Cleared;
  } now;
  const Override level(Hooks::MaxCharLv, [] { return now.Level; });
  const Override kill(Hooks::IsMobDead, [](std::string_view) { return now.Dead; });
  const Override mission(Hooks::MissionRatio, [](std::string_view) { return now.Ratio; });
  const Override cleared(Hooks::ChallengesDone, [] { return now.Cleared; });
  // Each state falls short in just one condition: level 9 of 10, the monster alive, the stage at
  // 0.9, one challenge of two. So each condition alone must keep the lock shut. Only the first
  // needs its type spelled out, as the list's type is deduced from it.
  for (const State& missing : {State{9, true, 1, 2}, {10, false, 1, 2}, {10, true, 0.9, 2}, {10, true, 1, 1}}) {
    now = missing;
    EXPECT_TRUE(CHALLENGE_INFO::IsLock(hard)) << now.Level << now.Dead << now.Ratio << now.Cleared;
    EXPECT_FALSE(CHALLENGE_INFO::IsLock(*CHALLENGE_INFO::Get("3")));
  }
  // Exactly meeting every limit is enough.
  now = {10, true, 1, 2};
  EXPECT_FALSE(CHALLENGE_INFO::IsLock(hard));

  RewardItemData reward;
  EXPECT_TRUE(CHALLENGE_INFO::TryGetReward(hard, 4, reward));
  EXPECT_EQ(ValueToText(TypeOf<RewardItemData>(), &reward), "R, 8, 1, 0");
  EXPECT_FALSE(CHALLENGE_INFO::TryGetReward(hard, -1, reward));
}

TEST(MissionTables, GoalsAddUpTheirLevels) {
  // A has values for levels 3 and 20 although its `GoalMaxLv` is 2.
  const Tables tables{{"GoalInfo",
                       {"GoalID=A|GoalMaxLv=2|Lv1GoalCount=10|Lv1RewardValue=1|Lv2GoalCount=20|Lv2RewardValue=2"
                        "|Lv3RewardValue=4|Lv20GoalCount=99",
                        "GoalID=B|GoalMaxLv=20|Lv15RewardValue=1|Lv20RewardValue=2"}}};
  const GoalInfo &goal = *GOAL_INFO::Get("A"), &longer = *GOAL_INFO::Get("B");
  EXPECT_EQ(GOAL_INFO::GetGoalCount(goal, 2), 20);
  EXPECT_EQ(GOAL_INFO::GetGoalCount(goal, 0) + GOAL_INFO::GetGoalCount(goal, 21), 0);
  // 99 is the count of level 20, so counts past `GoalMaxLv` match too.
  EXPECT_TRUE(GOAL_INFO::IsRewardCount(goal, 99));
  EXPECT_FALSE(GOAL_INFO::IsRewardCount(goal, 11));
  // Indexed by `level + 1`, as the loop starts at -1. Level 2 gives 1 + 2 = 3; level 3 is past
  // `GoalMaxLv` and gives 0, not 7.
  const float sums[] = {0, 0, 1, 3, 0};
  for (int level = -1; level <= 3; ++level) EXPECT_EQ(GOAL_INFO::GetTotalRewardValue(goal, level), sums[level + 1]);
  EXPECT_EQ(GOAL_INFO::GetTotalRewardValue(longer, 20), 3);
  EXPECT_EQ(GOAL_INFO::GetTotalRewardValue(longer, 25), 0);
}

}  // namespace
