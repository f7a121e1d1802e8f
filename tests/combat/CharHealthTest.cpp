/*
 * Tests how characters lose, regain and keep their health: heals over time, going down and getting
 * up, what hiding and death break off, reuse from the pool, and buffs. Each test begins an arena,
 * brings a character into a known state, lets game time pass and then compares exact numbers. The
 * times passed lie a little beside the moment of a tick or an end, so that a frame more or less
 * does not matter.
 */
#include "combat/character/BuffManager.h"
#include "combat/character/InjuryObj.h"
#include "combat/projectiles/BulletCollider.h"
#include "combat/registry/CharPathfinder.h"
#include "combat/rules/Inventory.h"
#include "data/items/ItemInfo.h"
#include "engine/base/Curve.h"
#include "engine/physics/Trigger.h"
#include "save/facade/USER.h"
#include "tests/play/ArenaFixture.h"

namespace {

class CharHealth : public ArenaFixture {
 protected:
  static void Hurt(BaseChar& c, int damage) { c.OnDamage(nullptr, nullptr, damage, eHitType::BodyT); }
  // The damage is just what is left, so it works at any health.
  static void Kill(BaseChar& c) { Hurt(c, c.HP); }
};

TEST_F(CharHealth, HealsInTicksThatDoNotDriftAndNeverBeyondTheMost) {
  Begin();
  Leader().ChangeHP(100, true);
  Leader().PlayRecovery(5, 0, 1);  // A heal without ticks must not stand in the way of the next.
  Leader().PlayRecovery(5, 10, 0.21f);
  // Ticks of 0.21 seconds make 9 in 2.05 seconds, so 100 becomes 145, and the tenth falls at 2.1.
  // Were each tick counted from the frame that ran the last one, the lag would add up and the
  // ninth could come too late.
  Game.Pass(2.05);
  EXPECT_EQ(Leader().HP, 145);
  Game.Pass(0.1);
  EXPECT_EQ(Leader().HP, 150);
  EXPECT_FALSE(Leader().IsHealing());

  // A single tick of 1000 has to stop at the most.
  Leader().PlayRecovery(1000, 1, 0.1f);
  Game.Pass(0.2);
  EXPECT_TRUE(Leader().IsMaxHP());
}

TEST_F(CharHealth, HidingPaysWhatIsLeftOfAHealExactlyOnce) {
  Begin();
  Leader().ChangeHP(100, true);
  Leader().PlayRecovery(10, 5, 1);
  // One tick of five has come by now, which makes 110. Hiding pays the other four at once, which
  // makes 150, and the second round must add nothing.
  Game.Pass(1.1);
  for (int round = 0; round < 2; ++round) {
    EXPECT_TRUE(Leader().SetEnableChar(false));
    // Hiding one who is hidden changes nothing and says so.
    EXPECT_FALSE(Leader().SetEnableChar(false));
    EXPECT_TRUE(Leader().SetEnableChar(true));
    Game.Pass(2);
    EXPECT_EQ(Leader().HP, 150);
    EXPECT_FALSE(Leader().IsHealing());
  }
}

TEST_F(CharHealth, NeitherASkillsHealNorARisingCeilingRaisesTheDead) {
  Begin();
  EnemyChar& burr = Arena::AddFoe(BurrID, {12, 0}, false);
  // The heal begins before the death, so its ticks would fall due on a dead foe.
  burr.PlayRecovery(10, 5, 0.1f);
  Kill(burr);
  burr.SetHP(burr.MaxHP + 50, false, true);
  Game.Pass(0.3);
  EXPECT_EQ(burr.HP, 0);
}

TEST_F(CharHealth, ADressingIsNotUsedUpWhileASkillHeals) {
  Begin("give 42001 2");
  const auto dressings = [] { return USER::Inventory().GetTotalCount("42001", eStorageType::Inventory); };
  const int before = dressings();
  Leader().ChangeHP(10, true);
  Leader().PlayRecovery(1, 1, 1);
  // A refusal must cost nothing, so the count is compared after the failed use as well as after
  // the one that works.
  EXPECT_FALSE(GameUtil::UseCharItem(&Leader(), "42001", 0, true));
  EXPECT_EQ(dressings(), before);
  Game.Pass(1.1);
  EXPECT_TRUE(GameUtil::UseCharItem(&Leader(), "42001", 0, true));
  EXPECT_EQ(dressings(), before - 1);
}

TEST_F(CharHealth, AMemberGoesDownIsLeftDyingAndIsRevived) {
  Begin("join 10003");
  TeamChar& lind = Arena::Member(LindID);
  lind.CurAmmo(0);
  lind.PlayRecovery(10, 5, 1);
  // This would run for a minute, so only the fall can have ended it by the check below.
  lind.PlayDelay(60);
  Kill(lind);
  EXPECT_TRUE(lind.PlayFireDatas.empty()) << "it would go on with that when it gets up";
  ASSERT_TRUE(lind.Injury);
  EXPECT_NE(lind.InjuryType, eInjuryType::Dying);
  EXPECT_FALSE(lind.Comp_BulletCollider_BodyT->Col->On());

  // Downed first, then dying after some twenty seconds, with health at zero all the while.
  Game.Pass(20.5);
  EXPECT_EQ(lind.HP, 0);
  EXPECT_EQ(lind.InjuryType, eInjuryType::Dying);
  EXPECT_EQ(lind.Injury->ReviveTime(), 15);

  // With 101 as the most, 30 percent is 30.3, and 31 is that rounded up.
  lind.SetHP(101, false, true);
  lind.Injury->OnRevive();
  EXPECT_EQ(lind.HP, 31);
  EXPECT_FALSE(lind.Injury);
  EXPECT_TRUE(lind.Comp_BulletCollider_BodyT->Col->On());
  EXPECT_TRUE(lind.IsInvincible());
  Game.Pass(3.3);
  EXPECT_FALSE(lind.IsInvincible());
  EXPECT_EQ(lind.Alpha(), 1);
  // The magazine was emptied at the start and nobody loaded it, so getting up must have filled it.
  EXPECT_TRUE(lind.IsFullMag());
}

TEST_F(CharHealth, WhoIsHiddenInTheMiddleOfSomethingComesBackReady) {
  Begin("join 10003");
  TeamChar& lind = Arena::Member(LindID);
  lind.CurAmmo(0);
  lind.ReloadAI();
  lind.AtkLoop(10, true);
  lind.ResetAim(1);
  lind.SetInvincible(1);
  lind.MoveRun({1, 0}, 10);
  // If the character were not invisible here, the alpha of 1 below would prove nothing.
  ASSERT_EQ(lind.Alpha(), 0);

  lind.SetEnableChar(false);
  lind.SetEnableChar(true);
  EXPECT_FALSE(lind.IsReloadAI || lind.IsAtkLoop || lind.IsPlayRotateAim);
  EXPECT_TRUE(lind.MoveAble());
  EXPECT_EQ(lind.Alpha(), 1);
  // Hiding breaks the reload off without its result, so the gun is still empty. It gets loaded
  // within the next seconds without being told.
  EXPECT_EQ(lind.CurAmmo(), 0);
  Game.Pass(4);
  EXPECT_TRUE(lind.IsFullMag());
}

// Each row begins something and tells whether any of it is still there.
TEST_F(CharHealth, WhateverAFoeWasDoingEndsWithHidingDeathAndRemoval) {
  struct Deed {
    std::string_view Name;
    void (*Begin)(EnemyChar&);
    bool (*GoesOn)(const EnemyChar&);
  };
  // All ways of moving share this test, so a flag left behind by another kind of movement is
  // caught too.
  const auto isOnTheWay = [](const EnemyChar& c) {
    return c.IsMoving || c.IsAIMoving || c.IsRun || c.IsDash || c.Pathfinder->Locked;
  };
  const Deed deeds[] = {
      {"reload", [](EnemyChar& c) { c.ReloadAI(true); }, [](const EnemyChar& c) { return c.IsReloadAI; }},
      {"fire", [](EnemyChar& c) { c.AtkLoop(10, true); }, [](const EnemyChar& c) { return c.IsAtkLoop; }},
      {"heal", [](EnemyChar& c) { c.PlayRecovery(1, 9); },
       [](const EnemyChar& c) { return c.IsHealing() || c.RemainRecovery > 0; }},
      {"lost shield", [](EnemyChar& c) { c.BreakShield(); }, [](const EnemyChar& c) { return c.IsSturn(); }},
      {"roll", [](EnemyChar& c) { c.MoveDash({1, 0}); }, isOnTheWay},
      {"leap", [](EnemyChar& c) { c.DashAtk(c.Trans().Position() + Vec3(3, 0)); }, isOnTheWay},
      {"flight", [](EnemyChar& c) { c.MoveRun({1, 0}, 9); }, isOnTheWay},
      {"charge", [](EnemyChar& c) { c.MoveAI(Curve{{{0, 1}, {9, 1}}}, {1, 0}); }, isOnTheWay},
      {"walk", [](EnemyChar& c) { c.MoveAI(c.Trans().Position() + Vec3(3, 0)); }, isOnTheWay},
  };
  const std::pair<std::string_view, void (*)(EnemyChar&)> ends[] = {
      {"hidden", [](EnemyChar& c) { c.SetEnableChar(false); }},
      {"killed", [](EnemyChar& c) { Kill(c); }},
      {"removed", [](EnemyChar& c) { CharManager::DeleteChar(&c); }},
  };
  Begin();
  // Nine deeds and three ends make 27 pairs, each with a new foe, so that no pair inherits
  // anything from the one before.
  for (const Deed& deed : deeds)
    for (const auto& [name, end] : ends) {
      SCOPED_TRACE(std::string(deed.Name) + ", " + std::string(name));
      EnemyChar& clerk = Arena::AddFoe(ClerkID, {-6, 0}, false);
      deed.Begin(clerk);
      // The deed has to be under way, or its end would show nothing.
      ASSERT_TRUE(deed.GoesOn(clerk));
      end(clerk);
      // Of all pairs only "reload" with "killed" expects the deed to go on. Every other pair
      // expects it to be over.
      EXPECT_EQ(deed.GoesOn(clerk), deed.Name == "reload" && name == "killed") << "but a gun gets full all the same";
      // The hidden and the killed are still there and have to be cleared away, while the removed
      // must not be deleted twice.
      if (!clerk.Removed) CharManager::DeleteChar(&clerk);
    }
}

TEST_F(CharHealth, AMonsterFromThePoolKeepsNothingOfItsLastLife) {
  Begin();
  EnemyChar* const first = &Arena::AddFoe(BurrID, {12, 0}, false);
  // It lasts a minute, far longer than the test, so it could only vanish through the reset.
  first->AddBuff("SHOVED", "", 60, 0, 0, 0);
  Hurt(*first, 1);
  CharManager::DeleteChar(first);

  EnemyChar* again = nullptr;
  // The pool may hand out other objects first, so foes are added until the same one returns, a
  // hundred at most.
  for (int tries = 0; tries < 100 && again != first; ++tries) again = &Arena::AddFoe(BurrID, {12, 0});
  ASSERT_EQ(again, first);
  again->UpdateCharColor();
  EXPECT_EQ(again->Anim->Tint, Color());
  EXPECT_TRUE(again->PlayFireDatas.empty());
  EXPECT_FALSE(again->IsSturn());
  // A clean foe must also be open to the same stun again.
  again->AddBuff("SHOVED", "", 1, 0, 0, 0);
  EXPECT_TRUE(again->IsSturn());
}

// ---- Buffs

TEST_F(CharHealth, PoisonTicksEachSecondAndAtItsEndAndGoesOnAfterHiding) {
  Begin();
  EnemyChar& burr = Arena::AddFoe(BurrID, {12, 0}, false);
  burr.SetInvincible(60);
  burr.AddBuff("SHOVED", "", 3.5f, 0, 0, 0)->SetDot(10);
  Game.Pass(1.1);
  burr.SetEnableChar(false);
  burr.SetEnableChar(true);
  EXPECT_FALSE(burr.IsSturn());
  Game.Pass(3);
  // Ticks at 1, 2 and 3 seconds and one at the end, at 3.5, make four times 10. The foe is
  // invincible throughout, which does not keep the poison off.
  EXPECT_EQ(burr.MaxHP - burr.HP, 40);
  EXPECT_TRUE(burr.Buffs.empty());
}

TEST_F(CharHealth, AStunIsResistedRenewedAndCured) {
  Begin();
  EnemyChar& burr = Arena::AddFoe(BurrID, {12, 0}, false);
  burr.CharCommonData->StatusEffectResist = 1;
  EXPECT_FALSE(burr.AddBuff("SHOVED", "", 4, 0, 0, 0));
  burr.CharCommonData->StatusEffectResist = 0.25f;
  // A quarter is resisted, so 4 seconds become 3.
  EXPECT_EQ(burr.AddBuff("SHOVED", "", 4, 0, 0, 0)->RemainTime, 3);
  EXPECT_TRUE(burr.PlayFireDatas.empty());

  // Half a second of the stun is left when it is renewed to 3 seconds. After 2 more it still
  // holds, with 1 second to go, where the first alone would have ended.
  Game.Pass(2.5);
  burr.AddBuff("SHOVED", "", 4, 0, 0, 0);
  burr.AddBuff("ROLL_CALL", "", 60, 0.5f, 0, 0);
  Game.Pass(2);
  EXPECT_EQ(burr.Buffs.size(), 2u);
  EXPECT_TRUE(burr.IsSturn());
  burr.RecoveryStatusEffect();
  EXPECT_FALSE(burr.IsSturn());
  // The cure takes the stun alone, and the bonus to damage stays.
  EXPECT_EQ(burr.GetDamageBonus(), 0.5f);
  burr.AddBuff("SHOVED", "", 1, 0, 0, 0);
  EXPECT_FALSE(burr.IsSturn()) << "none begins before the time of the one that was cured";
  // The cured stun had 1 second left, so 1.1 seconds are enough for a new one to be let in.
  Game.Pass(1.1);
  burr.AddBuff("SHOVED", "", 1, 0, 0, 0);
  EXPECT_TRUE(burr.IsSturn());

  // The resistance is still a quarter, so it is the rank of boss that refuses the stun outright.
  burr.CharCommonData->MonsterType = eMonsterType::Boss;
  EXPECT_FALSE(burr.AddBuff("SHOVED", "", 4, 0, 0, 0));
}

TEST_F(CharHealth, ABuffThatRanOutBeforeARefreshCannotComeBackWithoutATimer) {
  Begin();
  // Setting the time to zero by hand makes a buff that has run out but is still listed when the
  // refresh comes.
  Leader().AddBuff("ROLL_CALL", "", 1, 0.5f, 0, 0)->RemainTime = 0;
  Leader().RefreshBuffs();
  Leader().AddBuff("ROLL_CALL", "", 1, 0.5f, 0, 0);
  Game.Pass(1.2);
  EXPECT_TRUE(Leader().Buffs.empty());
}

TEST_F(CharHealth, AMealCountsForItsEaterAndABedForAllUntilTheyRunOut) {
  Begin("join 10003");
  TeamChar& lind = Arena::Member(LindID);
  const int voss = Leader().MaxHP, own = lind.MaxHP;
  BuffManager::Inst().AddBuff(LindID, false, "SOUP", "FOOD", 2, 20, 0, 0);
  BuffManager::Inst().AddBuff(LindID, false, "SOUP", "FOOD", 2, 30, 0, 0);
  BuffManager::Inst().AddBuff(VossID, true, "SOUP", "BED", 5, 7, 0, 0);
  Game.Frames(2);
  // The second meal replaces the first, so 30 and the bed's 7 make 37, not 57. Health rises along
  // with its ceiling.
  EXPECT_EQ(lind.HP, own + 37);
  EXPECT_EQ(Leader().HP, voss + 7);
  // The meal of 2 seconds is over and the bed of 5 is not. After 3 seconds more, both are.
  Game.Pass(3.2);
  EXPECT_EQ(lind.HP, own + 7);
  Game.Pass(3);
  EXPECT_EQ(Leader().HP, voss);
  EXPECT_TRUE(USER::Data().BuffList.empty());
}

TEST_F(CharHealth, WhoIsHelpedUpHoldsAShieldThatStopsSomething) {
  Begin("join 10002");
  TeamChar& okoro = Arena::Member(OkoroID);
  okoro.SetBlockPoint(0);
  okoro.CurAmmo(0);
  okoro.ReloadAI();
  Kill(okoro);
  // Long enough for the reload to have finished, had he not fallen.
  Game.Pass(okoro.ReloadTime + 0.1);
  okoro.Injury->OnRevive();
  // The shield was set to zero before, so the 30 percent come from getting up. The margin of 1
  // allows for rounding.
  EXPECT_NEAR(okoro.GetBlockPoint(), 0.3f * okoro.BlockPointMax, 1);
  EXPECT_TRUE(okoro.IsFullMag()) << "he was loading when he fell";
}

}  // namespace
