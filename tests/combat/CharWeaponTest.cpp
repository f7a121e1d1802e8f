/*
 * Checks shooting, reloading, fitted parts, stat limits and shields on squad members in an arena.
 * Begin() can take a script that sets up the squad and its gear; the tests then act on a member
 * directly, run time through Game and read back ammunition, projectiles, stats or the pictures
 * that the skeleton shows. The shield tests go through BeginWithShield() first, because it places
 * the shooter whose gun ShootAt() borrows for its bullets.
 */
#include <gmock/gmock.h>

#include "combat/character/Shield.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "combat/rules/Fighting.h"
#include "core/math/Geometry.h"
#include "data/weapons/BustTypeInfo.h"
#include "engine/scene/Time.h"
#include "save/facade/USER.h"
#include "tests/play/ArenaFixture.h"

namespace {

using testing::ElementsAre;
using testing::FloatNear;
using testing::Pointwise;

class CharWeapon : public ArenaFixture {
 protected:
  static std::vector<Projectile*> Shots() { return ObjectManager::Node()->GetAllBelow<Projectile>(false); }

  // Goes by what is drawn, not by what is equipped: the name of the slot leads to its place in the
  // skeleton, and that to the picture attached there, or to an empty string if there is none. The
  // slot itself has to exist.
  static std::string Picture(const BaseChar& c, eSlotType slot) {
    const auto& shown = c.Anim->Slots()[static_cast<size_t>(c.Anim->Data()->FindSlot(c.GetSlotName(slot)))].Picture;
    return shown ? shown->Name : "";
  }

  // Okoro faces a clerk to his right, and never fails the roll for a block.
  TeamChar& BeginWithShield() {
    Begin("join 10002");
    TeamChar& okoro = Arena::Member(OkoroID);
    shooter_ = &Arena::AddFoe(ClerkID, {5, 0}, false);
    Game.Pass(2);
    okoro.CharCommonData->ShieldBlockRate = 1;
    okoro.RecoveryBlockPoint(1);
    okoro.RecoveryHP(1.f);
    return okoro;
  }

  // A bullet of the Tally flies at the middle of his shield, to the right with a `way` of 1.
  void ShootAt(TeamChar& okoro, float way, int damage) {
    const FireData& gun = *shooter_->MainFireData;
    // It starts 0.7 before the shield, against its flight: a `way` of -1 puts it to his right,
    // where he looks, and 1 puts it behind him.
    GameUtil::Fire({.Owner = shooter_,
                    .Pos = okoro.Shield->Host().Position() - Vec3(way * 0.7f, 0),
                    .Dir = {way, 0},
                    .Damage = damage,
                    .Control = 1,
                    .WeaponData = gun.Data,
                    .FireData = gun.FireDic.at(1).front()});
    Game.Pass(0.15);
  }

 private:
  EnemyChar* shooter_ = nullptr;
};

TEST_F(CharWeapon, EveryAttackReleasesOneShotAndBurstsAreFollowedByAPause) {
  Begin();
  Leader().BustTypeData = BUST_TYPE_INFO::Get("BURST");
  Leader().IsAutoBust = false;
  Game.Hold("controlBtn");
  std::vector<float> gaps;
  double last = Time::Now();
  for (int shot = 0; shot < 8; ++shot) {
    const int loaded = Leader().CurAmmo();
    Game.Until("the next shot has left", [loaded] { return Leader().CurAmmo() == loaded - 1; }, 1);
    gaps.push_back(static_cast<float>(Time::Now() - std::exchange(last, Time::Now())));
  }
  const float rate = Leader().GetFireRate();
  // The first gap holds the time up to the first shot and is left out. The others belong to shots
  // 2 to 8: three shots, a pause, four shots, and another pause before the eighth.
  EXPECT_THAT(std::span(gaps).subspan(1),
              Pointwise(FloatNear(0.02f), {rate, rate, 5 * rate, rate, rate, rate, 5 * rate}));
}

TEST_F(CharWeapon, PelletsFanEvenlyOverTheSpread) {
  Begin("equip 10001 12001");
  Leader().AimPenaltyValue = 14;
  Leader().SetAtkDir({0, 1});
  ASSERT_TRUE(Leader().FireBullet());
  std::vector<float> angles;
  for (const Projectile* const shot : Shots()) {
    angles.push_back(Util::GetAngle({0, 1}, shot->Params.Dir));
    EXPECT_EQ(shot->Params.AimPenalty, 2);
  }
  // Seven pellets share 14 degrees to either side, which makes 28 / 7 = 4 between neighbours and
  // 14 / 7 = 2 as the stray of each. The outermost therefore aim at 14 - 2 = 12.
  EXPECT_THAT(angles, Pointwise(FloatNear(0.01f), {12, 8, 4, 0, -4, -8, -12}));
}

TEST_F(CharWeapon, TheBarrelPointsWhereTheShotGoesAndTheShotMeetsTheTarget) {
  Begin("join 10002 10003 10004; equip 10004 15001");
  for (int degrees = 0; degrees < 360; degrees += 45) {
    EnemyChar& burr = Arena::AddFoe(BurrID, Rotate({4, 0}, static_cast<float>(degrees) + 10), false);
    Game.Pass(3);
    for (TeamChar* const member : CharManager::Inst().Teams) {
      SCOPED_TRACE(member->CharID() + " at " + std::to_string(degrees));
      const Vec2 shot = member->GetAtkDir(), muzzle = member->GetShootPoint(member->MainFireData->GetFireBone());
      EXPECT_NEAR(Util::GetAngle(shot, -member->GetPoint(eCharPointType::Gun1)->World().X), 0, 5);
      // With a direction of length 1 the cross product is the distance by which the line of fire
      // misses the middle of the target.
      EXPECT_NEAR(Cross(shot, Vec2(burr.Center()) - muzzle), 0, 0.2f);
    }
    CharManager::DeleteChar(&burr);
  }
}

TEST_F(CharWeapon, AFoeWhoIsCloserThanTheMuzzleIsHitAllTheSame) {
  Begin("equip 10001 13001");
  EnemyChar& burr = Arena::AddFoe(BurrID, {0.25f, 0}, false);
  Game.Pass(1);
  // The muzzle has to be past the foe, since a bullet that started there would fly away from him.
  ASSERT_GT(Leader().GetShootPoint(eFireBone::BoneGun1).x, burr.Trans().Position().x + 0.3f);
  ASSERT_TRUE(Leader().Atk());
  Game.Pass(0.1);
  EXPECT_FALSE(burr.IsMaxHP());
}

TEST_F(CharWeapon, AReloadKeepsTheChamberedRoundUnlessItIsBrokenOff) {
  Begin();
  const auto reloadFrom = [this](int left, bool brokenOff) {
    Leader().CurAmmo(left);
    Leader().ReloadAI(true);
    if (brokenOff) Leader().ResetChar();
    Game.Pass(3);
    return Leader().CurAmmo();
  };
  // The magazine holds 24. With 3 left one round stays chambered and makes 25; from empty there is
  // none to keep; broken off before any time has passed, the 3 remain.
  EXPECT_THAT((std::array{reloadFrom(3, false), reloadFrom(0, false), reloadFrom(3, true)}), ElementsAre(25, 24, 3));
}

TEST_F(CharWeapon, LoadingShellByShellTakesTimeForWhatIsMissingAndEndsWithItsOwner) {
  Begin("join 10003; equip 10003 12001");
  TeamChar& lind = Arena::Member(LindID);
  lind.CurAmmo(0);
  const float whole = lind.GetReloadTime();
  lind.CurAmmo(3);
  // By the same rule six shells go in from empty, while with 3 left it is filled to 7, so 4 are
  // missing: 4 / 6 of the whole time.
  EXPECT_FLOAT_EQ(lind.GetReloadTime(), whole / 6 * 4);

  lind.ReloadAI(true);
  lind.OnDamage(nullptr, nullptr, lind.HP, eHitType::BodyT);
  Game.Pass(0.6);
  EXPECT_FALSE(lind.Anim->Tracks.Current(lind.AnimTrackPlay1()));
}

TEST_F(CharWeapon, PartsShowAndCountOnlyOnTheWeaponThatTheyAreFittedTo) {
  Begin("equip 10001 14001 1");
  const std::string ownMuzzle = Picture(Leader(), eSlotType::Gun_2H_Muzzle);
  Script(Game).Run("fit 10001 30801; fit 10001 30701; fit 10001 30101");
  EXPECT_EQ(Leader().GetParts(0).size(), 2u);
  EXPECT_EQ(Picture(Leader(), eSlotType::Gun_2H_Muzzle), "muffler");
  EXPECT_TRUE(Leader().MainFireData->IsSuppressor);
  EXPECT_EQ(Leader().MaxAmmo(), 30);

  // SwapWeapon() changes over between the two weapons, so the same call brings the rifle back
  // further down.
  Leader().SwapWeapon(0);
  EXPECT_EQ(Picture(Leader(), eSlotType::Gun_2H), "");
  EXPECT_EQ(Picture(Leader(), eSlotType::Gun_1H), "handgun");
  EXPECT_FALSE(Leader().MainFireData->IsSuppressor);
  EXPECT_EQ(Leader().MaxAmmo(), 12);

  Leader().SwapWeapon(0);
  Leader().UnequipItem(Leader().GetItem(eItemType::Weapon, 1), true);
  EXPECT_EQ(Leader().MaxAmmo(), 30);
  Leader().UnequipPart(Leader().GetPart(eTuningPartSlot::Muzzle, 0), 0, true);
  EXPECT_EQ(Picture(Leader(), eSlotType::Gun_2H_Muzzle), ownMuzzle);
}

TEST_F(CharWeapon, WhoeverGivesUpThePistolInHandHoldsTheRifleAsARifle) {
  Begin("equip 10001 14001 1");
  Leader().SwapWeapon(0);
  ASSERT_EQ(Leader().AnimCategory, eAnimCategory::Gun_1HP);
  Leader().UnequipItem(Leader().GetItem(eItemType::Weapon, 1), true);
  Leader().SwapWeapon(0);
  EXPECT_EQ(Leader().AnimCategory, eAnimCategory::Gun_2H);
}

TEST_F(CharWeapon, StatsStopAtTheirLimits) {
  Begin();
  CharCommonData& own = *Leader().CharCommonData;
  own.Defense = 0.9f;
  own.DamageReduction = -1;
  own.FireRate = 0.7f;
  own.ReloadSpeed = 0.8f;
  // Together these would take 1.4 of the mobility, which has to stop at 0 instead of turning
  // negative.
  Leader().SlowRate = Leader().MobilityReverseValue = 0.7f;
  EXPECT_FLOAT_EQ(Leader().GetDefense(), 0.86f);
  EXPECT_FLOAT_EQ(Leader().GetDamageReduction(), -0.86f);
  EXPECT_FLOAT_EQ(Leader().GetFireRate(), 0.07f);
  EXPECT_FLOAT_EQ(Leader().GetReloadTime(), 0.88f);
  EXPECT_EQ(Leader().GetMobility(), 0);
  EXPECT_EQ(Leader().ShieldRate(), 0);

  const int sound = Leader().GetDamage();
  Leader().MainFireData->Item->Durability(0);
  EXPECT_EQ(Leader().GetDamage(), sound * 3 / 10);
}

// ---- The shield

TEST_F(CharWeapon, AShieldStopsOnlyWhatComesFromTheFrontAndMendsOverTime) {
  TeamChar& okoro = BeginWithShield();
  ShootAt(okoro, -1, 40);
  EXPECT_TRUE(okoro.IsMaxHP());
  // The tolerance is one step of recovery, which may already have come in since the hit.
  EXPECT_NEAR(okoro.GetBlockPoint(), 110, okoro.BlockPointRecovery);
  const float left = okoro.GetBlockPoint();
  Game.Pass(3);
  // Recovery comes in whole steps, one a second, so three seconds add exactly three.
  EXPECT_EQ(okoro.GetBlockPoint(), left + 3 * okoro.BlockPointRecovery);

  ShootAt(okoro, 1, 40);
  EXPECT_FALSE(okoro.IsMaxHP());
  EXPECT_GE(okoro.GetBlockPoint(), left + 3 * okoro.BlockPointRecovery);
}

TEST_F(CharWeapon, ABrokenShieldIsDroppedAndLeavesItsBearerStunnedForAWhile) {
  TeamChar& okoro = BeginWithShield();
  ShootAt(okoro, -1, 1000);
  EXPECT_TRUE(okoro.IsMaxHP());
  EXPECT_FALSE(okoro.Shield || okoro.IsEquiped(eItemType::Shield));
  EXPECT_TRUE(okoro.Anim->Tracks.Current(okoro.AnimTrackPlay3()));

  const Vec3 stood = okoro.Trans().Position();
  okoro.Knockback({-1, 0}, 1, 0.2f);
  Game.Pass(1.2);
  EXPECT_EQ(okoro.Trans().Position(), stood);
  // The stun has to last through about 1.35 seconds from the shot and to be over at 1.75.
  EXPECT_TRUE(okoro.IsSturn());
  Game.Pass(0.4);
  EXPECT_FALSE(okoro.IsSturn());
  EXPECT_EQ(okoro.AnimCategory, eAnimCategory::Gun_1HP);
  EXPECT_EQ(Picture(okoro, eSlotType::Shield), "");

  const auto takeUpSpareOne = [&] { okoro.EquipItem(USER::AddItem("18002", 0, 0), 0); };
  takeUpSpareOne();
  const std::string shown = Picture(okoro, eSlotType::Shield);
  okoro.BreakShield();
  Game.Pass(1);
  takeUpSpareOne();
  Game.Pass(1);
  // Two seconds after the break the old stun is over in any case; its end must not take the new
  // shield out of the picture.
  EXPECT_FALSE(okoro.IsSturn());
  EXPECT_EQ(Picture(okoro, eSlotType::Shield), shown);
}

TEST_F(CharWeapon, WhoIsDownNeitherBlocksNorGoesOnReelingFromABrokenShield) {
  TeamChar& okoro = BeginWithShield();
  okoro.OnDamage(nullptr, nullptr, okoro.HP, eHitType::BodyT);
  // The direction runs against his own, straight into the shield, and the chance to block is 1, so
  // it is for being down that he must let it through.
  EXPECT_FALSE(okoro.Shield->IsBlock(-Vec2(okoro.GetAtkDir())));

  okoro.OnRevive(1, 0, 0);
  okoro.BreakShield();
  okoro.OnDamage(nullptr, nullptr, okoro.HP, eHitType::BodyT);
  Game.Pass(1);
  // A bearer who is still standing would be reeling after 1 second, as the test above shows.
  EXPECT_FALSE(okoro.IsSturn());
  EXPECT_FALSE(okoro.Anim->Tracks.Current(okoro.AnimTrackPlay3()));
}

}  // namespace
