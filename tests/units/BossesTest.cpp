/*
 * Puts single bosses before the leader and checks which weapons they choose, when their phases
 * come, whether the camera keeps them in sight and how much harm walking spares. The choices are
 * read from Decide, one decision at a time, with health and distance set by hand, so those fights
 * needn't be played out; the last two tests let time pass instead. Where Meet brings the boss,
 * Clear ends the round before the next one.
 */
#include <gtest/gtest.h>

#include <set>

#include "core/view/Cameras.h"
#include "engine/ui/UiImage.h"
#include "hud/popups/UIPopupMonologue.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/camera/CameraUtil.h"
#include "tests/units/FoeFixture.h"

using Bosses = FoeFixture;

TEST_F(Bosses, EachGoesThroughItsPhasesInOrderAndThroughEachOnce) {
  const struct {
    const char* ID;
    std::vector<double> Thresholds;
    std::vector<std::string> Phases;
  } bosses[] = {
      {"M18005", {80, 60, 40, 20}, {"M18001-5", "M18001-5V1", "M18001-5V2", "M18001-5V3"}},
      {"M18010", {80, 60, 40, 20}, {"M18001-5Lv10", "M18001-5V1Lv10", "M18001-5V2Lv10", "M18001-5V3Lv10"}},
      {"M17006", {80, 60, 40, 20}, {"M17001-2", "M17001V2", "M17001-2", "M17001V2"}},
      {"M17009", {80, 60, 40, 20}, {"M17001-2", "M17001V2Lv9", "M17001-2", "M17001V2Lv9"}},
      {"M21008", {80, 60, 40, 20}, {"M21001-5", "M21001-5V1", "M21001-5V2", "M21001-5V3"}},
      {"M21009", {80, 60, 40, 20}, {"M21001-5Lv9", "M21001-5V1Lv9", "M21001-5V2Lv9", "M21001-5V3Lv9"}},
      {"M22009", {75, 50, 25}, {"M22001-5", "M22001-5", "M22001-5"}},
      {"M34004", {75, 50, 25}, {"M34001-3", "M34001-4", "M34001-4"}},
      {"M64006", {80, 60, 40, 20}, {"M64001-3V1", "M64001-3V1", "M64001-3", "M64001-3"}},
      {"MA4009", {75, 50, 25}, {"MA4001-7", "MA4001-7", "MA4001-7"}},
      {"MA5010", {87.5, 62.5, 37.5, 12.5}, {"MA5001-3", "MA5001-3", "MA5001-3", "MA5001-3"}},
      {"MB2010",
       {83, 66.5, 50, 37.5, 25, 12.5},
       {"MB2001-5", "MB2001-5A", "MB2001-4", "MB2001-5B", "MB2001-5C", "MB2001-5D"}},
  };
  for (const auto& [id, thresholds, phases] : bosses) {
    SCOPED_TRACE(id);
    EnemyChar& boss = Meet(id, {3, 0});
    std::vector<double> begunAt;
    std::vector<std::string> played;
    // Steps of half a percent from 100 down to 0.5 meet thresholds such as 87.5 exactly: halves is
    // 175 there.
    for (int halves = 200; halves > 0; --halves) {
      const double rate = halves / 2.0;
      SetHealthRate(boss, rate);
      // Ordinary attacks are left out. A phase played twice at one threshold, or once more at a
      // lower one, would lengthen both lists.
      for (const std::string& weapon : Decide(boss))
        if (std::ranges::count(phases, weapon)) begunAt.push_back(rate), played.push_back(weapon);
    }
    EXPECT_EQ(played, phases);
    EXPECT_EQ(begunAt, thresholds);

    // At 10 % the boss is below all its thresholds at once, the lowest of them being 12.5. It must
    // not skip to the last phase but play one with each decision.
    EnemyChar& felled = Meet(id, {3, 0}, 10);
    Decide(felled);  // This is its first action.
    for (const std::string& phase : phases) EXPECT_EQ(Decide(felled).at(0), phase);
    Clear();
  }
}

TEST_F(Bosses, EachChoosesItsAttacksByItsHealthAndItsDistance) {
  const struct {
    const char* ID;
    int HealthRate;
    float Distance;
    // Exactly these, neither more nor fewer. Neighbouring cases often stand on both sides of a
    // limit, as 51 and 50 % do for M18005.
    std::set<std::string> Weapons;
  } cases[] = {
      {"M18005", 51, 3, {"M18001", "M18001-1", "M18001-2", "M18001-3"}},
      {"M18005", 50, 3, {"M18001", "M18001-1", "M18001-3", "M18001-4"}},
      {"M21008", 41, 3, {"M21001", "M21001-2", "M21001-3", "M21001-4"}},
      {"M21008", 40, 3, {"M21001-1", "M21001-2", "M21001-3", "M21001-4"}},
      {"M22009", 60, 3, {"M22001", "M22001-1V1", "M22001-2", "M22001-3-1", "M22001-4"}},
      {"M22009", 24, 6, {"M22001-1V3", "M22001-2", "M22001-3", "M22001-4"}},
      {"M17006", 90, 6.5f, {"M17001", "M17001V1", "M17001-1", "M17001-3", "M17001-4"}},
      {"M17006", 90, 7, {"M17001", "M17001V1", "M17001-1", "M17001-3", "M17001-3V1"}},
      {"MA4009", 75, 4, {"ROOK_STAFF", "MA4001-1", "MA4001-2", "MA4001-3", "MA4001-3A", "MA4001-4"}},
      {"MA4009", 50, 4, {"ROOK_STAFF", "MA4001-1", "MA4001-2", "MA4001-3", "MA4001-3A", "MA4001-5"}},
      {"MA4009", 49, 4, {"ROOK_STAFF", "MA4001-1", "MA4001-2", "MA4001-3", "MA4001-3A", "MA4001-6"}},
      {"MA5010", 63, 6, {"MA5001-1", "MA5001-2"}},
      {"MA5010", 62, 6, {"MA5001-1", "MA5001-2", "MA5001-4"}},
      {"MB2010", 51, 4, {"MB2001", "MB2001-1", "MB2001-2"}},
      {"MB2010", 51, 8, {"MB2001", "MB2001-2"}},
      {"MB2010", 50, 8, {"MB2001A", "MB2001-2A", "MB2001-3A"}},
      {"MB2010", 50, 10, {"MB2001-3A"}},
  };
  for (const auto& [id, healthRate, distance, expected] : cases) {
    EnemyChar& boss = Meet(id, {distance, 0}, healthRate);
    // The first action and the phases already due come before the free choice. M21008 at 40 % owes
    // three, for 80, 60 and 40, and no case owes more, so five decisions suffice.
    for (int opening = 0; opening < 5; ++opening) Decide(boss);
    std::set<std::string> used;
    for (int turn = 0; turn < 200; ++turn)
      for (const std::string& weapon : Decide(boss)) used.insert(weapon);
    EXPECT_EQ(used, expected) << id << " at " << healthRate << " %";
    Clear();
  }
}

// The leader has to be seen, too.
TEST_F(Bosses, OneAtTheEdgeOfThePictureIsSeenFromHeadToFoot) {
  const Rect window{0, 0, 1280, 720};
  const auto placeOf = [](const BaseChar& who, float height) {
    return Util::WorldToScreenPoint(who.Trans().Position() + Vec2(0, height));
  };
  Game.Pass(2);  // The camera has come to rest.
  const Vec2 middle = placeOf(Leader(), 0);
  for (const Vec2 at : {Vec2(0, 6), Vec2(10.5f, 1), Vec2(-10.5f, 1), Vec2(0, -6), Vec2(2, 1)}) {
    SCOPED_TRACE(Format("{0}, {1}", at.x, at.y));
    EnemyChar& boss = Arena::AddFoe("MA4009", at, false);
    Game.Pass(3);
    EXPECT_TRUE(window.Contains(placeOf(boss, 0)));
    EXPECT_TRUE(window.Contains(placeOf(boss, boss.Height())));
    EXPECT_TRUE(window.Contains(placeOf(Leader(), Leader().Height())));
    // Just the boss at 2, 1 is near enough for the picture to stay where it was. For the others
    // the camera moves, and it must come back once they are gone.
    EXPECT_EQ((placeOf(Leader(), 0) - middle).Length() < 1, at == Vec2(2, 1));
    CharManager::ClearAllEnemys();
    Game.Pass(3);
    EXPECT_LT((placeOf(Leader(), 0) - middle).Length(), 1);
  }

  const EnemyChar& boss = Arena::AddFoe("MA4009", {0, 4.5f}, false);
  UIPopupMonologue::Show(VossID, "Look out", 6);
  Game.Pass(3);
  EXPECT_LT(placeOf(boss, boss.Height()).y, UIPopupMonologue::Inst()->Bg->Area().Place().y) << "no words cover it";

  // The map is made to end 1 below the top of the picture, so the camera has to come down, even
  // with the boss still up there.
  const float highest = CameraUtil::MainRect().Max().y;
  CameraFollow::Inst().UpdateMinMax(Rect::Between({-100, -100}, {100, highest - 1}));
  Game.Pass(1);
  EXPECT_LT(CameraUtil::MainRect().Max().y, highest - 0.3f) << "the map ends there";
}

// The one who walks does nothing clever: she goes round the boss. Both let it waste away through its phases, and
// whoever it calls is taken away.
TEST_F(Bosses, WalkingCostsAtMostHalfOfWhatStandingStillDoes) {
  for (const char* const id : {"M18005", "M17006", "M21008", "M22009", "MA4009", "MA5010", "MB2010"}) {
    std::array<int, 2> lost{};
    for (const bool walks : {false, true}) {
      EnemyChar& boss = Meet(id, {4, 0});
      constexpr int Tenths = 900;
      for (int tenth = 0; tenth < Tenths; ++tenth) {
        // Whole percents from 100 down to 2: the last step gives 100 - 99 * 899 / 900 = 2. The
        // rate doesn't reach 0, which would fell the boss before the time is up.
        SetHealthRate(boss, 100 - 99 * tenth / Tenths);
        const Vec2 way = boss.Trans().Position() - CharManager::LeaderPos();
        // way points to the boss. At 5 away the stick is turned by 90 degrees and she circles; at
        // 3 by 140, which leads her off; from 7.4 on by 30, which brings her closer.
        if (walks) Game.Stick(Rotate(way.Normalized(), std::clamp(90 + 25 * (5 - way.Length()), 30.f, 140.f)));
        Game.Pass(0.1);
        SendAwayAllBut(&boss);
      }
      lost[walks] = Lost();
      Clear();
    }
    // As the comparison is strict, it also fails if standing still costs nothing.
    EXPECT_LT(2 * lost[true], lost[false]) << id;
  }
}
