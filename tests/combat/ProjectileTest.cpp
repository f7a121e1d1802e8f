/*
 * Checks how shots are made, how they fly, whom they hurt and what is left of them. The fixture
 * starts the arena in its constructor and evens out what would change the damage, so that a shot
 * of 100 wounds by 100 unless a test says otherwise. A typical test edits a row of the projectile
 * table first, fires with parameters from Shot() or ShotAt(), waits until Flying() is empty and
 * compares Wounds(), which lists the foes made by Dummy() in the order of their creation.
 */
#include <gmock/gmock.h>

#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Bullet.h"
#include "combat/projectiles/BulletCollider.h"
#include "combat/projectiles/BulletTracer.h"
#include "combat/projectiles/ObjectCollider.h"
#include "combat/rules/Fighting.h"
#include "engine/physics/Trigger.h"
#include "presentation/effects/PlayEffect.h"
#include "tests/data/EditRow.h"
#include "tests/play/ArenaFixture.h"

namespace {

using testing::ElementsAre;

class Shots : public ArenaFixture {
 protected:
  static constexpr int Health = 10000;
  static constexpr std::string_view Round = "LONG_RIFLE", Grenade = "GRENADE";  // Neither of them strays.

  Shots() {
    Begin();
    for (const ProjectileInfo& row : PROJECTILE_INFO::Rows()) Edit(&row).KnockBack_Power = 0;
    WeaponInfo& weapon = Edit(Leader().MainWeaponData());
    weapon.HeadDmgRate = weapon.UpperBodyDmgRate = weapon.LowerBodyDmgRate = 1;
    weapon.DurationPenaltyMax = 0;
  }

  static ProjectileInfo& Row(std::string_view id) { return Edit(PROJECTILE_INFO::Get(id)); }

  // Foes from here are the ones that count in Wounds(). Their health is far above what the shots
  // take, so they survive and the damage adds up over a test.
  EnemyChar& Dummy(Vec2 at) {
    EnemyChar& foe = Arena::AddFoe(BurrID, at, false);
    foe.SetHP(Health, true, false);
    Game.Frames(2);
    return *dummies_.emplace_back(&foe);
  }
  std::vector<int> Wounds() const {
    std::vector<int> wounds;
    for (const EnemyChar* const foe : dummies_) wounds.push_back(Health - foe->HP);
    return wounds;
  }

  static Vec2 Middle(const BulletCollider* box) { return box->Col->Bounds().Center(); }
  // The weapon is the leader's, whoever fires. The leader as a default is looked up anew at each
  // call.
  static FireParams Shot(std::string_view fireID, Vec2 from, Vec2 dir = {1, 0}, BaseChar* by = &Leader()) {
    return {.Owner = by,
            .Pos = from,
            .Dir = dir,
            .Damage = 100,
            .WeaponData = Leader().MainWeaponData(),
            .FireData = FIRE_INFO::Get(fireID).at(0)};
  }
  static FireParams ShotAt(const BulletCollider* box) { return Shot(Round, Middle(box) - Vec2(2, 0)); }
  static std::vector<Projectile*> Flying() { return ObjectManager::Node()->GetAllBelow<Projectile>(); }
  void FireAndWait(const FireParams& shot) {
    GameUtil::Fire(shot);
    Game.Until("all shots are gone", [] { return Flying().empty(); }, 5);
  }

 private:
  // Not owned, and not cleared when a foe is deleted; the test that deletes its dummies therefore
  // reads their health directly.
  std::vector<EnemyChar*> dummies_;
};

TEST_F(Shots, DamageGoesByBodyPartThenDefenseAndIsNeverNothing) {
  EnemyChar& foe = Dummy({4, 0});
  foe.CharCommonData->Defense = 0.25f;
  foe.CharCommonData->DamageReduction = -0.25f;
  Edit(Leader().MainWeaponData()).HeadDmgRate = 1.5f;
  Edit(Leader().MainWeaponData()).LowerBodyDmgRate = 0.5f;

  Bullet& bullet = *Bullet::Create(Shot(Round, Arena::Middle));
  bullet.HeadShotDamage = 0;
  bullet.LowerBodyDamage = 0.25f;
  // 100 * 1.5 for the head, then * 0.75 for defense and * 0.75 for the reduction, is 84.4. The
  // bonus of 0.25 adds to the rate of 0.5 for the lower body, so 100 * 0.75 * 0.75 * 0.75 is 42.2.
  EXPECT_EQ(foe.Comp_BulletCollider_Head->CalDamage(foe, bullet).Damage, 84);
  EXPECT_EQ(foe.Comp_BulletCollider_BodyB->CalDamage(foe, bullet).Damage, 42);
  bullet.Damage = 1;
  // By the same steps this would be 0.4, but even the weakest hit takes 1.
  EXPECT_EQ(foe.Comp_BulletCollider_BodyB->CalDamage(foe, bullet).Damage, 1);

  Row(Round).ProjectileDmgRate = 0.025f;
  EXPECT_EQ(Bullet::Create(Shot(Round, Arena::Middle))->Damage, 2) << "halves go to the even number";
}

TEST_F(Shots, AFastShotHitsOnceAndShowsWhereItLandedInTheSameFrame) {
  Row(Round).Speed = 400;  // This takes it through the whole body in one step.
  EnemyChar& foe = Dummy({4, 0});
  const FireParams shot = ShotAt(foe.Comp_BulletCollider_BodyT);
  GameUtil::Fire(shot);
  Game.Until("it has hit", [&] { return foe.HP < Health; }, 1);
  EXPECT_TRUE(Flying().empty());

  const auto effects = ObjectManager::Node()->GetAllBelow<PlayEffect>();
  const auto spark = std::ranges::find_if(effects, [](PlayEffect* e) { return Row(Round).HitFX == e->Eff->Name(); });
  ASSERT_NE(spark, effects.end());
  EXPECT_NEAR((*spark)->Host().Position().y, shot.Pos.y, 0.001);
  EXPECT_NEAR((*spark)->Host().Position().x, foe.Trans().Position().x - 0.4, 0.4) << "on the side that it came from";
  Game.Pass(0.5);
  EXPECT_THAT(Wounds(), ElementsAre(100));
}

TEST_F(Shots, AFoeWithinArmsReachIsHitFromEverySide) {
  for (const Vec2 at : {Vec2(0.45f, 0), Vec2(-0.5f, 0.2f), Vec2(0.2f, 0.5f), Vec2(0.1f, -0.5f)}) {
    EnemyChar& foe = Dummy(at);
    Game.Pass(1);
    Game.Tap("ControlBtn");
    Game.Pass(0.3);
    EXPECT_LT(foe.HP, Health) << at.x << ", " << at.y;
    CharManager::DeleteChar(&foe);
  }
}

TEST_F(Shots, APiercingShotPassesThroughTwoAndStopsInTheThird) {
  Write(Row(Round).Piercing, 2);
  const EnemyChar& first = Dummy({3, 0});
  for (const float x : {4.2f, 5.4f, 6.6f}) Dummy({x, 0});
  FireAndWait(ShotAt(first.Comp_BulletCollider_BodyT));
  // Piercing counts the bodies that are passed through, so 2 makes three hits.
  EXPECT_THAT(Wounds(), ElementsAre(100, 100, 100, 0));
}

TEST_F(Shots, WhatStandsAndPiercesHitsAgainEachSecond) {
  ProjectileInfo& patch = Row("SWIPE");
  patch.ProjectileType = eProjectileType::Ground;
  patch.Duration = 2.5f;
  Write(patch.Piercing, 99);
  FireParams shot = Shot("BURR_HANDS", Dummy({4, 0}).Center());
  FireAndWait(shot);
  // It hits at once and after 1 and 2 seconds, and is gone at 2.5, before a fourth time.
  EXPECT_THAT(Wounds(), ElementsAre(300));
}

TEST_F(Shots, AnExplosionHurtsEachFoeInReachOnceAndTheNearestMost) {
  ProjectileInfo& grenade = Row(Grenade);
  // These ranges are in hundredths of a unit. From x 1.1 the foes are 1.4, 1.6 and 3.9 away:
  // within 1.5 they take the full damage, up to 2.5 the half, beyond it nothing.
  Write(grenade.ExploRangeMin, 150);
  Write(grenade.ExploRangeMax, 250);
  grenade.ExploDmgMax = 1;
  grenade.ExploDmgMin = 0.5f;
  for (const float x : {2.5f, 2.7f, 5.f}) Dummy({x, 0});
  const int before = Leader().HP;

  Bullet::Create(Shot(Grenade, Arena::Middle + Vec2(1.1f, 0)))->EndMove();
  EXPECT_THAT(Wounds(), ElementsAre(100, 50, 0));
  // She stands 1.1 away, well in reach, but her own grenade spares her.
  EXPECT_EQ(Leader().HP, before);

  // One that flies into somebody bursts there, although he is struck in three boxes at once.
  grenade.MoveType = eProjectileMoveType::Straight;
  grenade.IsCollision = true;
  FireAndWait(Shot(Grenade, Arena::Middle + Vec2(7, 0.6f), {-1, 0}));
  EXPECT_EQ(Wounds()[2], 100);
}

TEST_F(Shots, ThrownAndFallingShotsComeDownWhereTheyWereAimed) {
  // Follows the first projectile until it is gone and returns where it was last seen and the
  // greatest height on the way, both measured from the middle of the arena.
  const auto landing = [this](const FireParams& shot) {
    GameUtil::Fire(shot);
    Vec2 last;
    float highest = -Infinity;
    while (!Flying().empty()) {
      last = Flying()[0]->Trans().Position();
      highest = std::max(highest, last.y);
      Game.Frames(1);
    }
    return std::pair(last - Arena::Middle, highest - Arena::Middle.y);
  };
  Write(Row(Grenade).Distance, 500);
  Row(Grenade).ThrowHeight = 1;
  for (const float side : {1.f, -1.f}) {
    const auto [end, highest] = landing(Shot(Grenade, Arena::Middle, {side, 0}));
    EXPECT_NEAR((end - Vec2(5 * side, 0)).Length(), 0, 0.3);
    EXPECT_GT(highest, 1) << "the arc bulges upwards to either side";
  }

  Row(Grenade).MoveType = eProjectileMoveType::Drop;
  FireParams shell = Shot(Grenade, Arena::Middle + Vec2(3, 1));
  shell.FixDir = true;
  shell.DropDir = {0.6f, -0.8f};
  const auto [end, highest] = landing(shell);
  // The fall starts the Distance of 5 before the aim, against DropDir: (3, 1) - 5 * (0.6, -0.8) =
  // (0, 5). Hence the greatest height of 5.
  EXPECT_NEAR((end - Vec2(3, 1)).Length(), 0, 0.01);
  EXPECT_NEAR(highest, 5, 0.2);
}

TEST_F(Shots, AGuidedShotFindsAnotherTargetWhenItsOwnDies) {
  ProjectileInfo& rocket = Row(Round);
  rocket.MoveType = eProjectileMoveType::Guided;
  rocket.Speed = 5;
  rocket.GuidedEndTime = 9;
  rocket.GuidedAngle = 8;
  Dummy({3, -3});
  // He is not made by Dummy(), so the wounds listed at the end are those of the other foe alone.
  EnemyChar& first = Arena::AddFoe(BurrID, {5, 2}, false);
  FireParams shot = Shot(Round, Leader().Center());
  shot.Target = &first;
  GameUtil::Fire(shot);
  Game.Pass(0.2);
  EXPECT_GT(Flying().at(0)->Dir.y, 0.2);

  first.OnDamage(nullptr, nullptr, Health, eHitType::BodyT);
  Game.Until("it has hit", [] { return Flying().empty(); }, 3);
  EXPECT_THAT(Wounds(), ElementsAre(100));
}

TEST_F(Shots, AnAttackGoesWhereItWasWoundUpUnlessItFollowsItsTarget) {
  EnemyChar& burr = Dummy({3, 0});
  for (const bool follows : {false, true}) {
    Leader().SetPos(Arena::Middle);
    burr.PlayFireDatas.clear();
    // The attack is wound up at the leader, who is to the left, and falls after 0.25 seconds. By
    // then she is straight above, so following shows as a Dir.y of 1 and holding on as 0.
    burr.PlayFire(eAnimClipType::Shoot, burr.MainFireData, follows, {0.25f});
    Game.Frames(2);
    Leader().SetPos(Arena::Middle + Vec2(3, 3));
    Game.Until("the blow falls", [] { return !Flying().empty(); }, 1);
    EXPECT_NEAR(Flying()[0]->Dir.y, follows ? 1 : 0, 0.2f);
    burr.PlayFireDatas.clear();
    burr.PlayDelay(Infinity);
    Game.Until("the blow is over", [] { return Flying().empty(); }, 1);
  }
}

TEST_F(Shots, CoverStopsBulletsButNeitherBlowsNorWhatComesFromTheSky) {
  const EnemyChar& foe = Dummy({4, 0});
  Object& wall = Object::Create("wall");
  wall.Position(foe.Center());
  ObjectCollider::Create(&wall, {-1, 0}, {0.6f, 3});

  FireAndWait(ShotAt(foe.Comp_BulletCollider_BodyT));
  EXPECT_THAT(Wounds(), ElementsAre(0));
  Row(Round).ProjectileType = eProjectileType::Sky;
  FireAndWait(ShotAt(foe.Comp_BulletCollider_BodyT));
  EXPECT_THAT(Wounds(), ElementsAre(100));
  Write(Edit(Leader().MainWeaponData()).Range, 100);
  FireAndWait(Shot("BURR_HANDS", foe.Center() - Vec3(1.2f, 0)));
  EXPECT_THAT(Wounds(), ElementsAre(200));
}

TEST_F(Shots, AShotAndThoseThatItFiresStillCountWhenTheShooterIsGone) {
  // The first one ends short of the leader, and fires the second.
  Write(Row(Round).Distance, 100);
  Row(Round).IsEndFireProjectile = true;
  Write(Row(Round).EndAddFireID, "COLLECTOR_AIMED");
  // It stands in the path of the second shot, which starts about 3 to the right of the leader, and
  // it belongs to the shooter's side, so it must be spared.
  const EnemyChar& ally = Dummy({2, 0});
  EnemyChar& shooter = Arena::AddFoe(BurrID, {5, 0}, false);
  const int before = Leader().HP;

  GameUtil::Fire(Shot(Round, Middle(Leader().Comp_BulletCollider_BodyT) + Vec2(4, 0), {-1, 0}, &shooter));
  // No frame has run since the shot, so all of its flight happens without its owner.
  CharManager::DeleteChar(&shooter);
  Game.Pass(1);
  EXPECT_LT(Leader().HP, before);
  EXPECT_EQ(ally.HP, Health);
}

TEST_F(Shots, NothingIsLeftOfAShotThatCannotBeFiredOrHasEnded) {
  EXPECT_EQ(Bullet::Create(Shot(Round, Arena::Middle, {1, 0}, nullptr)), nullptr);
  EXPECT_TRUE(Flying().empty());

  GameUtil::Fire(Shot(Round, Arena::Middle));
  const LifeRef<BulletTracer> tracer = ObjectManager::Node()->GetBelow<BulletTracer>();
  Game.Frames(2);
  Flying().at(0)->Remove();
  const Vec3 end = tracer->Host().Position();
  // Sooner or later the pool hands out that very bullet again.
  for (int i = 0; i < 100; ++i) GameUtil::Fire(Shot(Round, Arena::Middle + Vec2(0, 3)));
  Game.Frames(3);
  // A tracer that went by the address of its bullet would now run after a new one at y 3.
  EXPECT_EQ(tracer->Host().Position(), end);
  Game.Pass(0.4);
  EXPECT_FALSE(tracer);
}

}  // namespace
