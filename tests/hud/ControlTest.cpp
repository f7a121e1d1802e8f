/*
 * Checks the control window in an arena: stick, fire button, keys, member cards, selectors, skills
 * and calls for support. A test works the controls as a player would, by taps, held buttons, keys
 * or single fingers, lets game time pass, and then compares the window with the leader, the squad
 * and the player's data. Two helpers of the fixture measure whether the leader walks and fires or
 * stands still. Much depends on the time between two actions, since panels, cooldowns and reloads
 * run in game time.
 */
#include <gmock/gmock.h>

#include "combat/projectiles/ObjectCollider.h"
#include "combat/rules/Progress.h"
#include "combat/rules/Squad.h"
#include "combat/rules/Story.h"
#include "combat/spawning/SpawnManager.h"
#include "core/text/STRING.h"
#include "data/missions/MissionInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/supports/TacticalInfo.h"
#include "data/weapons/ProjectileInfo.h"
#include "engine/device/Screen.h"
#include "engine/device/Touch.h"
#include "engine/ui/ScrollView.h"
#include "hud/control/MobileJoystick_UI.h"
#include "hud/control/UIItemControlSetting.h"
#include "hud/control/UIItemControlTeam.h"
#include "hud/control/UIItemControlTeamInventory.h"
#include "hud/control/UIItemFireTypeSetting.h"
#include "hud/control/UIItemFormationSetting.h"
#include "hud/control/UIItemTacticalBtn.h"
#include "hud/control/UIItemUseSlot.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/TeamDialog.h"
#include "hud/travel/UIWindowMap.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UIFillButton.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/widgets/UIItemBuff.h"
#include "tests/data/EditRow.h"
#include "tests/hud/Notices.h"
#include "tests/play/ArenaFixture.h"

namespace {

using testing::ElementsAre;
using testing::Pair;

class Control : public ArenaFixture {
 protected:
  static UIWindowControl& Window() { return *UIWindowControl::This(); }
  static MobileJoystick_UI& Stick() { return *Window().MoveCtrl; }

  // Measures one second: more than one unit to the right and at least four rounds spent. It
  // therefore needs a stick or key that points right and a magazine that lasts the second, as a
  // reload would raise the count again.
  void ExpectWalksAndFires() {
    const float x = Leader().Trans().Position().x;
    const int ammo = Leader().CurAmmo();
    Game.Pass(1);
    EXPECT_GT(Leader().Trans().Position().x, x + 1);
    EXPECT_LT(Leader().CurAmmo(), ammo - 3);
  }

  void ExpectStandsAndHoldsFire() {
    // A short time to let a step or shot already under way end; after that the place must stay
    // exactly the same.
    Game.Pass(0.3);
    const Vec3 place = Leader().Trans().Position();
    const int ammo = Leader().CurAmmo();
    Game.Pass(1);
    EXPECT_EQ(Leader().Trans().Position(), place);
    EXPECT_FALSE(Leader().IsMoving);
    EXPECT_EQ(Leader().CurAmmo(), ammo);
  }
};

TEST_F(Control, TwoThumbsSteerAndFireAtOnceAndSoDoKeys) {
  Begin();
  Game.Stick({1, 0});
  Game.Hold("controlBtn");
  ExpectWalksAndFires();
  Game.Stick({});
  Game.Release("controlBtn");
  ExpectStandsAndHoldsFire();

  // The thumbs were lifted and the standstill checked first, so the walking and firing below can
  // come from the keys alone.
  Input::Press(Key::Right);
  Input::Press(Key::Act);
  ExpectWalksAndFires();
  Input::Release(Key::Right);
  Input::Release(Key::Act);
  ExpectStandsAndHoldsFire();
}

TEST_F(Control, AutoFireGoesOnBesideSomebodyToTalkToAndBehindAWall) {
  Begin("join 10002 10003");
  USER::Option().IsAuto = true;
  // A wall close to the leader, between him and the foe that is added to his right.
  ObjectCollider::Create(&Arena::AddWall({1.2f, -0.5f, 0.3f, 1.6f}), {}, {0.3f, 1.6f});
  SpawnManager::Inst().SpawnRealtimeMob("MILLER", 1, CharManager::LeaderPos(), true, eSpawnEffectType::None);
  Game.Until("he can be talked to", [] { return Window().CurControlType == eControlType::Interaction; }, 3);
  // The foe comes after the button has turned to talking, so the squad must open fire in that very
  // state. A magazine that is no longer full shows that a member has fired.
  Arena::AddFoe(ClerkID, {5, 0}, true);
  Game.Pass(2);
  for (const TeamChar* const member : CharManager::Inst().Teams) EXPECT_FALSE(member->IsFullMag());
}

TEST_F(Control, SwitchingInputOffStopsALeaderWhoWalksAndFires) {
  Begin();
  Game.Stick({1, 0});
  Game.Hold("controlBtn");
  Game.Pass(0.3);
  // Stick and button are still held: switching off has to stop the leader without any release.
  UIWindowControl::SetEnable(false);
  ExpectStandsAndHoldsFire();
  EXPECT_EQ(Window().Power, 0);
}

TEST_F(Control, AStunnedLeaderIsNotSteeredUntilHeIsFreeAgain) {
  Begin();
  Game.Stick({1, 0});
  Game.Pass(0.5);
  EXPECT_EQ(Window().Power, 1);
  Leader().AddBuff("SHOVED", "", 1, 0, 0, 0);
  Game.Pass(0.5);
  EXPECT_EQ(Window().Power, 0) << "his followers would go on keeping pace with him";
  // The stick was held throughout, so the steering returns without a new touch once the buff has
  // run out.
  Game.Pass(1);
  EXPECT_EQ(Window().Power, 1);
}

TEST_F(Control, OneFingerOwnsTheStickAndNoneTakesItThroughAButton) {
  Begin();
  Screen::Size(640, 360);  // The rim is now 44 pixels from the middle.
  Game.Frames(1);
  // Landing and moving are separate frames, so the stick can take the landing point as its middle
  // before it measures the way from there.
  const auto drag = [&](int finger, Vec2 from, Vec2 by) {
    Touch::Land(finger, from);
    Game.Frames(1);
    Touch::Move(finger, from + by);
    Game.Frames(1);
  };
  drag(1, UiRect::Of(*Play::Find("formationOpen"))->Middle(), {0, 44});
  drag(2, {210, 100}, {0, 44});
  EXPECT_EQ(Stick().Power, 0) << "one finger is on a key, the other beside the stick's corner of the window";

  // 22 of the 44 pixels to the rim give half power. The fourth finger lands in the same corner and
  // would give full power upwards if it were listened to.
  drag(3, {100, 100}, {22, 0});
  drag(4, {50, 50}, {0, 44});
  EXPECT_FLOAT_EQ(Stick().Power, 0.5f);
  EXPECT_EQ(Stick().Direction, Vec2(1, 0));
  // The fourth finger is still down, yet it doesn't inherit the stick when its owner lifts.
  Touch::Lift(3);
  Game.Frames(1);
  EXPECT_EQ(Stick().Power, 0);

  USER::Option().IsFixJoystick = true;
  // This finger doesn't move at all. A free stick would give no power; the fixed one gives full
  // power upwards, as the finger is at or beyond its rim.
  drag(5, {64, 160}, {});
  EXPECT_EQ(Stick().Power, 1) << "a fixed stick measures from its home";
  EXPECT_EQ(Stick().Direction, Vec2(0, 1));
}

TEST_F(Control, AKeyOnlyPressesWhatAFingerCouldReach) {
  Begin("equip 10001 14001 1");
  // The key stands for a button on the panel of a card, so it does nothing until that panel is
  // open.
  Game.Tap(Key::SwapWeapon);
  EXPECT_EQ(Leader().CurWeaponSlot(), 0) << "no card is open";
  Game.Tap("card1/body");
  Game.Pass(0.2);
  Game.Tap(Key::SwapWeapon);
  EXPECT_EQ(Leader().CurWeaponSlot(), 1);
  Game.Pass(1);
  Game.Tap(Key::SwapWeapon);
  // One second after the swap the notice still names two seconds to wait.
  EXPECT_EQ(LastNotice(), STRING::GetFormat("TXT_CONTROL_COOLTIME", 2));

  // With a single round left a reload is possible, so it can be just the message that holds it
  // back.
  Leader().CurAmmo(1);
  MESSAGE::Show(eMessageType::OK, "Wait");
  Input::Press(Key::Right);
  Game.Tap(Key::Reload);
  EXPECT_FALSE(Window().IsReload());
  EXPECT_EQ(Stick().Power, 0);
  Input::Release(Key::Right);
  Game.Tap(Key::Back);
  // The same key works as soon as the message is gone, which confirms what had blocked it.
  Game.Tap(Key::Reload);
  EXPECT_TRUE(Window().IsReload());
}

TEST_F(Control, TheKeyThatOpenedAWindowClosesIt) {
  Begin();
  const std::pair<Key, UIWindow*> opened[] = {{Key::Inventory, UIWindowManager::Find<UIWindowInventory>()},
                                              {Key::Map, UIWindowManager::Find<UIWindowMap>()}};
  for (const auto& [key, window] : opened) {
    Game.Tap(key);
    Game.Pass(0.3);
    EXPECT_EQ(UIWindow::TopWindow(), window);
    Game.Tap(key);
    EXPECT_FALSE(UIWindow::TopWindow());
  }
}

TEST_F(Control, TheBackKeyPausesTheGameAlsoWhileAPanelIsOpen) {
  Begin();
  for (const std::string_view opener : {"card1/body", "formationOpen", "fireTypeOpen"}) {
    Game.Tap(opener);
    // The first press must bring up a window even with a panel open, not merely close the panel;
    // the second closes that window again.
    Game.Tap(Key::Back);
    EXPECT_TRUE(UIWindow::TopWindow()) << opener;
    Game.Tap(Key::Back);
    EXPECT_FALSE(UIWindow::TopWindow()) << opener;
  }
}

TEST_F(Control, ThePanelOfAMemberStaysWithHimAndGoesWithHim) {
  Begin("join 10002; join 10003");
  Game.Tap("card2/body");
  EXPECT_EQ(Window().TeamInventory->MyChar, &Arena::Member(OkoroID));
  // Another member leaves: the panel stays and the card remains marked.
  GameUtil::SendBaseCamp(&Arena::Member(LindID));
  EXPECT_TRUE(Window().TeamInventory->Host().Live());
  EXPECT_TRUE(Window().ItemTeams[1]->Selected);
  // Now its own member leaves, and the panel has to go with him.
  GameUtil::SendBaseCamp(&Arena::Member(OkoroID));
  EXPECT_FALSE(Window().TeamInventory->Host().Live());

  Game.Tap("card1/body");
  EXPECT_TRUE(Window().TeamInventory->Host().Live());
  Game.Tap("teamInventoryClose");
  EXPECT_FALSE(Window().TeamInventory->Host().Live() || Window().ItemTeams[0]->Selected);
}

TEST_F(Control, TheCardShowsWhatAHitHasLeftUntilItIsCured) {
  Begin("join 10004; give 42001 2");
  TeamChar& voss = Arena::Member(VossID);
  // Counts just the signs that are shown, since hidden ones can be in the list too.
  const auto signs = [&] {
    return std::ranges::count_if(Window().ItemTeams[0]->Buffs, [](const auto& sign) { return sign->Host().Active(); });
  };
  // Taken before the hit, to be compared while he is slowed and again after the cure.
  const float speed = voss.GetMobility();
  voss.OnAddBuff(*PROJECTILE_INFO::Get("THISTLE_THORN"), 5);
  EXPECT_EQ(signs(), 1);
  EXPECT_LT(voss.GetMobility(), speed);
  Game.Pass(2.2);
  EXPECT_EQ(voss.MaxHP - voss.HP, 10);

  Script(Game).Run("skill 10004");
  // The cure must clear all three: the sign on the card, the loss of speed and the buff itself.
  EXPECT_EQ(signs(), 0);
  EXPECT_EQ(voss.GetMobility(), speed);
  EXPECT_TRUE(voss.Buffs.empty());
}

TEST_F(Control, AMembersItemsHaveARowForEachQuality) {
  Begin("give 42002 1");
  // Uses up whatever stock of this item the squad has, so the expected rows hold just what the
  // test has given.
  USER::UseStack("42001", USER::Inventory().GetTotalCount("42001", 0), 0, eStorageType::Inventory);
  USER::AddItem("43001", 3, 0, 0);
  Game.Tap("card1/body");
  const auto rows = [] {
    std::vector<std::pair<std::string, int>> shown;
    for (const Object* const child : Window().TeamInventory->Contents->Host().Children()) {
      const UIItemUseSlot& row = *child->Get<UIItemUseSlot>();
      shown.emplace_back(Format("{0}/{1}", row.ItemID, row.Quality), row.CurCount);
    }
    return shown;
  };
  // Added while the panel is open: the better quality gets a row of its own, ahead of the plain
  // one of the same item.
  USER::AddItem("43001", 1, 2, 0);
  EXPECT_THAT(rows(), ElementsAre(Pair("42002/0", 1), Pair("43001/2", 1), Pair("43001/0", 3)));
  // Using up the last piece of a quality removes its row but not that of the other quality.
  USER::UseStack("43001", 1, 2, eStorageType::Inventory);
  EXPECT_THAT(rows(), ElementsAre(Pair("42002/0", 1), Pair("43001/0", 3)));

  // The leader has to be hurt first, or the healing further down would not show.
  Leader().ChangeHP(10, true);
  Game.Pass(0.2);
  // Several rows share this name; the tap uses the first one, 42002, whose single piece goes and
  // takes the row with it.
  Game.Tap("UIItemUseSlot");
  EXPECT_THAT(rows(), ElementsAre(Pair("43001/0", 3)));
  Game.Pass(8.5);
  EXPECT_EQ(Leader().HP, 210) << "it heals what its row has promised";
}

TEST_F(Control, SkillsLockEachOther) {
  Begin("join 10002");
  Game.Tap(Key::Skill1);
  // The skill used waits 45 seconds, while that of the other member is locked for about 3.
  EXPECT_NEAR(Window().ItemTeams[0]->ActiveSkillBtn->RemainTime(), 45, 0.1);
  EXPECT_NEAR(Window().ItemTeams[1]->ActiveSkillBtn->RemainTime(), 3, 0.1);

  // One point short of the 100 that massed fire costs, so the first tap is refused and the same
  // tap after one more point is not.
  GameUtil::AddCP(99);
  Game.Tap("massedFireBtn");
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_MASSED_FIRE_LACK_POINT"));
  GameUtil::AddCP(1);
  Game.Tap("massedFireBtn");
  Game.Tap("speedBtn");
  // Massed fire locks the speed button for 8 seconds.
  EXPECT_EQ(LastNotice(), STRING::GetFormat("TXT_CONTROL_COOLTIME", 8));
  Game.Pass(8.2);
  // After the lock both covers change their meaning: massed fire is covered since its points are
  // spent, the speed button is free.
  EXPECT_EQ(Window().MassedFireBtn->Label->Text, "0/100");
  EXPECT_EQ(Window().MassedFireBtn->ImgFill->FillAmount, 1) << "the cover shows the missing points again";
  EXPECT_EQ(Window().SpeedBtn->ImgFill->FillAmount, 0);
}

TEST_F(Control, ARiderHasAKeyToGetOutAndNoBulletOnHisCard) {
  Begin();
  Write(Edit(NPC_INFO::Get("2001")).StatID, ClerkID);  // Any monster will do as the walker's body.
  const Saved<UserGoliathNPC> walker = USER::Data().GoliathNPCList.Add(UserGoliathNPC::Create("2001", "", {}, true));
  walker->Pos = Arena::Middle;
  const UIItemControlTeam& card = *Window().ItemTeams[0];
  GameUtil::RideGoliath(walker);
  Game.Pass(1);
  // While he rides, his card hides the bullet display; it must return once he has got out.
  EXPECT_FALSE(card.RectBullet->Host().Active());

  Game.Tap("quitGoliath");
  Game.Pass(1);
  EXPECT_FALSE(Leader().IsRidingGoliath());
  EXPECT_FALSE(Window().QuitGoliath->Host().Active());
  EXPECT_TRUE(card.RectBullet->Host().Active());
}

TEST_F(Control, SelectorsChangeTheSquadAndStayOpenOnARefusal) {
  Begin();
  Game.Tap("formationOpen");
  Game.Pass(0.2);
  Game.Tap(*Window().FormationSetting->Items[1]);
  EXPECT_EQ(LastNotice(), STRING::Get("TXT_E_FORMATION_CAUSE_02"));
  EXPECT_EQ(USER::Data().FormationID, "1001");
  // A refused choice leaves the selector open and the formation as it was.
  EXPECT_TRUE(Play::Find("formationSetting"));

  Game.Tap("fireTypeOpen");
  Game.Pass(0.2);
  // Opening one selector closes the other.
  EXPECT_FALSE(Play::Find("formationSetting"));
  Game.Tap("UIItemFireTypeAuto");
  Game.Tap(*Window().FireTypeSetting->Items[1]);
  EXPECT_EQ(USER::Data().FireTypeID, "FT1002");
  // Unlike the refusal above, an accepted choice closes its selector.
  EXPECT_FALSE(Play::Find("fireTypeSetting"));
  const EnemyChar& burr = Arena::AddFoe(BurrID, {3, 0}, false);
  // Nobody presses the fire button here, so a hit proves that the switch tapped above works.
  Game.Until("auto-fire has hit", [&] { return !burr.IsMaxHP(); }, 3);
}

TEST_F(Control, TheFireTypesAreLitFromTheFirstCompanionOnUntilTheyWereTried) {
  // Starts as a new game without companions, so the light can be seen to come on with the first
  // one.
  Game.Enter();
  EXPECT_FALSE(Play::Find("fireTypeHighlight"));
  GameUtil::AddTeam(GameUtil::UnlockChar(OkoroID));
  EXPECT_TRUE(Play::Find("fireTypeHighlight"));
  Game.Tap("fireTypeOpen");
  Game.Pass(0.2);
  Game.Tap("UIItemFireTypeAuto");
  Game.Tap("fireTypeClose");
  EXPECT_FALSE(Play::Find("fireTypeHighlight"));
  EXPECT_TRUE(Play::Find("autoFireOn"));
}

TEST_F(Control, TheFireTypesAreLitWhileTheSquadIsHurtAndLooksOn) {
  Begin("join 10002");
  // Deals with the hint for the first companion beforehand, so the light below comes from the hit
  // alone.
  GameUtil::CheckTutorial(eTutorialType::Open_FireType);
  Game.Hold("controlBtn");
  Game.Pass(0.3);
  Game.Release("controlBtn");
  Leader().OnDamage(nullptr, nullptr, 1, eHitType::BodyT);
  EXPECT_FALSE(Play::Find("fireTypeHighlight")) << "it has just fired";
  // The same small hit counts once the squad hasn't fired for some seconds. Firing again then puts
  // the light out within 0.1 seconds.
  Game.Pass(3.5);
  Leader().OnDamage(nullptr, nullptr, 1, eHitType::BodyT);
  EXPECT_TRUE(Play::Find("fireTypeHighlight"));
  Game.Hold("controlBtn");
  Game.Pass(0.1);
  EXPECT_FALSE(Play::Find("fireTypeHighlight"));
}

TEST_F(Control, ThePanelOfAMemberBeginsWithTheStrongestEachTime) {
  Begin("give 42001; give 42002; give 42003; give 42004; give 43001");
  Game.Tap("card1/body");
  ScrollView& view = *Window().TeamInventory->View;
  view.HorizontalPosition(1);
  Game.Pass(0.2);
  // Makes sure that there is enough in the panel to scroll at all; otherwise the check for 0 at
  // the end would always pass.
  ASSERT_GT(view.HorizontalPosition(), 0.9f);
  // The first tap closes the panel, the second opens it again, and that must bring it back to its
  // beginning.
  Game.Tap("card1/body");
  Game.Tap("card1/body");
  Game.Pass(0.2);
  EXPECT_NEAR(view.HorizontalPosition(), 0, 0.01f);
}

TEST_F(Control, TheLeaderLoadsAnEmptyGunWhenHeHasToFire) {
  Begin();
  for (const int slot : {0, 1}) {
    const auto found = USER::AddItem("11001", 0, 0);
    found->Ammo(0);
    Leader().EquipItem(found, slot);
    // The empty gun must be in his hands: for the slot he doesn't hold, a swap is needed first.
    if (slot != Leader().CurWeaponSlot()) Leader().SwapWeapon(0);
    Game.Pass(0.5);
    // Half a second with an empty gun starts no reload by itself; holding the fire button does.
    EXPECT_FALSE(Window().IsReload());
    Game.Hold("controlBtn");
    Game.Until("it is loaded", [] { return Leader().IsFullMag(); }, 5);
    Game.Release("controlBtn");
  }
}

TEST_F(Control, ACallForSupportCostsAChargeAndTellsWhatItLacks) {
  Begin("facility 2009 1 2; facility 2010 1 1");
  const UIItemTacticalBtn &mortar = *Window().Tacticals[0], &gunship = *Window().Tacticals[1];
  // A refusal has to return false and also name its reason together with the name of the support.
  const auto refusal = [](const UIItemTacticalBtn& btn, std::string_view why) {
    EXPECT_FALSE(btn.Confirm());
    EXPECT_EQ(LastNotice(), STRING::GetFormat(why, TACTICAL_INFO::GetName(btn.TacticalData)));
  };
  refusal(mortar, "TXT_E_TACTICAL_05");
  Game.Tap("tactical2");
  // The tap has spent the charge, so the count stands at 0 of 3.
  EXPECT_EQ(gunship.Desc->Text, "0/3");
  Game.Pass(20);
  Window().UpdateTacticals();  // as on every map
  // 40 seconds are left of 60 after 20 have passed: updating the buttons must not start the wait
  // afresh.
  EXPECT_NEAR(gunship.FillBtn->RemainTime(), 40, 0.2);
  refusal(gunship, "TXT_E_TACTICAL_02");
  // The wait is still running, yet the missing grade is the reason given, so it takes precedence.
  gunship.UserData->Grade = 0;
  refusal(gunship, "TXT_E_TACTICAL_01");
}

TEST_F(Control, InTheCitadelSupportComesSoonerTheMoreWorldMissionsAreDone) {
  Begin("facility 2009");
  UIItemTacticalBtn& mortar = *Window().Tacticals[0];
  mortar.Set(mortar.UserData, *mortar.TacticalData, eMapCategory::Citadel);
  int done = 0;
  for (const WorldMissionAInfo& row : WORLD_MISSION_A_INFO::Rows()) {
    for (const std::string& id : WORLD_MISSION_A_INFO::GetMissionIDs(row)) {
      const MissionInfo& task = *MISSION_INFO::Get(id);
      // A count of 99 for each of its tasks is meant to complete the whole world mission, whatever
      // number a task asks for.
      USER::Data().MissionCounter.SetCount(task.MissionType, task.MissionValue(), row.WMissionAID(), 99);
    }
    ++done;
    // The first 14 missions change nothing; from the 15th on each takes 7 percent off the 120
    // seconds: 111.6 after 15, 103.2 after 16.
    EXPECT_NEAR(mortar.GetCoolTime(), 120 * (1 - 0.07 * std::max(done - 14, 0)), 0.01) << done;
  }
  // With 14 rows or fewer the shortening would never have been tried.
  EXPECT_GT(done, 14);
}

TEST_F(Control, NoPanelUnlocksTheFormationsWhileTheLeaderIsHurt) {
  Game.Enter();
  // Opens and closes the fire types, then taps the card twice to open and close its panel; the
  // button for formations must stay away after each tap.
  for (const char* const key : {"fireTypeOpen", "fireTypeClose", "card1/body", "card1/body"}) {
    Game.Tap(key);
    EXPECT_FALSE(Play::Find("formationOpen")) << key;
  }
}

}  // namespace
