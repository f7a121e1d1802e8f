/*
 * Plays short scenes in an arena and checks what the squad's rules make of them: who is aimed at,
 * who fires or reloads, who goes down and is revived, what skills change and what wears out. A
 * scene is first set up by a script, which decides who is in the squad and in which slot, since
 * Leader and Member look up characters that must already be there. Time then moves on only through
 * Game, whose waits lie between each cause and the state that is read after it. That state lives
 * in shared singletons such as CharManager and USER, so most tests change it directly and then
 * watch how the squad responds.
 */
#include <gmock/gmock.h>

#include <set>

#include "combat/character/InjuryObj.h"
#include "combat/objects/TargetManager.h"
#include "combat/projectiles/ObjectCollider.h"
#include "combat/rules/Progress.h"
#include "combat/rules/Squad.h"
#include "data/npcs/NPCInfo.h"
#include "data/squad/FormationInfo.h"
#include "engine/physics/Trigger.h"
#include "engine/skeleton/Skeleton.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/TeamDialog.h"
#include "presentation/windows/UIFillButton.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/combat/FireData.h"
#include "save/facade/USER.h"
#include "tests/data/EditRow.h"
#include "tests/play/ArenaFixture.h"
#include "world/map/BgManager.h"

using Arena::AddFoe, Arena::Member;

class Squad : public ArenaFixture {
 protected:
  // The joining step comes first, so that further steps can already refer to all three companions.
  // They take slots 2, 3 and 4 behind the leader, in the order of their IDs here.
  void BeginWithAll(const std::string& steps = {}) { Begin("join 10002 10003 10004;" + steps); }
  static int Owned(std::string_view itemID) { return USER::Inventory().GetTotalCount(itemID, eStorageType::Inventory); }
  // The member must already be down, because Injury is dereferenced at once. The direction is
  // worked out a single time, so the leader walks a straight line and stops as soon as the
  // marker's collider holds her position. Releasing the stick matters: the callers then wait out
  // the revival, which needs her to stay there.
  void StopAtMarker(const TeamChar& downed) {
    const InjuryObj& marker = *downed.Injury;
    Game.Stick(Vec2(marker.Trans().Position() - Leader().Trans().Position()).Normalized());
    Game.Until("the leader stands on it", [&] { return marker.Col->Contains(Leader().Trans().Position()); }, 2);
    Game.Stick({});
  }
  // The health has to be written before UpdateHP, which derives the foe's HP from it. So much
  // health lets a foe outlast a whole test's fire, and the resistance to knock-back keeps it at
  // the distance on which the choice of target depends.
  static EnemyChar& AddSturdyFoe(Vec2 at) {
    EnemyChar& foe = AddFoe(BurrID, at, false);
    foe.CharCommonData->Health = 100'000;
    foe.CharCommonData->ResistKnockBack = 1;
    foe.UpdateHP(true, true);
    return foe;
  }
};

TEST_F(Squad, TheLeaderPicksTheNearestAndEverybodyFiresAtThat) {
  BeginWithAll();
  // The far foe is 4.5 away and the near one 3, on opposite sides, so a shot at one can't hit the
  // other by chance.
  EnemyChar &far = AddSturdyFoe({-4.5f, 0}), &near = AddSturdyFoe({3, 0});
  Game.Pass(1);
  for (const TeamChar* const member : CharManager::Inst().Teams) {
    EXPECT_EQ(member->Target, &near) << member->CharID();
    // Having a target is not yet a reason to shoot: as long as the button isn't held, each
    // magazine must stay full.
    EXPECT_TRUE(member->IsFullMag()) << member->CharID();
  }

  Member(LindID).AddBuff("SHOVED", "", 5, 0, 0, 0);
  Game.Hold("controlBtn");
  Game.Pass(1);
  // One comparison covers both cases: whoever is stunned must still have a full magazine, and
  // whoever isn't must have fired at least once.
  for (const TeamChar* const member : CharManager::Inst().Teams)
    EXPECT_EQ(member->IsFullMag(), member->IsSturn()) << member->CharID();
  EXPECT_LT(near.HP, near.MaxHP);
  EXPECT_EQ(far.HP, far.MaxHP);

  // A target that is gone at once leaves neither its ring nor anybody aiming at it.
  CharManager::DeleteChar(&near);
  // The wait is kept short so that a slow change of target would fail here.
  Game.Pass(0.2);
  EXPECT_EQ(Member(SanoID).Target, &far);
  // This has to be an ASSERT, because the next line reads element 0 and would run past the end of
  // an empty list.
  ASSERT_EQ(TargetManager::Inst().Datas.size(), 1);
  EXPECT_EQ(TargetManager::Inst().Datas[0].Target, &far);

  // The button is still held from above, so Sano empties her magazine without further input. One
  // round less than the maximum then shows both that the reload was completed and that she went on
  // firing after it.
  Game.Until("Sano has to reload", [] { return Member(SanoID).IsReloadAI; });
  Game.Until("she fires again", [] { return Member(SanoID).CurAmmo() == Member(SanoID).MaxAmmo() - 1; }, 3);
}

TEST_F(Squad, CompanionsReloadByThemselvesOnceTheirGunsAreEmpty) {
  BeginWithAll();
  // Three rounds left are no reason to reload, neither during a quiet wait nor when the team is
  // moved. Only the count of 0 that is set for Sano below starts one.
  for (TeamChar* const member : CharManager::Inst().Teams) member->CurAmmo(3);
  Game.Pass(4);
  CharManager::Inst().MoveTeams(Arena::Middle, false);
  for (const TeamChar* const member : CharManager::Inst().Teams) EXPECT_EQ(member->CurAmmo(), 3) << member->CharID();
  Member(SanoID).CurAmmo(0);
  Game.Until("Sano has loaded", [] { return Member(SanoID).IsFullMag(); }, 6);
}

TEST_F(Squad, AllHandsFireOnWhenTheLastFoeIsDown) {
  Begin();
  EnemyChar& foe = AddSturdyFoe({4, 0});
  Game.Pass(0.3);
  GameUtil::PlayMassedFire(8);
  Game.Until("she fires", [] { return !Leader().IsFullMag(); }, 1);
  CharManager::DeleteChar(&foe);
  Game.Pass(0.5);
  // The count is taken half a second after the foe was deleted, so a shot that was already on its
  // way can't pass for firing on. The button isn't held in this test, which leaves the massed fire
  // as the reason for shooting.
  const int rounds = Leader().CurAmmo();
  Game.Until("she fires on", [&] { return Leader().CurAmmo() < rounds; }, 1);
}

TEST_F(Squad, TheNearestIsTheTargetAlsoBehindAWall) {
  BeginWithAll();
  // The wall covers x from 2 to 2.4 and y from -3 to 3, and the collider gets the same size so
  // that projectiles meet it. The hidden foe at 3.5 stands right behind it and is still nearer
  // than the open one at 5.
  ObjectCollider::Create(&Arena::AddWall({2, -3, 0.4f, 6}), {}, {0.4f, 6});
  EnemyChar &hidden = AddSturdyFoe({3.5f, 0}), &open = AddSturdyFoe({-5, 0});
  USER::Option().IsAuto = true;
  Game.Pass(1);
  for (const TeamChar* const member : CharManager::Inst().Teams) {
    EXPECT_EQ(member->Target, &hidden) << member->CharID();
    EXPECT_FALSE(member->IsFullMag()) << member->CharID();
  }
  // Everybody has fired by now, yet both foes are whole: the shots were spent on the wall, and
  // nobody turned to the foe in the open.
  EXPECT_TRUE(hidden.IsMaxHP() && open.IsMaxHP());
}

TEST_F(Squad, ANewLeaderSwapsPlacesWithTheOldOneAndIsFollowed) {
  BeginWithAll();
  CharManager& chars = CharManager::Inst();
  // SetLeader takes a slot. Lind joined as 10003 and so holds slot 3; he moves to the front and
  // Voss gets the slot that he leaves.
  chars.SetLeader(3);
  EXPECT_EQ(&Leader(), &Member(LindID));
  EXPECT_EQ(USER::GetTeamSlot(VossID), 3);
  EXPECT_FLOAT_EQ(chars.SearchRadius, 9);

  Game.Stick({1, 0});
  Game.Pass(2);
  Game.Stick({});
  // The followers need this time after the stick is released to catch up, before the distance to
  // their places is measured.
  Game.Pass(1.5);
  EXPECT_GT(Leader().Trans().Position().x, Arena::Middle.x + 4);
  EXPECT_FALSE(Member(VossID).IsFollowAway(0.11f));

  Member(OkoroID).AddBuff("SHOVED", "", 5, 0, 0, 0);
  std::vector<std::string> throwers(4);
  // Each call moves the turn on by one member and passes over whoever is stunned. From Lind in
  // front it skips Okoro in slot 2, then gives Voss and Sano, and the fourth call comes round to
  // Lind again.
  for (std::string& id : throwers) id = chars.GetTeamCharByGrenade()->CharID();
  EXPECT_THAT(throwers, testing::ElementsAre(LindID, VossID, SanoID, LindID));
}

TEST_F(Squad, NobodyArrivesBeyondAFence) {
  Begin("join 10002");
  // The fence covers x from -0.3 to -0.2 beside the middle. Its right edge is the limit checked
  // below, so a companion whose usual place lies beyond it must be put on the leader's side.
  Arena::AddWall({-0.3f, -2, 0.1f, 4});
  CharManager::Inst().MoveTeams(Arena::Middle, false);
  EXPECT_GT(Member(OkoroID).Trans().Position().x, Arena::Middle.x - 0.2f);
}

TEST_F(Squad, AMemberGoesDownAndIsRevivedButTheLeadersDeathEndsTheGame) {
  Begin("join 10002");
  Game.Pass(1);
  TeamChar& okoro = Member(OkoroID);
  okoro.OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  ASSERT_TRUE(okoro.IsInjury());
  EXPECT_EQ(USER::GetChar(OkoroID)->HP, 0);

  StopAtMarker(okoro);
  // The two waits bracket the moment of revival: 0.3 before it he must still be down, and 0.3
  // after it he must be up. This fails if the treatment is too quick as well as if it is too slow.
  Game.Pass(okoro.Injury->ReviveTime() - 0.3);
  EXPECT_TRUE(okoro.IsInjury());
  Game.Pass(0.6);
  EXPECT_FALSE(okoro.IsInjury());
  // He comes back with 30 percent of his maximum health; the tolerance of 1 leaves room for
  // rounding to whole points.
  EXPECT_NEAR(USER::GetChar(OkoroID)->HP, okoro.MaxHP * 0.3, 1);

  Journey scene;
  // While a scene is running the leader takes no damage at all. It has to end before the second
  // hit, or the same blow would again do nothing and the game over would not start.
  scene.Begin(eJourney::Scene);
  Leader().OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  EXPECT_TRUE(Leader().IsMaxHP());
  scene.End();
  Leader().OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  EXPECT_EQ(WorldMain::Inst().GameOverState, eGameOverState::Start);
}

TEST_F(Squad, WhoIsSentHomeWhileDownLeavesNoMarkerBehind) {
  Begin("join 10002");
  Member(OkoroID).OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  // The reference is copied out first, because the member may not be there to ask once he has been
  // sent home. It turns false when the marker it points to is gone.
  const LifeRef<InjuryObj> marker = Member(OkoroID).Injury;
  ASSERT_TRUE(marker);
  GameUtil::SendBaseCamp(&Member(OkoroID));
  EXPECT_FALSE(marker);
}

TEST_F(Squad, WhoHasFallenBehindAFenceIsTreatedOverIt) {
  Begin("join 10002");
  // The four walls close a box from 2 to 5.2 across and from -2 to 2 upwards. He is laid at 3.5,
  // well inside it, so the leader can only be on his marker by standing outside.
  Script(Game).Run("wall 2,-2 2.2,2; wall 5,-2 5.2,2; wall 2,-2 5.2,-1.8; wall 2,1.8 5.2,2");
  TeamChar& okoro = Member(OkoroID);
  okoro.SetPos(Arena::Middle + Vec2(3.5f, 0));
  okoro.OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  StopAtMarker(okoro);
  Game.Pass(okoro.Injury->ReviveTime() + 0.3);
  EXPECT_FALSE(okoro.IsInjury());
}

TEST_F(Squad, WhoHasFallenAgainstAWallIsTreatedWhereHeLies) {
  Script(Game).Run("taught; join 10002; world Zone_X12Y15_Mill 0,0");
  TeamChar& okoro = Member(OkoroID);
  // The upper corner of the walkable area leaves no free ground beyond it. The marker must
  // nevertheless appear at its plain offset of 0.25 above him instead of being pushed elsewhere.
  okoro.SetPos(BgManager::Inst().BgMoveRect.Max());
  okoro.OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  EXPECT_EQ(okoro.Injury->Trans().Position(), okoro.Trans().Position() + Vec3(0, 0.25f));
}

TEST_F(Squad, SpecialRoundsRunOutAndAGrenadeCostsOne) {
  Begin("give 38003 2; give 40001 3");
  ItemData& rifle = *Leader().MainFireData->Item;
  USER::Inventory().SetBullet(rifle.Key(), "38003");
  Game.Hold("controlBtn");
  // Two special rounds were given and three shots are fired, so the third has to come from the
  // default kind. That is why the stock must be 0 and the rifle's bullet ID must have fallen back.
  Game.Until("three shots are out", [] { return Leader().CurAmmo() <= Leader().MaxAmmo() - 3; });
  Game.Release("controlBtn");
  EXPECT_EQ(USER::Inventory().GetTotalBullet("38003", eStorageType::Inventory), 0);
  EXPECT_EQ(rifle.BulletID(), GameType::DefaultBulletID);

  // Both the key and the clip ask for the throw.
  UIWindowControl::This()->OnGrenade();
  Game.Pass(2);
  // Three were given, so 2 left means that one was spent; 1 left would mean that both requests had
  // been charged.
  EXPECT_EQ(USER::Inventory().GetTotalBullet("40001", eStorageType::Inventory), 2);
}

TEST_F(Squad, RollCallStrengthensEverybodyAndHurriesVossByHerWounds) {
  BeginWithAll();
  const int lindsDamage = Member(LindID).GetDamage();
  // The multiplication comes first on purpose: in whole numbers 4 / 10 alone would be 0. The
  // health is changed before the skill is played because the fire rate that the skill grants
  // depends on her wounds.
  Leader().ChangeHP(Leader().MaxHP * 4 / 10, true);
  ASSERT_TRUE(Leader().PlayActiveSkill(0));
  EXPECT_NEAR(Member(LindID).GetDamage(), lindsDamage * 1.15, 1);
  EXPECT_NEAR(Leader().GetFireRateRatio(), 0.27, 0.001);
  // A second use straight after the first is refused. After the wait of 12 below, both effects
  // must have gone without a trace, down to exactly the old damage and a ratio of 0.
  EXPECT_FALSE(Leader().PlayActiveSkill(0));

  Game.Pass(12);
  EXPECT_EQ(Member(LindID).GetDamage(), lindsDamage);
  EXPECT_EQ(Leader().GetFireRateRatio(), 0);
}

TEST_F(Squad, TheShoveStunsThoseNearAndNeedsAShield) {
  Begin("join 10002");
  TeamChar& okoro = Member(OkoroID);
  EnemyChar &near = AddSturdyFoe({1, 0}), &far = AddSturdyFoe({5, 0});
  // Holding the shield here keeps the item at hand while he has none equipped, so the very same
  // one can be given back to him.
  const SharedItem shield = okoro.GetItem(eItemType::Shield);
  okoro.UnequipItem(shield, true);
  EXPECT_FALSE(okoro.PlayActiveSkill(0));

  okoro.EquipItem(shield, 0);
  // With almost nothing left to block with, the 150 expected at the end can only come from the
  // skill.
  okoro.SetBlockPoint(1);
  ASSERT_TRUE(okoro.PlayActiveSkill(0)) << "a refusal starts no cool-down";
  EXPECT_TRUE(near.IsSturn());
  EXPECT_FALSE(far.IsSturn());
  EXPECT_EQ(okoro.GetBlockPoint(), 150);
}

TEST_F(Squad, AShieldThatIsPutAwayMendsOnceOkoroHasLearntIt) {
  Begin("join 10002; equip 10002 14001 1");
  TeamChar& okoro = Member(OkoroID);
  // The pistol was put into his second weapon slot, and changing to it puts the shield away. The
  // first wait then shows that nothing mends before the skill is learnt.
  okoro.SwapWeapon(0);
  ASSERT_FALSE(okoro.Shield);
  okoro.SetBlockPoint(50);
  Game.Pass(3);
  EXPECT_EQ(okoro.GetBlockPoint(), 50);

  okoro.UserCharData->SetSkillLevel("PISTOL_3", 4);
  // The stats are worked out anew after the level has been set, so that the new skill counts. In
  // nearly the same time as before, the shield must now gain more than 20 points.
  okoro.UpdateStat(false, true);
  Game.Pass(3.1);
  EXPECT_GT(okoro.GetBlockPoint(), 70);
}

TEST_F(Squad, WhatIsWornForItsLooksLeavesNothingBehind) {
  Begin();
  // Pictures are compared by address, so two looks are equal only if all nine slots show the very
  // same sprite objects. The sprites are reloaded first, because otherwise a change of equipment
  // might not be visible yet.
  const auto shown = [] {
    Leader().ReloadItemSprite();
    std::vector<const Sprite*> pictures;
    for (const char* const slot : {"head", "hair", "Helmet", "collar", "torso", "Gear", "skirt", "mast", "Backpack"})
      pictures.push_back(Leader().Anim->Slots()[Leader().Anim->Data()->FindSlot(slot)].Picture.get());
    return pictures;
  };
  const auto before = shown();
  std::set looks{before};
  for (const char* const id : {"19001", "19002", "19003"}) {
    const auto item = USER::AddItem(id, 0, 0);
    Leader().EquipItem(item, 0);
    looks.insert(shown());
    Leader().UnequipItem(Leader().GetItem(item->Type()), true);
    EXPECT_EQ(shown(), before) << id;
  }
  // The bare look and one for each of the three items make 4. A smaller set would mean that an
  // item changed nothing or looked just like another.
  EXPECT_EQ(looks.size(), 4);
}

TEST_F(Squad, LindsShotsPierceOnlyWhileHisSkillLasts) {
  Begin("join 10003");
  CharManager::Inst().SetLeader(2);
  Leader().SetPos(Arena::Middle);
  // Her long delay keeps Voss from firing, so any hit on either foe comes from Lind.
  Member(VossID).SetAtkDelay(1000);
  EnemyChar &first = AddSturdyFoe({3, 0}), &second = AddSturdyFoe({3.8f, 0});
  // Both foes are refilled before each shot, so that it is judged by itself. They stand in one
  // line at 3 and 3.8, which means that only a shot that goes through the first can reach the
  // second.
  const auto fireOnce = [&] {
    first.UpdateHP(true, true);
    second.UpdateHP(true, true);
    Game.Pass(1);
    Leader().Atk();
    Game.Pass(0.6);
    EXPECT_FALSE(first.IsMaxHP());
  };
  ASSERT_TRUE(Leader().PlayActiveSkill(0));
  fireOnce();
  EXPECT_FALSE(second.IsMaxHP());
  // The first shot leaves about 1 after the skill has begun. With 0.6, 5 and 1 more, the second
  // leaves at about 7.6, when the skill is over.
  Game.Pass(5);
  fireOnce();
  EXPECT_TRUE(second.IsMaxHP());
}

TEST_F(Squad, FirstAidTakesADressingAHeadAndPassesOverWhoIsDown) {
  Begin("join 10002 10004");
  // Whatever the squad starts with is used up first, so that the number of dressings is exactly
  // known. Two are too few for three members, even though one of them is down, and the third makes
  // the skill possible.
  USER::UseStack("42001", Owned("42001"), 0, eStorageType::Inventory);
  USER::AddItem("42001", 2, 0, 0);
  Leader().ChangeHP(50, true);
  Member(OkoroID).OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  EXPECT_FALSE(Member(SanoID).PlayActiveSkill(0));

  USER::AddItem("42001", 1, 0, 0);
  ASSERT_TRUE(Member(SanoID).PlayActiveSkill(0));
  Game.Pass(6);
  EXPECT_EQ(Owned("42001"), 0);
  EXPECT_EQ(Leader().HP, 200);
  EXPECT_EQ(Member(OkoroID).HP, 0);
}

TEST_F(Squad, AnOrderLastsItsTimeAndKeepsOthersOut) {
  Begin("join 10002");
  CharManager& chars = CharManager::Inst();
  const float mobility = Leader().GetMobility();
  chars.PlayFormation(FORMATION_INFO::Get("2002"));
  // The second order comes while the first is in force and must be dropped, which is why Okoro's
  // fire rate stays at 0. The first one adds 3 * 0.35 = 1.05 to the mobility until it runs out.
  chars.PlayFormation(FORMATION_INFO::Get("2001"));
  EXPECT_NEAR(Leader().GetMobility(), mobility + 3 * 0.35, 0.001);
  EXPECT_EQ(Member(OkoroID).GetFireRateRatio(), 0);
  Game.Pass(8.1);
  EXPECT_FLOAT_EQ(Leader().GetMobility(), mobility);
}

TEST_F(Squad, OnlyWhatIsInUseWearsAndNewThingsDoSoAtHalfTheRate) {
  Begin("equip 10001 14001 1");
  ItemData &rifle = *Leader().GetItem(eItemType::Weapon, 0), &pistol = *Leader().GetItem(eItemType::Weapon, 1);
  // At 50 the pistol no longer counts as new and will wear at the full rate. The rifle at 100
  // loses 1.2 * 0.105 = 0.126, and the pistol later 1.2 * 0.21 = 0.252, twice as much.
  pistol.Durability(50);
  Game.Pass(10.5);
  EXPECT_NEAR(rifle.Durability(), 100 - 1.2 * 0.105, 0.0001);
  EXPECT_EQ(pistol.Durability(), 50);

  Leader().SwapWeapon(0);
  Game.Pass(10);
  EXPECT_EQ(Leader().MainFireData->Item.get(), &pistol);
  EXPECT_NEAR(rifle.Durability(), 100 - 1.2 * 0.105, 0.0001);
  EXPECT_NEAR(pistol.Durability(), 50 - 1.2 * 0.21, 0.0001);
}

TEST_F(Squad, AReloadEndsWithTheWeaponThatItBeganWith) {
  Begin("join 10002; equip 10001 14001 1");
  Script(Game).Run("ride 3101");
  AddSturdyFoe({2, 0});  // In peace a companion would fill his other gun, too.
  TeamChar& voss = Leader();
  UIWindowControl& controls = *UIWindowControl::This();
  // This must be read while she is still in the walker, before getOut is called for the first
  // time.
  const Saved<UserGoliathNPC> walker = voss.UserGoliathData;
  const auto getIn = [&] { GameUtil::RideGoliath(walker); };
  const auto getOut = [] { GameUtil::QuitGoliath(false); };
  const auto follow = [] { CharManager::Inst().SetLeader(2); };
  const auto changeGuns = [&] { voss.SwapWeapon(0); };
  getOut();

  // These name whose ammunition has grown at the end of a case. Nothing means that the reload was
  // broken off and no weapon got a round.
  enum { Rifle, Pistol, Walker, Nothing };
  const struct {
    const char* What;
    bool BeginsInWalker;
    std::vector<std::function<void()>> Happens;
    int IsFilled;
  } cases[] = {
      {"undisturbed", false, {}, Rifle},
      {"in the walker", true, {}, Walker},
      {"another one leads", false, {follow}, Rifle},
      {"he puts the rifle away", false, {changeGuns}, Nothing},
      {"he puts it away as a follower", false, {follow, changeGuns}, Nothing},
      {"he gets in", false, {getIn}, Nothing},
      {"he gets out", true, {getOut}, Nothing},
      {"he is hidden", false, {[&] { voss.SetEnableChar(false); }}, Nothing},
      {"the controls close", false, {[] { UIWindowManager::Inst().ClearWindow(); }}, Rifle},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(c.What);
    // Each case starts from the same state, whatever the last one left: visible, leading, on foot
    // and with the rifle in hand. Changing guns is a toggle, so it is done only if the pistol is
    // out.
    voss.SetEnableChar(true);
    CharManager::Inst().SetLeader(voss.TeamSlot());
    getOut();
    if (voss.CurWeaponSlot() == 1) changeGuns();
    if (c.BeginsInWalker) getIn();
    // None of the three is full, so a reload that ends with the wrong weapon shows up as a wrong
    // count.
    USER::Inventory().GetWeapon(VossID, 0)->Ammo(0);
    USER::Inventory().GetWeapon(VossID, 1)->Ammo(5);
    walker->Ammo = 5;
    controls.OnReload();
    Game.Pass(0.5);
    EXPECT_TRUE(voss.IsReloadAI && controls.ReloadBtn->IsFilling());

    for (const auto& happen : c.Happens) happen();
    Game.Frames(1);
    const bool goesOn = c.IsFilled != Nothing;
    EXPECT_EQ(voss.IsReloadAI, goesOn);
    EXPECT_EQ(voss.TeamDialog->Reload->Host().Active(), goesOn);
    // The control window is asked for again because the last case closes it, after which the
    // reference must not be used. That case therefore has to stay at the end of the table. The
    // button shows the leader's reload only, so it stops filling when another one leads.
    if (UIWindowControl::This()) EXPECT_EQ(controls.ReloadBtn->IsFilling(), goesOn && voss.IsLeader());

    Game.Pass(5);
    EXPECT_EQ(USER::Inventory().GetWeapon(VossID, 0)->Ammo(), c.IsFilled == Rifle ? 24 : 0);
    EXPECT_EQ(USER::Inventory().GetWeapon(VossID, 1)->Ammo(), 5);
    EXPECT_EQ(walker->Ammo > 5, c.IsFilled == Walker);
  }
}

TEST_F(Squad, TheRiderKeepsHisOwnHealthWhateverHappensToTheWalker) {
  Begin();
  Write(Edit(NPC_INFO::Get("2001")).StatID, ClerkID);  // Any monster will do as the walker's body.
  const Saved<UserGoliathNPC> walker = USER::Data().GoliathNPCList.Add(UserGoliathNPC::Create("2001", "", {}, true));
  walker->Pos = Arena::Middle;
  Leader().ChangeHP(100, true);

  Leader().RideGoliath(walker);
  Leader().OnDamage(nullptr, nullptr, 44, eHitType::BodyT);
  // The hit lands on the walker and the healing on the rider: 100 + 20 = 120, with nothing taken
  // off for the 44.
  Leader().OnHeal(20);
  EXPECT_EQ(walker->HP, 100);
  Leader().QuitGoliath();
  EXPECT_EQ(Leader().HP, 120);

  Leader().RideGoliath(walker);
  // Far more damage than the walker can bear breaks it and puts her out, but none of the rest is
  // passed on to her, so the game isn't over.
  Leader().OnDamage(nullptr, nullptr, 9999, eHitType::BodyT);
  Game.Pass(1);
  EXPECT_TRUE(walker->IsBroken());
  EXPECT_FALSE(Leader().IsRidingGoliath());
  EXPECT_EQ(Leader().HP, 120);
  EXPECT_EQ(WorldMain::Inst().GameOverState, eGameOverState::None);
}

TEST_F(Squad, WhoeverIsMadeFromAPooledMemberInheritsNothing) {
  BeginWithAll();
  CharManager& chars = CharManager::Inst();
  // The stun would last 60, so it can't have run out by itself, and the reload leaves an action in
  // progress. Both are on the character when it is deleted and slot 3 is filled again.
  Member(LindID).AddBuff("SHOVED", "", 60, 0, 0, 0);
  Member(LindID).ReloadAI(true);
  chars.DeleteTeamChar(LindID, true);
  const TeamChar& again = *chars.CreateTeamChar(3, true, true);
  EXPECT_TRUE(again.Buffs.empty());
  EXPECT_TRUE(again.PlayFireDatas.empty());
  EXPECT_FALSE(again.IsSturn());
}

TEST_F(Squad, TheNightCostsSteadinessAndAStrongLampGivesItBack) {
  Begin();
  const float byDay = Leader().GetControl();
  // The short wait lets the darkness take effect before it is measured. It costs 0.3, and the lamp
  // must return exactly that and no bonus on top.
  Script(Game).Run("night; wait 0.1");
  EXPECT_FLOAT_EQ(Leader().GetControl(), byDay - 0.3f);
  Script(Game).Run("fit 10001 30604");
  EXPECT_FLOAT_EQ(Leader().GetControl(), byDay);
}
