/*
 * Checks how characters move among walls in an arena, and how CharManager searches and changes the
 * characters it keeps. Every test calls Begin() first, then places walls and foes at offsets from
 * Arena::Middle and runs time through Game where a movement has to finish. At() reads positions
 * back as the same kind of offsets, so the expected numbers compare directly with those of the
 * walls. The last four tests call CharManager itself and do not run time forward themselves.
 */
#include <gmock/gmock.h>

#include "combat/registry/CharPathfinder.h"
#include "core/math/Geometry.h"
#include "data/stats/BuffInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/Engine.h"
#include "save/facade/USER.h"
#include "tests/data/EditRow.h"
#include "tests/play/ArenaFixture.h"

namespace {

using testing::ElementsAre;

class CharMove : public ArenaFixture {
 protected:
  static Vec2 At(const BaseChar& c) { return Vec2(c.Trans().Position()) - Arena::Middle; }
};

TEST_F(CharMove, TheFlatterAWallIsMetTheFasterOneSlidesAlongItUpToACorner) {
  Begin();
  Arena::AddWall({0.03f, -3, 0.05f, 6});  // It is thin, and she is all but touching it.
  // The share of the speed that is kept is the angle over 90, so 45 degrees gives 0.5 and not the
  // sine of 0.71. The sign tells which way along the wall she goes.
  for (const auto& [degrees, along] : {std::pair{0.f, 0.f}, {45.f, 0.5f}, {-45.f, -0.5f}, {90.f, 1.f}}) {
    const Vec3 slide = Leader().CalulatorDir(Rotate({1, 0}, degrees));
    EXPECT_NEAR(slide.x, 0, 1e-4f) << degrees;
    EXPECT_NEAR(slide.y, along, 1e-4f) << degrees;
  }

  // It lies above her from y 0.08 to 1.08, just where a slide at 10 degrees would take her, so the
  // result has to be zero.
  Arena::AddWall({-3, 0.08f, 4, 1});
  EXPECT_EQ(Leader().CalulatorDir(Rotate({1, 0}, 10)), Vec3()) << "sliding would lead into the second wall";
}

TEST_F(CharMove, AWalkGoesRoundAFenceAndThroughADoorInAFewStraightLines) {
  Begin();
  Arena::AddWall({-1, 2, 0.3f, 3});
  // These two leave a door from y 1 to y 2.2 at x 2, well below the straight line from (-3, 4) to
  // (5, 4).
  Arena::AddWall({2, -8, 0.5f, 9});
  Arena::AddWall({2, 2.2f, 0.5f, 8});
  EnemyChar& burr = Arena::AddFoe(BurrID, {-3, 4}, false);
  const Vec2 goal{5, 4};
  burr.MoveAI(Arena::Middle + goal);

  int turns = 0;
  Vec2 last = At(burr), heading;
  Game.Until("it has arrived", [&] {
    const Vec2 step = At(burr) - std::exchange(last, At(burr));
    // Frames without a step are passed over, so a pause keeps the old heading and does not count
    // as a turn.
    if (step != Vec2()) turns += std::abs(Util::GetAngle(std::exchange(heading, step), step)) > 2;
    EXPECT_FALSE(burr.Pathfinder->IsOverlap());
    return !burr.IsAIMoving;
  });
  EXPECT_EQ(At(burr), goal);
  EXPECT_LE(turns, 10);  // A corner that is passed within a frame counts twice.
  EXPECT_TRUE(burr.MoveAble());
}

TEST_F(CharMove, AKnockbackResumesAWalkUnlessThatHasBeenCalledOff) {
  Begin();
  for (const bool calledOff : {false, true}) {
    EnemyChar& burr = Arena::AddFoe(BurrID, {10, 0}, false);
    burr.MoveAI(Arena::Middle + Vec2(11, 0));
    burr.Knockback({-1, 0}, 1, 0.3f);
    // It is called off while the push is still under way. The push has to finish all the same,
    // which ends at 10 - 1 = 9, while the other walk goes on to 11.
    if (calledOff) burr.StopMove();
    Game.Pass(2);
    EXPECT_NEAR(At(burr).x, calledOff ? 9 : 11, 0.1f);
  }
}

TEST_F(CharMove, NoBlowIsStrongEnoughToSkipAFence) {
  Begin();
  for (float distance = 0.05f; distance < 0.9f; distance += 0.1f) {
    // The right edge of the fence is at -distance. At 15 frames a second a push of 1 in 0.2
    // seconds takes about 0.33 a frame, if spread evenly, so a check of the end points alone could
    // step over a fence 0.1 thick.
    Object& fence = Arena::AddWall({-distance - 0.1f, -3, 0.1f, 6});
    Leader().Knockback({-1, 0}, 1, 0.2f);
    for (int i = 0; i < 4; ++i) Engine::Frame(1 / 15.);
    EXPECT_GT(At(Leader()).x, -distance - 0.02f) << distance;
    fence.Active(false);
    CharManager::Inst().MoveTeams(Arena::Middle, true);
  }
}

TEST_F(CharMove, OneRifleSlowsAWalkerButDoesNotHoldItInPlace) {
  Begin();
  EnemyChar& burr = Arena::AddFoe(BurrID, {6, 0}, false);
  burr.SetHP(10000, true, false);
  Game.Until("she aims at it", [] { return Leader().IsTargetOn(); });
  burr.MoveAI(Arena::Middle);
  Leader().AtkLoop(2.5f, true);
  Game.Pass(2.5);
  EXPECT_LT(burr.HP, 9800);
  // The range of 2.3 to 4.3 demands both a delay and some progress on the way from 6.
  EXPECT_NEAR(At(burr).x, 3.3f, 1) << "unhindered it would be at 1.5";
}

TEST_F(CharMove, ARollCoversItsDistance) {
  Begin();
  Leader().MoveDash({0, 1});
  Game.Until("the roll is over", [] { return !Leader().IsDash; });
  EXPECT_NEAR(At(Leader()).y, 2.33f, 0.1f);
}

TEST_F(CharMove, WhoIsKilledWhileFleeingStaysWhereHeFell) {
  Begin();
  EnemyChar& burr = Arena::AddFoe(BurrID, {3, 0}, false);
  burr.AddBuff("AS10002", "", 4, 0, 0, 0);
  Game.Pass(0.5);
  const Vec2 fell = At(burr);
  EXPECT_GT(fell.x, 3.5f);
  burr.OnDamage(nullptr, nullptr, burr.HP, eHitType::BodyT);
  Game.Pass(0.3);
  EXPECT_EQ(At(burr), fell);
  EXPECT_TRUE(burr.IsPlaying(burr.GetAnimClip(eAnimClipType::Die_01)));
}

// ---- The registry

TEST_F(CharMove, SearchesFindTheLivingOpponentsNearestFirst) {
  Begin();
  CharManager& chars = CharManager::Inst();
  EnemyChar& far = Arena::AddFoe(BurrID, {3, 0}, false);
  EnemyChar& near = Arena::AddFoe(ClerkID, {-2, 0}, false);
  Arena::AddFoe(BurrID, {4.5f, 0}, false);
  Arena::AddFoe(BurrID, {1, 0}, false).IsUpdate = false;
  Arena::AddFoe(BurrID, {0, 1}, false).ChangeHP(0, false);

  // The burr at 4.5 is out of reach, the one at x 1 is not updated and the one above has no
  // health, so none of them may turn up.
  EXPECT_THAT(chars.FindList(Leader().Center(), 3, eMonsterCamp::PC), ElementsAre(&near, &far));
  EXPECT_THAT(chars.FindList(Leader().Center(), 3, eMonsterCamp::Wilder), ElementsAre(&Leader(), &near));
  CharManager::DeleteChar(&near, 5);
  EXPECT_EQ(chars.Find(Leader().Center(), 3, eMonsterCamp::PC), &far);
  EXPECT_EQ(chars.FindTeam(&far, far.Center(), 2), nullptr);
  EXPECT_EQ(chars.FindTeam(&far, far.Center(), 3), &Leader());
}

TEST_F(CharMove, MonstersTurnToWhoDrawsFireAndAwayFromWhoShunsIt) {
  Begin("join 10002 10003");
  Edit(&BUFF_INFO::Get("RESTED")->OptionType[1]) = eOptionType::Aggro;
  TeamChar &okoro = Arena::Member(OkoroID), &lind = Arena::Member(LindID);
  const auto turnsTo = [](BaseObject& found) { return CharManager::Inst().CalAggro(nullptr, &found); };
  EXPECT_EQ(turnsTo(lind), &lind);

  // At 2 points the chance is a certainty.
  okoro.AddBuff("RESTED", "", 60, 2, 0, 0);
  EXPECT_EQ(turnsTo(lind), &okoro);
  EXPECT_EQ(turnsTo(okoro), &okoro);
  okoro.AddBuff("RESTED", "", 60, -1.5f, 0, 0);
  lind.AddBuff("RESTED", "", 60, -2, 0, 0);
  EXPECT_EQ(turnsTo(lind), &Leader());
}

TEST_F(CharMove, AsManyAsTheZoneAsksForBecomeEliteAndAreRemembered) {
  Begin();
  Edit(ZONE_INFO::Get("X10Y15")).EliteSpawnPercentage = 1;
  std::vector<EnemyChar*> foes;
  for (const float x : {3.f, 4.f, 5.f}) foes.push_back(&Arena::AddFoe(BurrID, {x, 0}, false));
  const int plain = foes[0]->MaxHP;
  CharManager::Inst().UpdateEliteMonster(false);
  // Both calls together may raise one foe once: a second elite or health tripled twice would fail
  // below.
  CharManager::Inst().UpdateEliteMonster(true);

  EXPECT_EQ(std::ranges::count(foes, eMonsterType::RealElite, &EnemyChar::MonsterType), 1);
  for (const EnemyChar* const foe : foes) {
    const bool isElite = foe->MonsterType() == eMonsterType::RealElite;
    EXPECT_EQ(foe->HP, isElite ? 3 * plain : plain);
    EXPECT_EQ(USER::Data().World.IsEliteMob(*foe->UserData), isElite);
  }
}

TEST_F(CharMove, AShapeInTheNightDoesNotStayBlackAfterAPauseForTalk) {
  Begin();
  EnemyChar& burr = Arena::AddFoe(BurrID, {3, 0}, false);
  burr.SetBaseColor(Color::Hex(0));
  // No frame runs in between, so these two calls alone have to bring the tint back from black.
  CharManager::Inst().SetAllUpdate(true);
  CharManager::Inst().RecordInCameraEnemys();
  EXPECT_EQ(burr.Anim->Tint.r, 1);
}

}  // namespace
