/*
 * Plays scenes with whatever helps the squad: two drones, a gunship, strikes from the sky, a
 * walker, a hired soldier and drop pods. Scripts set up the helpers and work the controls, and the
 * tests then read distances, health and running actions. What happens between two waits is caught
 * by callbacks on Game.AfterFrame, which look at every frame and keep their counts in local
 * variables of the test. Targets get far more health than any attack takes, so that the damage can
 * be measured without ending the fight.
 */
#include "combat/character/PlayFireData.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "combat/rules/Squad.h"
#include "data/monsters/MonsterInfo.h"
#include "data/supports/TacticalInfo.h"
#include "hud/dialogs/TeamDialog.h"
#include "save/combat/FireData.h"
#include "save/facade/USER.h"
#include "tests/data/EditRow.h"
#include "tests/play/ArenaFixture.h"
#include "units/support/Droppod.h"
#include "units/support/Monster_PC_BigFoot.h"
#include "units/support/Monster_PC_EB.h"
#include "units/support/TeamTactical.h"

namespace {

class Support : public ArenaFixture {
 protected:
  static constexpr std::string_view BothDrones = "facility 3001 3; facility 3002";
  // It serves both as health that no attack here uses up and as damage that fells anything in one
  // hit, including a target that has just this much.
  static constexpr int Plenty = 1'000'000;

  void Run(std::string_view steps) { Script(Game).Run(steps); }
  // The drone must exist, as the pointer is dereferenced unchecked, and a drone of another type
  // would throw std::bad_cast. A test that expects it to be gone has to ask CharManager for the
  // pointer instead.
  static Monster_PC_EB& Wren() { return dynamic_cast<Monster_PC_EB&>(*CharManager::Inst().GetDroneEB()); }
  static Monster_PC_BigFoot& Mule() { return dynamic_cast<Monster_PC_BigFoot&>(*CharManager::Inst().GetDroneBF()); }
  static void Hurt(BaseChar& who, int damage) { who.OnDamage(nullptr, nullptr, damage, eHitType::BodyT); }
  static float ToLeader(const BaseChar& who) { return (who.Trans().Position() - CharManager::LeaderPos()).Length(); }

  static EnemyChar& AddTarget(Vec2 at) {
    EnemyChar& foe = Arena::AddFoe(BurrID, at, false);
    foe.SetHP(Plenty, true, true);
    return foe;
  }
};

TEST_F(Support, DronesKeepUpAndComeToRestInTheirPlacesOrInFile) {
  Begin("join 10002; " + std::string(BothDrones));
  Run("stick 1,0; wait 3");
  EXPECT_LT(ToLeader(Wren()), 3);
  EXPECT_LT(ToLeader(Mule()), 3);
  // The short run back makes the drones turn round before they settle. Coming to rest means three
  // things at once: near their places, not moving and no longer hurrying.
  Run("stick -1,0; wait 1; stick 0,0; wait 3");
  EXPECT_FALSE(Wren().IsFollowAway(0.11f) || Wren().IsMoving || Wren().IsUpSpeed);
  EXPECT_FALSE(Mule().IsFollowAway(0.11f) || Mule().IsMoving || Mule().IsUpSpeed);

  Run("formation 1002; stick 1,0; wait 2; stick 0,0; wait 3");
  EXPECT_NEAR(ToLeader(Mule()), 2, 0.1f);
  EXPECT_FALSE(Wren().IsMoving || Mule().IsMoving);
}

TEST_F(Support, TheMuleStandsOnNobodysFeetAfterADoor) {
  Begin("join 10002 10003 10004; " + std::string(BothDrones));
  // The wall fills everything from 0.7 to 5 below the middle. The leader has just stepped upwards
  // and so has it at her back, where there is then no room for followers.
  Arena::AddWall({-4, -5, 8, 4.3f});
  Run("stick 0,1; wait 0.2; stick 0,0");
  CharManager::Inst().MoveTeams(Arena::Middle, false);
  Game.Pass(3);
  EXPECT_FALSE(Mule().IsMoving);
  for (const TeamChar* const member : CharManager::Inst().Teams)
    EXPECT_GT((Mule().Trans().Position() - member->Trans().Position()).Length(), 0.7f) << member->CharID();
}

// With each glance after the foe, another place beside the wall is free.
TEST_F(Support, TheMuleDoesntRunToAndFroBesideAWall) {
  Begin("join 10002 10003 10004; " + std::string(BothDrones));
  Arena::AddWall({-6, -6, 4.4f, 12});
  EnemyChar& foe = Arena::AddFoe(BurrID, {7, 0}, false);
  Game.Pass(3);
  float walked = 0;
  Vec2 last = Mule().Trans().Position();
  Game.AfterFrame.Add(
      [&] { walked += (Mule().Trans().Position() - std::exchange(last, Mule().Trans().Position())).Length(); });
  // The foe jumps between two heights, and the way walked is added up over all 8 units of time.
  // The sum would also reveal a drone that ran off and came back, which its final position would
  // hide.
  for (const float y : {0.8f, 0.f, 0.8f, 0.f}) {
    foe.SetPos(Arena::Middle + Vec2(7, y));
    Game.Pass(2);
  }
  EXPECT_LT(walked, 0.5f);
}

TEST_F(Support, TheMuleShootsAtTheLeadersTargetOnlyWhileFireIsHeld) {
  Begin(BothDrones);
  const EnemyChar& foe = AddTarget({4, 0});
  Game.Pass(1);
  EXPECT_EQ(Mule().Target.Get(), &foe);
  EXPECT_EQ(foe.HP, Plenty);

  // The leader is kept from shooting, so the damage that follows must be the Mule's.
  Leader().SetAtkDelay(100);
  Run("hold controlBtn; wait 2");
  EXPECT_LT(foe.HP, Plenty);
  EXPECT_TRUE(Mule().PlayFireDatas.empty());
}

TEST_F(Support, TheMulesMissilesComeAtOnceAndThenCountOnlyHeldFire) {
  Begin(BothDrones);
  USER::GetDroneNPC("3002", true)->SkinID = "BF1003";
  // The new skin is only written to the saved data; this makes the drone that is already in the
  // arena take over what belongs to it.
  Mule().UpdateItemData();
  AddTarget({5, 0});
  int salvos = 0;
  bool wasFiring = false;
  Game.AfterFrame.Add([&] {
    const bool isFiring = !Mule().PlayFireDatas.empty();
    // A salvo is counted when firing begins, not in every frame that it lasts. The exchange must
    // stay on the left of the &&, where it runs in each frame. On the right it would be skipped
    // while nothing is fired, the old true would remain, and the next salvo would be missed.
    salvos += !std::exchange(wasFiring, isFiring) && isFiring;
  });
  // The first salvo comes at once. Fire is then held for 3 and 1, which is 4 together, and the
  // pause of 6 doesn't count towards the next one. Three more with the button still held bring the
  // second.
  Run("hold controlBtn; wait 3; release controlBtn; wait 6; hold controlBtn; wait 1");
  EXPECT_EQ(salvos, 1);
  Game.Pass(3);
  EXPECT_EQ(salvos, 2);
}

TEST_F(Support, TheWrenMendsTheMuleOnlyBetweenFights) {
  Begin(BothDrones);
  Hurt(Wren(), 100);
  EXPECT_TRUE(Wren().IsMaxHP());
  Hurt(Mule(), 200);
  const int hurt = Mule().HP;
  Game.Until("the first repair", [&] { return Mule().HP > hurt; }, 4);
  // The wait ends in the first frame with more health, so exactly one repair has been added.
  EXPECT_EQ(Mule().HP, hurt + Wren().RepairValue);

  AddTarget({4, 0});
  // With a foe about, this wait must not bring a single point. Once there is peace again, the Wren
  // finishes the work and returns to its place.
  Game.Pass(3);
  EXPECT_FALSE(Wren().IsRepairing);
  EXPECT_EQ(Mule().HP, hurt + Wren().RepairValue);

  Run("peace; wait 12");
  EXPECT_TRUE(Mule().IsMaxHP());
  EXPECT_FALSE(Wren().IsRepairing || Wren().IsFollowAway(0.11f));
}

TEST_F(Support, ARepairEndsWhenTheWrenIsHiddenOrTheMuleIsLostOnTheWay) {
  Begin(BothDrones);
  Hurt(Mule(), 100);
  Game.Until("the Wren sets off", [&] { return Wren().IsRepairing; }, 1);
  Wren().SetEnableChar(false);
  // No frame passes between the hiding and this check, so the repair must be broken off right
  // away.
  EXPECT_FALSE(Wren().IsRepairing);
  Wren().SetEnableChar(true);
  Game.Until("it sets off again", [&] { return Wren().IsRepairing; }, 1);

  Hurt(Mule(), Plenty);
  CharManager::Inst().MoveTeams(Arena::Middle, true);
  // The fallen Mule doesn't survive the move, which is why the pointer itself is tested. The Wren
  // was on its way to it and has to give up.
  ASSERT_FALSE(CharManager::Inst().GetDroneBF());
  Game.Pass(0.5);
  EXPECT_FALSE(Wren().IsRepairing);
}

TEST_F(Support, AMuleThatIsShotDownWaitsToBeRevived) {
  Begin(BothDrones);
  Hurt(Mule(), Plenty);
  // The Wren would have begun a repair within this time if a Mule that is down counted as merely
  // hurt.
  Game.Pass(3);
  EXPECT_TRUE(Mule().IsInjury());
  EXPECT_FALSE(Mule().TeamDialog->Host().Active() || Wren().IsRepairing);
  EXPECT_TRUE(Mule().OnRevive(0.3f, 0, 0));
  EXPECT_TRUE(Mule().TeamDialog->Host().Active());
}

TEST_F(Support, TheGunshipAttacksFromTheLeftAndLeavesWhenItsTimeIsUp) {
  Begin("facility 2010");
  const EnemyChar& foe = AddTarget({2, 2});
  const TacticalInfo& call = *TACTICAL_INFO::Get("2010");
  ObjectManager::Inst().SpawnTactical(USER::GetNPC("2010", false), &call);
  Game.Pass(call.StartDelay + 0.1);
  const LifeRef<TeamTactical> gunship = Scene::Find<TeamTactical>();
  ASSERT_TRUE(gunship);

  std::string attacks;  // This gets a G for each burst of the gun and an R for each volley of rockets.
  bool wasBusy = false;
  Game.AfterFrame.Add([&] {
    // The callback goes on running after the gunship has left, hence the check of the reference
    // first. The action at index 0 is no attack, so only a second entry means that it is firing,
    // and its clip tells the gun from the rockets.
    const bool isBusy = gunship && gunship->PlayFireDatas.size() > 1;
    if (!std::exchange(wasBusy, isBusy) && isBusy)
      attacks += gunship->PlayFireDatas[1]->ClipType == eAnimClipType::Shoot ? 'G' : 'R';
  });
  Game.Pass(call.SummonDuration - 1);
  EXPECT_EQ(attacks.substr(0, 6), "GGRGGR");
  EXPECT_LT(foe.HP, Plenty);
  EXPECT_LT(gunship->Trans().Position().x, foe.Trans().Position().x);

  // This goes about 1 past the end of the gunship's time, so that its last shots have landed
  // before the health is noted. From then until it is gone, nothing more may hit.
  Game.Pass(2);
  const int spared = foe.HP;
  Game.Until("it has left", [&] { return !gunship; }, 10);
  EXPECT_EQ(foe.HP, spared);
}

TEST_F(Support, StrikesFromTheSkyHitRoundTheTargetAndSpareTheSquad) {
  Begin("join 10006; facility 2009 1 1");
  // The second target is about 1.2 from the first and has to be hit too, while the third is about
  // 8 away and must be spared.
  const EnemyChar &aimedAt = AddTarget({1.5f, 0}), &beside = AddTarget({2.5f, 0.7f}), &farOff = AddTarget({-6, 3});
  for (const std::string_view call : {"tap tactical1", "skill 10006"}) {
    SCOPED_TRACE(call);
    const int before[] = {aimedAt.HP, beside.HP};
    Run("wait 0.5; " + std::string(call) + "; wait 5");
    EXPECT_LT(aimedAt.HP, before[0]);
    EXPECT_LT(beside.HP, before[1]);
    EXPECT_TRUE(farOff.IsMaxHP() && Leader().IsMaxHP());
  }
}

TEST_F(Support, AStrikeWhoseTargetDiesFallsOnTheNextOrWhereThatStood) {
  Begin("join 10006; facility 2009 1 1");
  for (const std::string_view call : {"tap tactical1", "skill 10006"}) {
    SCOPED_TRACE(call);
    EnemyChar& foe = AddTarget({4, 1});
    Vec2 place = foe.Trans().Position();
    Run("wait 0.5; " + std::string(call) + "; wait 0.3");
    foe.OnDamage(&Leader(), nullptr, Plenty, eHitType::BodyT);
    // With the button a second foe appears after the first has died, and the shells must move over
    // to it. With the skill there is none, so they must fall where the first one stood.
    EnemyChar* const next = call.starts_with("tap") ? &AddTarget({-2, -1}) : nullptr;
    if (next) place = next->Trans().Position();
    int onTheGround = 0;
    for (int frame = 0; frame < 300; ++frame) {
      Game.Frames(1);
      for (const Projectile* const shell : ObjectManager::Node()->GetAllBelow<Projectile>())
        if (!shell->Removed && shell->GroundHeight < 0.3f) {
          // The two places are about 6.3 apart, so shells that kept to the old one would land
          // outside this radius of 4.
          EXPECT_LT((Vec2(shell->Trans().Position()) - place).Length(), 4);
          ++onTheGround;
        }
    }
    // Without this, the test would also pass if no shell ever came near the ground.
    EXPECT_GT(onTheGround, 0);
    if (next) next->OnDamage(&Leader(), nullptr, Plenty, eHitType::BodyT);
  }
}

TEST_F(Support, TheOxFiresItsGunAndASalvoDuringWhichNobodyGetsOut) {
  Begin();
  const EnemyChar& foe = AddTarget({4, 0});
  Run("ride 3101; wait 0.5; hold controlBtn; wait 1; release controlBtn; wait 0.5");
  const int afterGun = foe.HP;
  EXPECT_LT(afterGun, Plenty - 500);

  Run("key Skill1; wait 1");
  // The salvo is still under way, so the request to get out must be refused. The same call works
  // once it is over.
  GameUtil::QuitGoliath(false);
  EXPECT_TRUE(Leader().IsRidingGoliath());
  Game.Pass(3);
  EXPECT_LT(foe.HP, afterGun - 2000);
  GameUtil::QuitGoliath(false);
  EXPECT_FALSE(Leader().IsRidingGoliath());
}

TEST_F(Support, ASoldierOpensFireOnFoesFarOffAndLeavesTheSquadAlone) {
  // The row is changed before the arena begins, so that the clerk created from it is already a
  // soldier on the squad's side. He stands at -2 and the foe at 5, which makes the range 7.
  MonsterInfo& row = Edit(MONSTER_INFO::Get(ClerkID));
  Write(row.MonterAI, "NPC_Soldier");
  Write(row.Skin, "HeadClerk");
  row.MonsterCamp = eMonsterCamp::PC;
  Begin();
  const EnemyChar& foe = AddTarget({5, 0});
  Arena::AddFoe(ClerkID, {-2, 0});
  Game.Pass(15);
  EXPECT_LT(foe.HP, Plenty);
  EXPECT_TRUE(Leader().IsMaxHP());
}

TEST_F(Support, APodIsGoneSoonAfterItOpensAndTheNextOneIsUnharmedByAFadeThatWasCutShort) {
  Begin();
  Run("pod 3,0; wait 4.15");
  ASSERT_LT(Scene::Find<Droppod>()->Alpha(), 1);
  // The first pod is cleared away in the middle of its fade. If the fade lived on in a reused pod,
  // the second would be partly transparent at 3.9, when it should still be solid. By 4.5 it must
  // have gone.
  ObjectManager::ClearObj();

  Run("pod 3,0; wait 3.9");
  const LifeRef<Droppod> pod = Scene::Find<Droppod>();
  ASSERT_TRUE(pod);
  EXPECT_EQ(pod->Alpha(), 1);
  Game.Pass(0.6);
  EXPECT_FALSE(pod);
}

}  // namespace
