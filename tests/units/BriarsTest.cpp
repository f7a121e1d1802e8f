#include <gmock/gmock.h>

#include <set>

#include "combat/objects/ObjectManager.h"
#include "save/combat/PlayFireData.h"
#include "save/facade/USER.h"
#include "tests/play/ArenaFixture.h"

using Arena::AddFoe;
using testing::AnyOf, testing::ElementsAre;

class Briars : public ArenaFixture {
 protected:
  void SetUp() override {
    Begin();
    Leader().CharCommonData->Health = 1'000'000;
    Leader().UpdateHP(true, true);
  }

  static EnemyChar& Meet(std::string_view monsterID, Vec2 at, int healthRate = 100) {
    EnemyChar& foe = AddFoe(monsterID, at);
    foe.StartBattle(&Leader());
    SetHealthRate(foe, healthRate);
    return foe;
  }
  static void SetHealthRate(EnemyChar& foe, int rate) { foe.ChangeHP(int(int64_t{foe.MaxHP} * rate / 100), true); }

  // It takes one decision. The answer names the weapons of the steps, which are dropped instead of played.
  static std::vector<std::string> Decide(EnemyChar& foe) {
    foe.StopMove();
    foe.UpdateTargetInfo();
    foe.UpdateBattle(foe.TargetLen, foe.TargetPos, foe.TargetDir);
    std::vector<std::string> weapons;
    for (const auto& step : std::exchange(foe.PlayFireDatas, {}))
      if (step->FireData && step->FireData->Valid()) weapons.push_back(step->FireData->Data->WeaponID());
    return weapons;
  }

  static int Lost() { return Leader().MaxHP - Leader().HP; }
  void Clear() {
    CharManager::ClearAllEnemys();
    ObjectManager::ClearObj();
    Script(Game).Run("stick 0,0; at 0,0");
    Leader().UpdateHP(true, true);
  }
};

TEST_F(Briars, EveryBossGoesThroughItsPhasesInOrderAndThroughEachOnce) {
  const struct {
    const char* ID;
    std::vector<int> Thresholds;
    std::vector<std::string> Phases;
  } bosses[] = {
      {"M18005", {80, 60, 40, 20}, {"M18001-5", "M18001-5V1", "M18001-5V2", "M18001-5V3"}},
      {"M18010", {80, 60, 40, 20}, {"M18001-5Lv10", "M18001-5V1Lv10", "M18001-5V2Lv10", "M18001-5V3Lv10"}},
      {"M17006", {80, 60, 40, 20}, {"M17001-2", "M17001V2", "M17001-2", "M17001V2"}},
      {"M17009", {80, 60, 40, 20}, {"M17001-2", "M17001V2Lv9", "M17001-2", "M17001V2Lv9"}},
      {"M21008", {80, 60, 40, 20}, {"M21001-5", "M21001-5V1", "M21001-5V2", "M21001-5V3"}},
      {"M21009", {80, 60, 40, 20}, {"M21001-5Lv9", "M21001-5V1Lv9", "M21001-5V2Lv9", "M21001-5V3Lv9"}},
      {"M22009", {75, 50, 25}, {"M22001-5", "M22001-5", "M22001-5"}},
  };
  for (const auto& [id, thresholds, phases] : bosses) {
    SCOPED_TRACE(id);
    EnemyChar& boss = Meet(id, {3, 0});
    std::vector<int> begunAt;
    std::vector<std::string> played;
    for (int rate = 100; rate > 0; --rate) {
      SetHealthRate(boss, rate);
      for (const std::string& weapon : Decide(boss))
        if (std::ranges::count(phases, weapon)) begunAt.push_back(rate), played.push_back(weapon);
    }
    EXPECT_EQ(played, phases);
    EXPECT_EQ(begunAt, thresholds);

    EnemyChar& felled = Meet(id, {3, 0}, 10);
    EXPECT_THAT(Decide(felled), ElementsAre()) << "its first action comes first";
    for (const std::string& phase : phases) EXPECT_EQ(Decide(felled).at(0), phase);
    Clear();
  }
}

TEST_F(Briars, ABossChoosesItsAttacksByItsHealthAndItsDistance) {
  const struct {
    const char* ID;
    int HealthRate;
    float Distance;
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
  };
  for (const auto& [id, healthRate, distance, expected] : cases) {
    EnemyChar& boss = Meet(id, {distance, 0}, healthRate);
    for (int opening = 0; opening < 5; ++opening) Decide(boss);
    std::set<std::string> used;
    for (int turn = 0; turn < 200; ++turn)
      for (const std::string& weapon : Decide(boss)) used.insert(weapon);
    EXPECT_EQ(used, expected) << id << " at " << healthRate << " %";
    Clear();
  }
}

TEST_F(Briars, WidowSloeBeginsWithHerSamarasAndHerDeathIsAnEvent) {
  EnemyChar& sloe = Meet("M17006", {4, 0});
  Decide(sloe);
  EXPECT_THAT(Decide(sloe), ElementsAre(AnyOf("M17001", "M17001V1")));
  sloe.OnDamage(&Leader(), nullptr, sloe.HP, eHitType::BodyT);
  EXPECT_TRUE(USER::Event().IsDone(eEventType::Kill_WD_Queen));
}

TEST_F(Briars, ASeedbedSendsOneWaveForEachFifthOfItsHealth) {
  const auto waves = [](std::string_view id, int healthRate) {
    EnemyChar& bed = Meet(id, {4, 0}, healthRate);
    std::vector<int> draws;
    for (int decision = 0; decision < 7; ++decision) {
      bed.UpdateBattle(4, {}, {-1, 0});
      const auto steps = std::exchange(bed.PlayFireDatas, {});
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
    if (isShot) samara->OnDamage(&Leader(), nullptr, samara->HP, eHitType::BodyT);
    Game.Pass(3);
    EXPECT_FALSE(samara);
    EXPECT_EQ(Lost() == 0, isShot);
    Clear();
  }
  EXPECT_EQ(USER::Data().Goal.GetCount(eGoalType::Kill_Wilder)->Count, 1);
}

TEST_F(Briars, ABlastHitsWhoeverStandsOnItsMarkAndNobodyBeside) {
  constexpr float Radius = 3.4f;  // of TELL_QUAKE
  const auto quake = EnemyChar::Weapon("M18001-2");
  for (const float angle : {0.f, 90.f, 180.f, 270.f})
    for (const float distance : {Radius - 0.15f, Radius + 0.15f}) {
      ObjectManager::Inst().Fire(&AddFoe("M18005", Rotate({distance, 0}, angle), false), quake, true);
      Game.Frames(3);
      EXPECT_EQ(Lost() > 0, distance < Radius) << distance << " away at " << angle << " degrees";
      Clear();
    }
}

// The one who walks does nothing clever: she goes round the boss. Both let it waste away through its phases, and
// whoever it calls is taken away.
TEST_F(Briars, WalkingCostsAtMostHalfOfWhatStandingStillDoes) {
  for (const char* const id : {"M18005", "M17006", "M21008", "M22009"}) {
    std::array<int, 2> lost{};
    for (const bool walks : {false, true}) {
      EnemyChar& boss = Meet(id, {4, 0});
      constexpr int Tenths = 900;
      for (int tenth = 0; tenth < Tenths; ++tenth) {
        SetHealthRate(boss, 100 - 99 * tenth / Tenths);
        const Vec2 way = boss.Trans().Position() - CharManager::LeaderPos();
        if (walks) Game.Stick(Rotate(way.Normalized(), std::clamp(90 + 25 * (5 - way.Length()), 30.f, 140.f)));
        Game.Pass(0.1);
        for (BaseChar* const other : std::vector(CharManager::Inst().CharList))
          if (other != &boss && other->IsEnemy()) CharManager::DeleteChar(other);
      }
      lost[walks] = Lost();
      Clear();
    }
    EXPECT_LT(2 * lost[true], lost[false]) << id;
  }
}
