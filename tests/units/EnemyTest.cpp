/*
 * Plays small fights in the arena and checks what they leave behind: the rewards and records of a
 * death, targets, health by day and night, the steps of a gunman and the reach of blows. With the
 * fixture, Begin comes first, AddFoe sets up the foes, and Hit deals damage without firing a
 * weapon; Game.Pass then gives deaths and the search for targets their time. The last test
 * compares whole fights by their seeds.
 */
#include <gmock/gmock.h>

#include "combat/character/PlayFireData.h"
#include "combat/objects/ObjectManager.h"
#include "core/text/Format.h"
#include "data/monsters/MonsterInfo.h"
#include "engine/scene/Time.h"
#include "flow/world/GameTimeManager.h"
#include "presentation/effects/PlayEffect.h"
#include "save/facade/USER.h"
#include "tests/play/ArenaFixture.h"
#include "units/briars/EnemyChar_WD.h"
#include "world/pickups/DropItemBox.h"

using Arena::AddFoe;

class Enemy : public ArenaFixture {
 protected:
  static void Hit(BaseChar& victim, BaseObject* attacker, int damage) {
    victim.OnDamage(attacker, nullptr, damage, eHitType::BodyT);
  }
  static int Exp() { return USER::GetChar(VossID)->Exp; }
  static double Kills(eGoalType goal) {
    // GetCount may yield nothing, which is read as 0.
    const auto counted = USER::Data().Goal.GetCount(goal);
    return counted ? counted->Count : 0;
  }
  static size_t Boxes() { return ObjectManager::Node()->GetAllBelow<DropItemBox>(false).size(); }
};

TEST_F(Enemy, ADeathIsRecordedAndRewardedExactlyOnce) {
  Begin();
  // The reference turns false once the burr is gone, while its record can still be read after
  // that.
  const LifeRef<EnemyChar> burr = &AddFoe(BurrID, {6, 3}, false);
  const Saved<UserSpawnMob> record = burr->UserData;
  // 160 of health less 60 leave 100, so the first hit of the salvo kills and the two others strike
  // a body.
  Hit(*burr, &Leader(), 60);
  EXPECT_EQ(record->HP, 100);

  // The rest of a salvo arrives at the body.
  for (int hit = 0; hit < 3; ++hit) Hit(*burr, &Leader(), 100);
  Game.Pass(4);
  EXPECT_FALSE(burr);
  EXPECT_TRUE(record->IsDead());
  EXPECT_EQ(Exp(), 10);
  EXPECT_EQ(USER::GetChar(VossID)->GetWM("AR", false)->Exp, 10);
  EXPECT_EQ(Kills(eGoalType::Kill_Wilder), 1);
  EXPECT_FLOAT_EQ(USER::Data().Combat.GetCP("2001")->Value, MONSTER_INFO::Get(BurrID)->CombatPoint);
}

TEST_F(Enemy, OnlyAKillThatTheSquadHadAPartInPays) {
  Begin();
  EnemyChar& clerk = AddFoe(ClerkID, {6, 3}, false);
  Hit(AddFoe(BurrID, {6, 2}, false), &clerk, 999);
  EXPECT_EQ(Kills(eGoalType::Kill_Wilder), 0);

  EnemyChar& summoned = AddFoe(BurrID, {6, 1}, false);
  // Without a reward the kill still counts for the goal, but brings neither experience nor a box.
  summoned.SetMobReward(false);
  Hit(summoned, &Leader(), 999);
  Game.Pass(2);
  EXPECT_EQ(Kills(eGoalType::Kill_Wilder), 1);
  EXPECT_EQ(Exp(), 0);
  EXPECT_EQ(Boxes(), 0);

  EnemyChar& elite = AddFoe(BurrID, {6, 0}, false);
  elite.OnChangeElite();
  EXPECT_EQ(elite.HP, 480);
  // One point of damage by the leader is enough for a part in the kill, though the clerk deals the
  // last blow. An elite pays 30 instead of 10.
  Hit(elite, &Leader(), 1);
  Hit(elite, &clerk, 999);
  Game.Pass(2);
  EXPECT_EQ(Exp(), 30);
  EXPECT_EQ(Kills(eGoalType::Kill_Elite), 1);
  EXPECT_GT(Boxes(), 0);
}

TEST_F(Enemy, WhoeverHitsTheLeaderIsMarkedForAMoment) {
  Begin("join 10002");
  const auto marked = [] {
    std::vector<Vec2> places;
    for (const PlayEffect* const effect : ObjectManager::Node()->GetAllBelow<PlayEffect>(false))
      if (effect->Eff && effect->Eff->Name() == "STRIKER") places.push_back(effect->Host().Position());
    return places;
  };
  EnemyChar &burr = AddFoe(BurrID, {4, 1}, false), &clerk = AddFoe(ClerkID, {-4, 1}, false);
  Hit(Arena::Member("10002"), &clerk, 5);
  EXPECT_TRUE(marked().empty());
  for (int blow = 0; blow < 3; ++blow) Hit(Leader(), &burr, 5);
  EXPECT_THAT(marked(), testing::ElementsAre(Vec2(burr.Trans().Position())));
  Game.Pass(1.5);
  EXPECT_TRUE(marked().empty());
}

TEST_F(Enemy, ACallForHelpReachesAlliesButIsNotPassedOn) {
  Begin();
  // The clerks stand 6 apart. If the ally passed the call on, it would reach the far one, who is
  // 12 from the caller but just 6 from the ally.
  EnemyChar &caller = AddFoe(ClerkID, {4, 0}), &ally = AddFoe(ClerkID, {10, 0}), &farAlly = AddFoe(ClerkID, {16, 0});
  for (EnemyChar* const clerk : {&caller, &ally, &farAlly}) clerk->SetEnableChar(true);
  Game.Pass(1.5);
  EXPECT_EQ(caller.Target, &Leader());
  EXPECT_EQ(ally.Target, &Leader());
  EXPECT_FALSE(farAlly.Target);
}

TEST_F(Enemy, RivalCampsFightEachOtherAndTurnOnWhoeverHitsThemWhenIdle) {
  Begin();
  EnemyChar &burr = AddFoe(BurrID, {7, 2}), &clerk = AddFoe(ClerkID, {7, -1}), &loner = AddFoe(BurrID, {-7, 0});
  Game.Pass(0.7);
  EXPECT_EQ(burr.Target, &clerk);
  EXPECT_EQ(clerk.Target, &burr);
  EXPECT_FALSE(loner.Target);
  // The loner is idle and turns on the leader; the burr already has the clerk and keeps to him.
  Hit(loner, &Leader(), 1);
  Hit(burr, &Leader(), 1);
  EXPECT_EQ(loner.Target, &Leader());
  EXPECT_EQ(burr.Target, &clerk);
}

TEST_F(Enemy, NightfallStrengthensABriarAndDaybreakTakesNoHealthBack) {
  Begin();
  EnemyChar& burr = AddFoe(BurrID, {3, 0}, false);
  Hit(burr, nullptr, 60);
  GameTimeManager::Inst().ForceSwitch();
  Game.Pass(0.2);
  // By day it has 160, of which 60 are gone. Night raises both figures by 48: 160 to 208 and 100
  // to 148.
  EXPECT_EQ(burr.MaxHP, 208);
  EXPECT_EQ(burr.HP, 148);
  EXPECT_EQ(burr.GetDamage(), 20);

  GameTimeManager::Inst().ForceSwitch();
  Game.Pass(0.2);
  EXPECT_EQ(burr.HP, 148);
  EXPECT_EQ(burr.GetDamage(), 17);
}

TEST_F(Enemy, AGunmanEmptiesHisMagazineInWholeTurnsAndBlundersOnlyWhileHeIsGreen) {
  Begin();
  const auto stepsOf = [](std::string_view monsterID) {
    EnemyChar& clerk = AddFoe(monsterID, {4, 0});
    clerk.StartBattle(&Leader());
    clerk.UpdateTargetInfo();
    std::map<eAnimClipType, int> steps;
    // This makes one turn more than 300, and about every third one reloads. The seasoned gunman's
    // 1200 shots on 100 reloads come to 12 for each.
    for (int turn = -1; turn < 300; ++turn) {
      clerk.StopMove();
      // Without this, steps already counted could be counted again.
      clerk.PlayFireDatas.clear();
      clerk.UpdateBattle(clerk.TargetLen, clerk.TargetPos, clerk.TargetDir);
      for (const auto& step : clerk.PlayFireDatas) ++steps[step->ClipType];
    }
    return steps;
  };
  using enum eAnimClipType;
  // These aren't const, because the index operator adds a 0 for a step that didn't occur.
  auto green = stepsOf("M30001"), seasoned = stepsOf("M30006");
  EXPECT_EQ(green[Reload_01], 100);
  EXPECT_NEAR(green[Reload_01_Fail], 30, 12);
  EXPECT_NEAR(green[Shoot_F], 32, 15);
  EXPECT_GT(green[Provoke_01] + green[Provoke_02], 10);

  EXPECT_EQ(seasoned[Reload_01], 100);
  EXPECT_EQ(seasoned[Shoot], 1200);
  EXPECT_EQ(seasoned[Reload_01_Fail] + seasoned[Shoot_F] + seasoned[Provoke_01] + seasoned[Provoke_02], 0);
}

TEST_F(Enemy, ABlowLandsWhereverItsOwnerStopsToStrikeAndNoFurther) {
  Begin();
  // Otherwise a blow could push the leader away and spoil the distance for the next one.
  Leader().CharCommonData->ResistKnockBack = 1;
  const std::pair<const char*, float> strikers[] = {{"M10001", 1.3f}, {"M11001", 1.5f}, {"M13001", 1},
                                                    {"M14001", 1.5f}, {"M15001", 2},    {"M32001", 1.7f},
                                                    {"M52001", 1.7f}};
  for (const auto& [id, reach] : strikers)
    for (const float angle : {0.f, 90.f, 180.f, 225.f, 270.f})
      for (const float distance : {0.5f, reach, reach + 1.5f}) {
        EnemyChar& foe = AddFoe(id, Rotate({distance, 0}, angle), false);
        // Full health before each blow lets IsMaxHP tell whether it has hit.
        Leader().UpdateHP(true, true);
        Game.Pass(0.2);
        ObjectManager::Inst().Fire(&foe, foe.MainFireData, true);
        Game.Pass(0.2);
        // At the reach itself the blow has to land; 1.5 beyond it, it has to miss.
        EXPECT_EQ(Leader().IsMaxHP(), distance > reach) << id << " at " << distance << ", " << angle << " degrees";
        CharManager::DeleteChar(&foe);
      }
}

TEST_F(Enemy, APuffballBurstsOnceAndIsGoneWithoutAReward) {
  Begin();
  const LifeRef<EnemyChar> puffball = &AddFoe("M16001", {4.5f, 0});
  const Saved<UserSpawnMob> record = puffball->UserData;
  Game.Until("it is gone", [&] { return !puffball; }, 4);
  // This leaves time for a second burst, which would take the loss well above 32.
  Game.Pass(3);
  EXPECT_NEAR(Leader().MaxHP - Leader().HP, 30, 2);
  EXPECT_TRUE(record->IsDead());
  EXPECT_EQ(Exp(), 0);
}

TEST_F(Enemy, ABossWhoLosesMuchAtOnceStillPlaysEachPhaseOnce) {
  Begin();
  USER::Event().Check(eEventType::Meet_Boss_SC, "");
  Leader().SetInvincible(60);
  EnemyChar& dunning = AddFoe("M34004", {4, 0});
  // Four fifths at once take the boss past 75, 50 and 25 % with all three phases still to come.
  // The counts below would be too high if a phase that calls helpers came twice.
  Hit(dunning, &Leader(), dunning.MaxHP * 8 / 10);
  Game.Pass(30);
  EXPECT_TRUE(EnemyChar::HasSpawnedBossFlag(eSpawnedBossFlag::Boss));
  std::map<std::string, int> present;
  for (const BaseChar* const c : CharManager::Inst().CharList) ++present[c->CharID()];
  EXPECT_EQ(present["M30004"], 3);
  EXPECT_EQ(present["M31004"], 6);

  CharManager::ClearAllEnemys();
  EXPECT_FALSE(EnemyChar::HasSpawnedBossFlag(eSpawnedBossFlag::Boss));
}

TEST(Fight, GoesTheSameWayFromTheSameSeed) {
  const auto fight = [](uint64_t seed) {
    Play game({.Seed = seed});
    Script(game).Run(
        "join 10002 10003 10004; arena; foe M10001 6,1; foe M11001 6,-2; foe M12001 -5,2; foe M30001 4,3;"
        "foe M31001 -4,-3; foe M32001 -6,0; hold controlBtn; stick 0.5,0.2; wait 2; stick 0,0");
    std::string course;
    for (int second = 0; second < 20; ++second) {
      game.Pass(1);
      for (const BaseChar* const c : CharManager::Inst().CharList)
        course += Format("{0} {1} {2} {3}\n", c->CharID(), c->HP, c->Trans().Position().x, c->Trans().Position().y);
    }
    // Without a kill the courses could agree for want of a real fight.
    EXPECT_GT(USER::GetChar("10001")->Exp + USER::GetChar("10001")->Level, 1) << "somebody has been killed";
    return course;
  };
  const std::string first = fight(7);
  // The fight from seed 8 lies between the two from 7, so anything it left behind that alters the
  // next one would show.
  EXPECT_TRUE(fight(8) != first);
  EXPECT_TRUE(fight(7) == first);
}
