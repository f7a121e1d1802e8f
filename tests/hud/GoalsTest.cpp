/*
 * Sets goals to chosen counts and levels, opens their window and checks its order, its texts and
 * what a claim brings. Reach has to run before Open, because the rows are read from the list that
 * the window fills.
 */
#include "flow/services/SocialServiceManager.h"
#include "hud/missions/UIWindowGoal.h"
#include "tests/hud/Notices.h"
#include "tests/play/WorldFixture.h"

using testing::ElementsAre;

namespace {

class Goals : public WorldFixture {
 protected:
  void SetUp() override { Begin(Camp, "join 10002 10003 10004"); }
  // The count is added to what is there, while the level is overwritten. The ID and the type must
  // belong to the same goal, or the two changes land on different ones.
  static void Reach(std::string_view id, eGoalType type, double count, int level) {
    USER::Data().Goal.AddCount(type, count);
    USER::Data().Goal.GetData(id)->Level = level;
  }
  static UIWindowGoal& Window() { return *UIWindowManager::Find<UIWindowGoal>(); }
  static LayoutItemGoal& Row(int index) { return *Window().GetLayoutItem(index); }
  void Open() {
    Game.Tap("btnGoal");
    Game.Pass(0.3);
  }
  static std::vector<std::string> Order() {
    std::vector<std::string> ids;
    for (const auto& goal : Window().DataList) ids.push_back(goal->ID);
    return ids;
  }
};

TEST_F(Goals, WhatCanBeClaimedComesFirstAndWhatIsFinishedDoesNot) {
  Reach("Briars", eGoalType::Kill_Wilder, 25.9, 1);
  Reach("Elites", eGoalType::Kill_Elite, 500, 10);
  Reach("Camp", eGoalType::Upgrade_BC, 1, 0);
  Open();
  EXPECT_THAT(Order(), ElementsAre("Camp", "Exploring", "Gathering", "Briars", "Elites"));
  EXPECT_EQ(Row(3).Name->Text, "Briars weeded Lv.1");
  // The count is cut to 25 before the share is taken: 25 / 27 gives 92%, where 25.9 / 27 would
  // give 95%.
  EXPECT_EQ(Row(3).BarText->Text, "25/27 (92%)");
  // 500 of 198 would be 252%; the share stops at 100 while the count is shown in full.
  EXPECT_EQ(Row(4).BarText->Text, "500/198 (100%)");
  EXPECT_TRUE(Row(4).Done->Host().Active());
  EXPECT_FALSE(Row(4).Up->Host().Active() || Row(4).Reward->Host().Active());
}

TEST_F(Goals, AClaimedLevelCountsForTheSquadAtOnceAndHalfWayIsAnAchievement) {
  Reach("Camp", eGoalType::Upgrade_BC, 10, 3);
  Game.Frames(4);  // Each member notices it in a frame of his own.
  const auto health = [] {
    int sum = 0;
    for (const TeamChar* const member : CharManager::Inst().Teams) sum += member->MaxHP;
    return sum;
  };
  const int before = health();
  Open();
  Game.Tap("reward");
  // Each of the four members gains 10. The second claim brings the same again, hence 80 in all.
  EXPECT_EQ(health(), before + 40);
  EXPECT_EQ(LastNotice(), "Health +10");
  EXPECT_FALSE(SocialServiceManager::Inst().IsCompleteAchievements("half_Camp"));

  Game.Tap(Key::Confirm);
  EXPECT_EQ(health(), before + 80);
  // The window shows the sum of all levels, not the last gain: from level 3 two claims lead to 5,
  // at 10 each.
  EXPECT_EQ(Window().EffectText->Text, "Health +50");
  EXPECT_TRUE(SocialServiceManager::Inst().IsCompleteAchievements("half_Camp"));
  EXPECT_FALSE(Play::Find("reward"));
  EXPECT_EQ(USER::Data().Goal.LevelUpCount(), 0);
  EXPECT_EQ(Order().front(), "Camp");
}

}  // namespace
