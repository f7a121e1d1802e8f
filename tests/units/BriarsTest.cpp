/*
 * Checks single traits of briars: how a fight opens, whom their blows catch, how many waves a
 * seedbed sends and that a death counts once. Some tests read decisions without playing them,
 * others run the game and look at what the leader has lost.
 */
#include <gmock/gmock.h>

#include "tests/units/FoeFixture.h"

using Arena::AddFoe;
using testing::AnyOf, testing::ElementsAre;

using Briars = FoeFixture;

TEST_F(Briars, WidowSloeBeginsWithHerSamarasAndHerDeathIsAnEvent) {
  EnemyChar& sloe = Meet("M17006", {4, 0});
  // The first decision is dropped; the attack in question is the second.
  Decide(sloe);
  EXPECT_THAT(Decide(sloe), ElementsAre(AnyOf("M17001", "M17001V1")));
  Kill(sloe);
  EXPECT_TRUE(USER::Event().IsDone(eEventType::Kill_WD_Queen));
}

TEST_F(Briars, ABurrCatchesWhoeverRunsPastItAndANettleEvenWhoeverRunsAway) {
  const auto hits = [this](std::string_view briar, std::string_view weapon, Vec2 flight) {
    Meet(briar, {1.2f, 0});
    Script(Game).Run(Format("attack {0} {1}", briar, weapon));
    Game.Stick(flight);
    Game.Pass(0.5);
    const bool hit = Lost() > 0;
    Clear();
    return hit;
  };
  constexpr Vec2 Past{0, -1}, Away{-1, 0};
  EXPECT_TRUE(hits("M10001", "BURR_HANDS", Past));
  EXPECT_FALSE(hits("M10001", "BURR_HANDS", Away));
  EXPECT_TRUE(hits("M11001", "NETTLE_ELBOWS", Away));
}

TEST_F(Briars, ASeedbedSendsOneWaveForEachFifthOfItsHealth) {
  const auto waves = [](std::string_view id, int healthRate) {
    EnemyChar& bed = Meet(id, {4, 0}, healthRate);
    std::vector<int> draws;
    // Seven decisions leave room for a sixth wave, which would show up as one number too many. At
    // 15 % five are due, at 100 % one; M23009 sends just one even at 15 %.
    for (int decision = 0; decision < 7; ++decision) {
      const auto steps = Steps(bed);
      if (!steps.empty()) draws.push_back(int(std::ranges::count(steps, nullptr, &PlayFireData::FireData)));
    }
    return draws;
  };
  EXPECT_THAT(waves("M20002", 15), ElementsAre(3, 3, 4, 4, 5));
  EXPECT_THAT(waves("M20003", 15), ElementsAre(4, 4, 5, 5, 6));
  EXPECT_THAT(waves("M20010", 15), ElementsAre(5, 5, 5, 5, 6));
  EXPECT_THAT(waves("M20006", 100), ElementsAre(5));
  EXPECT_THAT(waves("M23009", 15), ElementsAre(5));
}

TEST_F(Briars, ASamaraShotDownInItsDiveNeitherBurstsNorDiesTwice) {
  for (const bool isShot : {false, true}) {
    const LifeRef<EnemyChar> samara = &Meet("M17106", {3.9f, 0});
    Game.Until("it dives", [&] { return samara->Trans().Position().x < Arena::Middle.x + 2; }, 15);
    if (isShot) Kill(*samara);
    Game.Pass(3);
    EXPECT_FALSE(samara);
    // The samara that isn't shot must do harm, so this checks the burst as well as its absence.
    EXPECT_EQ(Lost() == 0, isShot);
    Clear();
  }
  EXPECT_EQ(USER::Data().Goal.GetCount(eGoalType::Kill_Wilder)->Count, 1);
}

TEST_F(Briars, ABlastHitsWhoeverStandsOnItsMarkAndNobodyBeside) {
  constexpr float Radius = 3.4f;  // of TELL_QUAKE
  const auto quake = EnemyChar::Weapon("M18001-2");
  // 3.25 away must hit and 3.55 must miss, from four sides, so a mark that is shifted would fail
  // as well.
  for (const float angle : {0.f, 90.f, 180.f, 270.f})
    for (const float distance : {Radius - 0.15f, Radius + 0.15f}) {
      ObjectManager::Inst().Fire(&AddFoe("M18005", Rotate({distance, 0}, angle), false), quake, true);
      Game.Frames(3);
      EXPECT_EQ(Lost() > 0, distance < Radius) << distance << " away at " << angle << " degrees";
      Clear();
    }
}
